#pragma once
#include "LinkCipher.h"

// The first two messages of a connection. The client sends a fresh public key and, readable only for the server it
// means, the name of its application. The server answers with a fresh key of its own and what it has against the
// client, if anything. Only the holder of the server's secret key can give an answer that opens, and once both fresh
// keys are forgotten, not even that key opens what was recorded.
class ClientHandshake {
public:
    ClientHandshake() = default;
    explicit ClientHandshake(const LinkKey& serverKey) : _serverKey(serverKey), _secret(MakeSecretLinkKey()) { }

    std::vector<std::uint8_t> Hello(const std::string& application) const;

    // Gives the refusal, empty if there is none; nothing if the answer is not from the server.
    std::optional<std::string> ReadAnswer(std::span<const std::uint8_t> answer, LinkCipher& cipher) const;

private:
    LinkKey _serverKey{};
    LinkKey _secret{};
};

class ServerHandshake {
public:
    // Gives the name of the client's application; nothing if no client sent this to us.
    std::optional<std::string> ReadHello(std::span<const std::uint8_t> hello, const LinkKey& secretKey);

    std::vector<std::uint8_t> Answer(const std::string& refusal, LinkCipher& cipher) const;

private:
    LinkKey _publicKey{};
    LinkKey _clientKey{};
    LinkKey _shared{};
};
