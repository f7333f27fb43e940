#pragma once
#include "foundation/TypeName.h"
#include "practice/Client.h"
#include <functional>

namespace practice {

// The requests that a subject answers. What a function takes says which they are: the request, and the answer that it
// fills in and whose result it gives.
//     static eGameResult Sell(Client& client, AcNetData_CSReq_ItemSell& request, AcNetData_SCRes_ItemSell& answer)
//     static Answers const itemAnswers{Sell};
// Where there is no answer, or not only one, the function takes just the request and sends what it pleases.
class Answers {
public:
    using Answer = std::function<bool(Client&, WireReader&)>; // false if the request cannot be read
    enum Kind { Acts, Tells }; // what only tells something does so even if a test has its answer refused

    explicit Answers(auto*... answers) : Answers(Acts, answers...) { }
    explicit Answers(Kind kind, auto*... answers) { (Take(kind, answers), ...); }

    struct Known {
        std::string name;
        Answer run;
        Kind kind;
    };
    static const Known* Find(std::uint32_t requestId);
    // The ids of the requests in whose name this text stands, such as "relay.AcNetData_CSReq_Login".
    static std::vector<std::uint32_t> Named(const std::string& text);

private:
    template <class Request>
    static void Take(Kind kind, void (*answer)(Client&, Request&))
    {
        Add<Request>(kind, answer);
    }
    template <class Request, class Reply>
    static void Take(Kind kind, eGameResult (*answer)(Client&, Request&, Reply&))
    {
        Add<Request>(kind, [answer](Client& client, Request& request) {
            Reply reply;
            reply._result = answer(client, request, reply);
            client.Send(reply);
        });
    }
    template <class Request>
    static void Add(Kind kind, auto answer)
    {
        auto const run = [answer](Client& client, WireReader& wire) {
            Request request;
            request.Parse(wire);
            if (!wire.Failed())
                answer(client, request);
            return !wire.Failed();
        };
        Add(Request::_packet_id_(), {Orvo::FullName(typeid(Request)), run, kind});
    }
    static void Add(std::uint32_t requestId, Known known);
};

// For what a client tells without waiting for an answer.
template <class Request>
void Ignore(Client&, Request&)
{
}

}
