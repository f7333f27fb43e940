#include "practice/Answers.h"
#include "foundation/TypeName.h"
#include <unordered_map>

namespace practice {

struct Known {
    std::string name;
    Answers::Answer answer;
};

static auto& AllAnswers()
{
    static std::unordered_map<std::uint32_t, Known> answers;
    return answers;
}

void Answers::Add(const std::type_info& request, std::uint32_t requestId, Answer answer)
{
    AllAnswers()[requestId] = {Orvo::FullName(request), std::move(answer)};
}

const Answers::Answer* Answers::Find(std::uint32_t requestId)
{
    auto const found = AllAnswers().find(requestId);
    return found == AllAnswers().end() ? nullptr : &found->second.answer;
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
