/*
 * Answers questions about links and push messages from plain fields, hands received links to
 * listeners, and builds and reads long links. LongLink escapes the client's link into a parameter,
 * and Receive takes it out again with QueryValue. The last link is kept, so a listener added after
 * Receive still gets it.
 */
#include "engine/device/AppLinks.h"
#include "engine/device/NextFrameAnswer.h"
#include "engine/Web.h"
#include <charconv>

AppLinks& AppLinks::Instance() { return Application::Current().Single<AppLinks>(); }

void AppLinks::Check(Ref<const Living> owner, std::function<void(std::string)> answer)
{
    // Reads status when the answer runs, so a Fix in the meantime counts.
    AnswerNextFrame(owner, std::function<void()>{[this, answer = std::move(answer)] { answer(status); }});
}

void AppLinks::Fix(Ref<const Living> owner, std::function<void()> answer)
{
    status = statusOnceFixed;
    AnswerNextFrame(owner, std::move(answer));
}

void AppLinks::AskPushToken(Ref<const Living> owner, std::function<void(std::string)> answer)
{
    AnswerNextFrame(owner, std::move(answer), pushToken);
}

void AppLinks::OnLink(Ref<const Living> owner, std::function<void(std::string)> run)
{
    _onLink.Add(owner, run);
    if (!_link.empty())
        AnswerNextFrame(owner, std::move(run), _link);
}

std::string AppLinks::LongLink(const Description& description)
{
    auto const& [link, domain, iosBundle, androidPackage, title, text, picture] = description;
    // Without escaping, an & in the link would end the parameter early.
    std::string address = domain + "/?link=" + EscapeUrl(link);
    for (auto& [name, value] : std::initializer_list<std::pair<const char*, const std::string&>>{
             {"ios", iosBundle}, {"android", androidPackage}, {"title", title}, {"text", text}, {"picture", picture}})
        if (!value.empty())
            address += std::string{"&"} + name + "=" + EscapeUrl(value);
    return address;
}

void AppLinks::Receive(const std::string& link)
{
    _link = QueryValue(link, "link").value_or(link);
    _onLink(_link);
}

static std::string Unescape(std::string_view text)
{
    std::string plain;
    for (std::size_t at = 0; at < text.size(); ++at) {
        auto const digits = text.substr(at).substr(0, 3);
        unsigned char letter = 0;
        // Both digits must be read: %41 gives A, while %4G stops at the G and stays as it is.
        bool const isCode = digits.size() == 3 && digits[0] == '%'
            && std::from_chars(digits.data() + 1, digits.data() + 3, letter, 16).ptr == digits.data() + 3;
        plain += isCode ? static_cast<char>(letter) : text[at];
        at += isCode ? 2 : 0;
    }
    return plain;
}

std::optional<std::string> QueryValue(std::string_view address, std::string_view name)
{
    // Cut first, so that a ? or & behind the # is not searched.
    address = address.substr(0, address.find('#'));
    // For the name b in p?a=1&b=2, the first round leaves a=1&b=2 and the second b=2, which gives
    // 2.
    for (auto next = address.find('?'); next != address.npos; next = address.find('&')) {
        address.remove_prefix(next + 1);
        auto const parameter = address.substr(0, address.find('&'));
        // The = must follow at once, so link does not match links=1.
        if (parameter.starts_with(name) && parameter.substr(name.size()).starts_with('='))
            return Unescape(parameter.substr(name.size() + 1));
    }
    return {};
}
