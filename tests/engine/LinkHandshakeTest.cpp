/*
 * Runs the handshake between a client that knows a public key and a server that holds the secret
 * one, then tries what must fail. The client's hello is read by the server, whose answer gives
 * each side a cipher, and the ciphers then seal and open messages in order. The fixture finishes
 * one good handshake before each test, so the tests start from working ciphers and from real bytes
 * to change.
 */
#include "engine/link/LinkHandshake.h"
#include <algorithm>
#include <gtest/gtest.h>

namespace {
using Bytes = std::vector<std::uint8_t>;
using Kind = LinkCipher::Kind;

struct LinkHandshake : testing::Test {
    LinkHandshake()
    {
        _hello = _client.Hello("poker");
        EXPECT_EQ(_server.ReadHello(_hello, _secretKey), "poker");
        _answer = _server.Answer("", _atServer);
        EXPECT_EQ(_client.ReadAnswer(_answer, _atClient), "");
    }

    // Takes the cipher by reference because each sealing moves it on: the messages must be opened
    // in the order in which they were sealed. The result is longer than the text by a fixed
    // overhead.
    Bytes Seal(LinkCipher& cipher, const std::string& text, std::uint8_t channel = 1)
    {
        Bytes sealed(text.size() + LinkCipher::Overhead);
        cipher.Seal(Kind::Data, channel, Bytes(text.begin(), text.end()), sealed.data());
        return sealed;
    }

    // Takes the cipher by value, so an attempt never moves the caller's cipher on. A test can try
    // many wrong messages and the original still waits for the same one.
    std::string Open(LinkCipher cipher, const Bytes& sealed, std::uint8_t channel = 1)
    {
        Bytes data;
        return cipher.Open(channel, sealed, data) ? std::string(data.begin(), data.end()) : "refused";
    }

    // Has to stand before _client, since members are initialised in the order they are declared
    // and the client needs the public half of this key.
    LinkKey _secretKey = MakeSecretLinkKey();
    ClientHandshake _client{PublicLinkKey(_secretKey)};
    ServerHandshake _server;
    LinkCipher _atClient;
    LinkCipher _atServer;
    Bytes _hello;
    Bytes _answer;
};
}

TEST_F(LinkHandshake, OnlyTheHolderOfTheSecretKeyCanAnswer)
{
    ServerHandshake other;
    EXPECT_FALSE(other.ReadHello(_hello, MakeSecretLinkKey()));

    // An impostor reads the hello of a client that trusts him, and answers one that does not.
    LinkKey const impostor = MakeSecretLinkKey();
    // The impostor has to read some hello before he can answer, so he gets one made for his own
    // key. His answer then fails with a client that expects another key.
    ASSERT_TRUE(other.ReadHello(ClientHandshake(PublicLinkKey(impostor)).Hello("poker"), impostor));
    LinkCipher cipher;
    EXPECT_FALSE(_client.ReadAnswer(other.Answer("", cipher), cipher));
}

TEST_F(LinkHandshake, NothingChangedOrCutIsRead)
{
    LinkCipher cipher;
    // One bit is flipped in every byte in turn, and the message is cut at every length from
    // nothing to one byte short, so no part of it can go unchecked.
    for (std::size_t i = 0; i < _hello.size(); ++i) {
        Bytes changed = _hello;
        changed[i] ^= 1;
        EXPECT_FALSE(_server.ReadHello(changed, _secretKey)) << i;
        EXPECT_FALSE(_server.ReadHello(std::span(_hello).first(i), _secretKey)) << i;
    }
    for (std::size_t i = 0; i < _answer.size(); ++i) {
        Bytes changed = _answer;
        changed[i] ^= 1;
        EXPECT_FALSE(_client.ReadAnswer(changed, cipher)) << i;
        EXPECT_FALSE(_client.ReadAnswer(std::span(_answer).first(i), cipher)) << i;
    }
    EXPECT_FALSE(_server.ReadHello(Bytes(_hello.size()), _secretKey)) << "a key that makes every secret 0";
}

TEST_F(LinkHandshake, AMessageOpensOnlyInItsPlace)
{
    Bytes const first = Seal(_atClient, "first");
    Bytes const second = Seal(_atClient, "second");
    EXPECT_EQ(std::search(first.begin(), first.end(), "first", "first" + 5), first.end()) << "it is readable";
    EXPECT_EQ(Open(_atServer, second), "refused") << "left out";
    EXPECT_EQ(Open(_atServer, first, 0), "refused") << "moved to another channel";
    EXPECT_EQ(Open(_atClient, first), "refused") << "sent back";
    EXPECT_EQ(Open(_atServer, Bytes(first.begin(), first.end() - 1)), "refused") << "cut";
    Bytes goodbye = first;
    // The first byte tells the kind. It travels in the open but is covered by the seal, so
    // changing it spoils the message.
    goodbye[0] = static_cast<std::uint8_t>(Kind::Goodbye);
    EXPECT_EQ(Open(_atServer, goodbye), "refused") << "turned into a goodbye";

    Bytes data;
    // Opened with the real cipher and not a copy, so it moves on: the first message is refused
    // from now on and the second is due.
    EXPECT_EQ(_atServer.Open(1, first, data), Kind::Data);
    EXPECT_EQ(Open(_atServer, first), "refused") << "repeated";
    EXPECT_EQ(Open(_atServer, second), "second");
}

TEST(LinkKey, IsReadFromItsTextAndNothingElse)
{
    LinkKey const key = MakeSecretLinkKey();
    std::string const text = LinkKeyText(key);
    EXPECT_EQ(ReadLinkKey(text), key);
    // Too short by one and by two characters, too long, followed by a line break, and of the right
    // length with a wrong character: each must be refused rather than read in part.
    for (std::string const& wrong :
        {std::string(), text.substr(1), text.substr(2), text + "00", text + "\n", "x" + text.substr(1)})
        EXPECT_FALSE(ReadLinkKey(wrong)) << wrong;
}
