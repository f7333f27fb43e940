#pragma once
#include "engine/Living.h"
#include <functional>
#include <string>

// Goods can also be paid on pages of the web: they come to the post box later.
namespace Brenvik::Dalmora {

// Such a page for this country and player. Only {0} and {1} are replaced: addresses are no format texts, since some come
// with a notice.
std::string WebStoreAddress(std::string address);

// In the browser, if the servers have the web store open; `opened` follows then.
void OpenWebStore(const std::string& address, Ref<const Living> owner, std::function<void()> opened = {});

}
