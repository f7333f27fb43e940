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

}
