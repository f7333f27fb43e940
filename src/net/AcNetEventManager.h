#pragma once
#include "engine/Handlers.h"
#include <cstdint>
#include <map>

// Callbacks by number: one for each id, any number for each event.
template <class T>
class AcNetEventManager {
public:
    void AddCallBack(std::uint32_t id, Callback<T> callback) // in place of an earlier one
    {
        if (id && callback)
            callBackMap[id] = std::move(callback);
    }
    void InvokeCallBack(std::uint32_t id, T data) const
    {
        if (auto const found = callBackMap.find(id); found != callBackMap.end())
            Callback<T>{found->second}(std::move(data)); // which may put another in its place
    }

    void AddOnEvent(std::uint8_t event, Ref<const Living> owner, std::function<void(T)> callback)
    {
        eventMap[event].Add(owner, std::move(callback));
    }
    void InvokeOnEvent(std::uint8_t event, T message) const
    {
        if (auto const found = eventMap.find(event); found != eventMap.end())
            Handlers<T>{found->second}(std::move(message));
    }

private:
    std::map<std::uint32_t, Callback<T>> callBackMap;
    std::map<std::uint8_t, Handlers<T>> eventMap;
};
