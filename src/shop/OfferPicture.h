#pragma once
#include "engine/controls/Image.h"
#include "engine/Handlers.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// The picture of an offer, from the web: it is fetched while its window is open, and only once.
class OfferPicture final : public Component {
public:
    void SetPicture(const std::string& address, Callback<> shown = {}); // before the window opens

    void OnEnable() override;

private:
    Routine Load();
    void Show(const Sprite& picture);

    Field<Image> _image{this, "_image"};
    std::string _address;
    Callback<> _shown;
};

}
