#pragma once
#include "engine/Application.h"

namespace Orvo {

// A plain object of which the application has one, made at its first use:
//     class ShopTable : public Singleton<ShopTable>
template <class T>
class Singleton {
public:
    static T& Instance() { return Application::Current().Single<T>(); }
    static bool HasInstance() { return Application::Current().HasSingle<T>(); }

protected:
    Singleton() = default;
};

}
