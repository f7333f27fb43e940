#include "account_view/FacebookImages.h"
#include "engine/Web.h"
#include "foundation/Format.h"

namespace Brenvik::Dalmora {

const FacebookImages::FacebookImage* FacebookImages::GetFacebookImage(const std::string& userId) const
{
    auto const found = _images.find(userId);
    return found == _images.end() ? nullptr : &found->second;
}

void FacebookImages::AddFacebookImage(const std::string& userId, const FacebookImage& image)
{
    if (auto& kept = _images[userId]; image.size > kept.size)
        kept = image;
}

std::string FacebookImages::Address(const std::string& userId, int width) const
{
    if (host.empty() || userId.empty())
        return {};
    return Orvo::Format("{0}/{1}/picture?type=large&width={2}&height={2}", host, EscapeUrl(userId), width);
}

}
