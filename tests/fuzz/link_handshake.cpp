// Whatever arrives in place of a greeting, an answer or a sealed message is refused or read, never more.
#include "engine/link/LinkHandshake.h"

namespace {
LinkKey const secretKey{1, 2, 3};
ClientHandshake const client{PublicLinkKey(secretKey)};
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    std::span const bytes(data, size);
    ServerHandshake server;
    LinkCipher cipher;
    if (auto const application = server.ReadHello(bytes, secretKey))
        server.Answer(*application, cipher);
    client.ReadAnswer(bytes, cipher);
    std::vector<std::uint8_t> opened;
    for (std::uint8_t channel = 0; channel <= LinkChannels; ++channel)
        cipher.Open(channel, bytes, opened);
    return 0;
}
