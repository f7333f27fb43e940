/*
 * Takes a typed line through Run and gives back text, with private handlers that share one
 * signature, a stream in and a string out, and references to the host and the patch server.
 */
#pragma once
#include "practice/PatchServer.h"
#include "practice/PracticeHost.h"
#include <iosfwd>

namespace practice {

// What can be typed into the program while it runs, a command a line: "help" tells.
class Console {
public:
    // Both are kept as references, so they must outlive the console.
    Console(PracticeHost& host, PatchServer& patchServer) : _host(host), _patchServer(patchServer) { }

    std::string Run(const std::string& line); // gives what there is to say about it

private:
    // An incomplete type is enough to declare the static array, but Command must be complete where
    // the array is defined. Being nested, it may name the private handlers below.
    struct Command;
    static const Command commands[];

    std::string Help(std::istream&);
    std::string Stop(std::istream&);
    std::string Start(std::istream&);
    std::string End(std::istream& words);
    std::string Kick(std::istream&);
    std::string Cut(std::istream& words);
    std::string Link(std::istream& words);
    std::string Befall(std::istream& words);
    std::string SetText(std::istream& words);
    std::string Lock(std::istream& words);
    std::string AnnounceText(std::istream& words);
    std::string AddNotice(std::istream& words);
    std::string Social(std::istream& words);
    std::string OpenStakes(std::istream& words);
    std::string EndLeague(std::istream& words);
    std::string MoveDate(std::istream& words);
    std::string CountUp(std::istream& words);
    std::string Patch(std::istream& words);
    std::string Table(std::istream& words);
    std::string Lobby(std::istream& words);
    std::string AddBanner(std::istream& words);

    PracticeHost& _host;
    PatchServer& _patchServer;
};

}
