#include "practice/Answers.h"
#include <unordered_map>

namespace practice {

static auto& AllAnswers()
{
    static std::unordered_map<std::uint32_t, Answers::Answer> answers;
    return answers;
}

void Answers::Add(std::uint32_t requestId, Answer answer) { AllAnswers()[requestId] = std::move(answer); }

const Answers::Answer* Answers::Find(std::uint32_t requestId)
{
    auto const found = AllAnswers().find(requestId);
    return found == AllAnswers().end() ? nullptr : &found->second;
}

}
