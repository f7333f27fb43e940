#pragma once
#include "engine/Application.h"
#include "foundation/logging/Debug.h"
#include "foundation/TypeName.h"

namespace Orvo {

// Base of managers: components of which the first to awake is the one that Instance gives. A second one is refused with
// a warning, but stays on its object, and its own Awake goes on. Overrides of Awake and OnDestroy call these here.
//     class SoundManager : public SceneSingleton<SoundManager>
template <class T>
class SceneSingleton : public Component {
public:
    // Throws if there is none; ask HasInstance first where it may be missing, as in every OnDestroy.
    static T& Instance()
    {
        auto const& [instance, isQuitting] = Place();
        if (isQuitting ? !instance : !instance.InMemory())
            throw Gone("there is no " + ShortName(typeid(T)));
        return *instance;
    }
    static bool HasInstance() { return Application::Exists() && Place().instance; }

    virtual bool IsGlobal() const = 0; // whether it outlives its scene

    void Awake() override
    {
        auto& instance = Place().instance;
        if (instance)
            return Debug::LogWarningFormat(
                &Object(), "{0} 타입의 {1} 싱글톤 인스턴스가 이미 존재합니다.", ShortName(typeid(T)), Scope());
        instance = static_cast<T*>(this);
        if (IsGlobal())
            Application::Current().Keep(Object());
        Debug::LogFormat(&Object(), "{0} 타입의 {1} 싱글톤 인스턴스가 생성되었습니다.", ShortName(typeid(T)), Scope());
    }
    void OnDestroy() override
    {
        if (!IsRegistered())
            return;
        Place().instance = nullptr;
        Debug::LogFormat("{0} 타입의 {1} 싱글톤 인스턴스가 파괴되었습니다.", ShortName(typeid(T)), Scope());
    }
    void OnApplicationQuit() final
    {
        if (IsRegistered())
            Place().isQuitting = true;
    }

private:
    struct Registration {
        Ref<T> instance;
        bool isQuitting = false;
    };
    static Registration& Place() { return Application::Current().Single<Registration>(); }
    bool IsRegistered() const { return Place().instance.InMemory() && &*Place().instance == this; }
    const char* Scope() const { return IsGlobal() ? "글로벌" : "로컬"; }
};

}
