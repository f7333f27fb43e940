#pragma once
#include <stdexcept>
#include <string>
#include <utility>

// How the library reports misuse by our own code.
namespace Orvo {

class ArgumentError : public std::invalid_argument {
public:
    ArgumentError(const std::string& message, std::string name) : invalid_argument(message), _name(std::move(name)) { }
    const std::string& Name() const { return _name; } // of the argument at fault

private:
    std::string _name;
};

class ArgumentNullError : public ArgumentError {
public:
    explicit ArgumentNullError(const std::string& name) : ArgumentError("no value given for " + name, name) { }
};

class ArgumentOutOfRangeError : public ArgumentError {
public:
    ArgumentOutOfRangeError(const std::string& message, std::string name, int value)
        : ArgumentError(message, std::move(name))
        , _value(value)
    {
    }
    int Value() const { return _value; }

private:
    int _value;
};

class InvalidOperationError : public std::logic_error {
public:
    using logic_error::logic_error;
};

class NotSupportedError : public std::logic_error {
public:
    NotSupportedError() : logic_error("not supported") { }
};

class FormatError : public std::runtime_error {
public:
    using runtime_error::runtime_error;
};

}
