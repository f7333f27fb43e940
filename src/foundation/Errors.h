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
    ArgumentOutOfRangeError(const std::string& message, std::string name, double value)
        : ArgumentError(message, std::move(name))
        , _value(value)
    {
    }
    double Value() const { return _value; }

private:
    double _value;
};

class InvalidOperationError : public std::logic_error {
public:
    using logic_error::logic_error;
};

class NotSupportedError : public std::logic_error {
public:
    NotSupportedError() : logic_error("not supported") { }
};

class KeyNotFoundError : public std::out_of_range {
public:
    using out_of_range::out_of_range;
};

// A call on nothing.
class NullReferenceError : public std::logic_error {
public:
    NullReferenceError() : logic_error("a call on no value") { }
};

class FormatError : public std::runtime_error {
public:
    using runtime_error::runtime_error;
};

// A fault in a text that was being read, with its place, counted from 1.
class SyntaxErrorException : public std::runtime_error {
public:
    SyntaxErrorException(const std::string& message, std::string text, int rowNumber, int columnNumber)
        : runtime_error(message + "\n행: " + std::to_string(rowNumber) + "\n열: " + std::to_string(columnNumber))
        , _text(std::move(text))
        , _rowNumber(rowNumber)
        , _columnNumber(columnNumber)
    {
    }
    const std::string& Text() const { return _text; } // the whole
    int RowNumber() const { return _rowNumber; }
    int ColumnNumber() const { return _columnNumber; }

private:
    std::string _text;
    int _rowNumber, _columnNumber;
};

}
