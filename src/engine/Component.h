#pragma once
#include "engine/Living.h"
#include <memory>
#include <vector>

class FieldBase;
class FlatPart;
class Routine;
class RoutineHandle;
class SceneObject;
class ScenePart;

// A part of a scene object. The engine calls its hooks, each guarded: a fault is logged and the frame goes on.
class Component : public Living {
public:
    SceneObject& Object() const { return *_object; }
    bool Active() const { return _enabled; }
    void SetEnabled(bool on); // switches this component alone
    bool Enabled() const { return _switchedOn; } // its own switch, whatever the object's
    const std::vector<FieldBase*>& Fields() const { return _fields; }
    // What each frame asks all of them; casts would take a tenth of it.
    virtual FlatPart* AsFlatPart() { return nullptr; }
    virtual ScenePart* AsScenePart() { return nullptr; }

    virtual void Awake() { } // once, when the object first becomes active, before anything else
    virtual void OnEnable() { } // whenever it becomes active
    virtual void Start() { } // once, before its first frame
    virtual void OnDisable() { } // whenever it stops being active
    virtual void OnDestroy() { } // at the end of the frame in which it was destroyed, if it ever awoke
    virtual void OnApplicationPause(bool) { }
    virtual void OnApplicationFocus(bool) { }
    virtual void OnApplicationQuit() { }

    // Each frame. These here only tell that nobody wants the call, and end it: never call them from an override.
    virtual void Update() { _wants.update = false; }
    virtual void FixedUpdate() { _wants.fixedUpdate = false; }
    virtual void LateUpdate() { _wants.lateUpdate = false; }

    // Runs at once to the routine's first wait. It ends when the owner is hidden or destroyed.
    RoutineHandle StartRoutine(Routine routine);

private:
    friend class Application;
    friend class FieldBase;
    friend class SceneObject;
    void Sync();

    struct Wants {
        bool update = true, fixedUpdate = true, lateUpdate = true;
    };
    SceneObject* _object = nullptr;
    std::vector<FieldBase*> _fields;
    Wants _wants;
    bool _switchedOn = true, _awake = false, _enabled = false, _started = false, _runsRoutines = false;
};
