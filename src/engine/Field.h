#pragma once
#include "engine/SceneObject.h"
#include <string>
#include <type_traits>
#include <typeinfo>

// The parts of a layout that a component declares. A missing, wrong or doubly given one is reported with its name.
class FieldBase {
public:
    enum class Need { Required, Optional };
    FieldBase(Component* owner, const char* name, Need need);
    FieldBase(const FieldBase&) = delete;
    FieldBase& operator=(const FieldBase&) = delete;

    const char* Name() const { return _name; }
    bool IsOptional() const { return _need == Need::Optional; }
    virtual bool Bind(SceneObject&) { return false; } // false: the node is of the wrong kind
    virtual bool Bound() const { return false; }
    virtual bool TakesMany() const { return false; }
    virtual bool TakesNode() const { return true; }
    virtual void Read(std::string_view) { } // the value of an attribute; a bad one throws

protected:
    ~FieldBase() = default;
    [[noreturn]] void ThrowMissing() const;

private:
    const char* _name;
    Need _need;
};

template <class T>
Ref<T> PartOf(SceneObject& node)
{
    if constexpr (std::is_same_v<T, SceneObject>)
        return &node;
    else
        return node.Get<T>();
}

template <class T>
class OptionalField : public FieldBase {
public:
    OptionalField(Component* owner, const char* name, Need need = Need::Optional) : FieldBase(owner, name, need) { }

    bool Bind(SceneObject& node) override { return bool(_it = PartOf<T>(node)); }
    bool Bound() const override { return _it.InMemory(); }

    explicit operator bool() const { return bool(_it); }
    T* operator->() const { return &**this; }
    T& operator*() const
    {
        if (!_it.InMemory())
            ThrowMissing();
        return *_it;
    }
    operator Ref<T>() const { return _it; }

private:
    Ref<T> _it;
};

template <class T>
class Field final : public OptionalField<T> {
public:
    Field(Component* owner, const char* name) : OptionalField<T>(owner, name, FieldBase::Need::Required) { }
};

// All nodes of one name, in the layout's order.
template <class T>
class FieldList final : public FieldBase {
public:
    FieldList(Component* owner, const char* name) : FieldBase(owner, name, Need::Optional) { }

    bool Bind(SceneObject& node) override
    {
        _all.push_back(PartOf<T>(node));
        return bool(_all.back());
    }
    bool Bound() const override { return !_all.empty(); }
    bool TakesMany() const override { return true; }

    auto begin() const { return _all.begin(); }
    auto end() const { return _all.end(); }
    std::size_t size() const { return _all.size(); }
    bool empty() const { return _all.empty(); }
    T& operator[](std::size_t index) const
    {
        if (index >= _all.size())
            ThrowMissing();
        return *_all[index];
    }

private:
    std::vector<Ref<T>> _all;
};

// The texts of attributes as values; anything else throws.
void ReadValue(std::string_view text, bool& value);
void ReadValue(std::string_view text, int& value);
void ReadValue(std::string_view text, float& value);
void ReadValue(std::string_view text, std::string& value);
void ReadValue(std::string_view text, Vec2& value); // one number stands for both
void ReadValue(std::string_view text, Vec3& value);
void ReadValue(std::string_view text, Colour& value); // #rrggbb or #rrggbbaa

[[noreturn]] void ThrowBadWord(std::string_view text, const std::string& wanted);
// One of a few words, each with its value.
template <class T>
void ReadWord(std::string_view text, std::initializer_list<std::pair<std::string_view, T>> words, T& value)
{
    std::string wanted;
    for (auto& [word, meaning] : words) {
        if (word == text) {
            value = meaning;
            return;
        }
        wanted += wanted.empty() ? "" : ", ";
        wanted += word;
    }
    ThrowBadWord(text, wanted);
}

// A plain value from the attribute of the same name.
template <class T>
class Setting final : public FieldBase {
public:
    Setting(Component* owner, const char* name, T value = {})
        : FieldBase(owner, name, Need::Optional)
        , _value(value) { }

    bool TakesNode() const override { return false; }
    void Read(std::string_view text) override { ReadValue(text, _value); }
    operator const T&() const { return _value; }
    const T& operator*() const { return _value; }
    const T* operator->() const { return &_value; }
    Setting& operator=(T value)
    {
        _value = std::move(value);
        return *this;
    }

private:
    T _value;
};
