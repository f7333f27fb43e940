/*
 * Holds the one registry of request handlers: Answers objects enter theirs through Add, and Find
 * and Named look them up.
 */
#include "practice/Answers.h"
#include <unordered_map>

namespace practice {

static auto& AllAnswers()
{
    // Built on first use, so static Answers objects can register before main, in whatever order
    // they are constructed.
    static std::unordered_map<std::uint32_t, Answers::Known> answers;
    return answers;
}

void Answers::Add(std::uint32_t requestId, Known known) { AllAnswers()[requestId] = std::move(known); }

const Answers::Known* Answers::Find(std::uint32_t requestId)
{
    auto const found = AllAnswers().find(requestId);
    return found == AllAnswers().end() ? nullptr : &found->second;
}

std::vector<std::uint32_t> Answers::Named(const std::string& text)
{
    std::vector<std::uint32_t> ids;
    for (auto& [id, known] : AllAnswers())
        if (known.name.find(text) != text.npos)
            ids.push_back(id);
    return ids;
}

}
