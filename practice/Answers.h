#pragma once
#include "practice/Client.h"
#include <functional>
#include <typeinfo>

namespace practice {

// The requests that a subject answers. What a function takes as its request says which it is:
//     static void ServerDateTime(Client& client, AcNetData_CSReq_ServerDateTime&) { client.Send(...); }
//     static Answers const timeAnswers{ServerDateTime};
class Answers {
public:
    using Answer = std::function<bool(Client&, WireReader&)>; // false if the request cannot be read

    template <class... Request>
    explicit Answers(void (*... answer)(Client&, Request&))
    {
        (Add(typeid(Request), Request::_packet_id_(),
             [answer](Client& client, WireReader& wire) {
                 Request request;
                 request.Parse(wire);
                 if (!wire.Failed())
                     answer(client, request);
                 return !wire.Failed();
             }),
            ...);
    }
    static const Answer* Find(std::uint32_t requestId);
    // The ids of the requests in whose name this text stands, such as "relay.AcNetData_CSReq_Login".
    static std::vector<std::uint32_t> Named(const std::string& text);

private:
    static void Add(const std::type_info& request, std::uint32_t requestId, Answer answer);
};

// For what a client tells without waiting for an answer.
template <class Request>
void Ignore(Client&, Request&)
{
}

}
