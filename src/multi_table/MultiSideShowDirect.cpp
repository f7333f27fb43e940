#include "multi_table/MultiSideShowDirect.h"
#include "engine/Layout.h"
#include <cmath>
#include <numbers>

namespace Brenvik::Dalmora {

static Registered<MultiSideShowDirect> const registerMultiSideShowDirect{"MultiSideShowDirect"};

void MultiSideShowDirect::Awake()
{
    _imageList = _pivot->GetBelow<BlinkEffect>();
    OffSideShowDirect();
}

// The distance counts in heights of the reference screen.
static std::size_t CountFor(float distance, std::size_t all)
{
    if (distance < 0.3f)
        return std::min<std::size_t>(5, all);
    return distance > 0.3f && distance < 0.4f ? std::min<std::size_t>(8, all) : all;
}

Routine MultiSideShowDirect::OnSideShowDirect(Vec3 from, Vec3 to)
{
    constexpr float screenHeight = 1200;
    float const x = to.x - from.x, y = to.y - from.y;
    Object().SetWorldPosition((from + to) * 0.5f);
    _pivot->rotation = {0, 0, std::atan2(y, x) * 180 / std::numbers::pi_v<float> + 90};
    auto const count = CountFor(std::hypot(x, y) / screenHeight, _imageList.size());
    for (std::size_t i = 0; i < _imageList.size(); ++i)
        _imageList[i]->Object().SetActive(i < count);
    co_await Seconds(0.1f * static_cast<float>(count));
}

void MultiSideShowDirect::OffSideShowDirect()
{
    for (auto& image : _imageList)
        image->Object().SetActive(false);
}

}
