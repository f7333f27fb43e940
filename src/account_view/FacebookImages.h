#pragma once
#include "engine/draw/Sprite.h"
#include "foundation/Singleton.h"

namespace Brenvik::Dalmora {

// The players' own pictures from the social network, kept for as long as the client runs.
class FacebookImages final : public Orvo::Singleton<FacebookImages> {
public:
    struct FacebookImage {
        int size = 0; // its width in pixels
        Sprite sprite;
    };

    const FacebookImage* GetFacebookImage(const std::string& userId) const; // none if it has not been fetched
    void AddFacebookImage(const std::string& userId, const FacebookImage& image); // unless there is a larger one

    // Where such a picture of this width lies; empty if this client knows no social network.
    std::string Address(const std::string& userId, int width) const;
    std::string host; // of the network's picture service, with "https://"

private:
    std::map<std::string, FacebookImage> _images;
};

}
