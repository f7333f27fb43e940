#pragma once
#include "engine/Math.h"
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace Orvo::Csv {
class CsvReader;
}

namespace Brenvik::Dalmora::Table {

// A cell that does not hold what its column asks for.
class InvalidFieldException : public std::runtime_error {
public:
    InvalidFieldException(std::string_view fieldName, std::string_view actualValue, std::string_view message);
    const std::string FieldName;
    const std::string ActualValue;
};

// A text cell whose "\\n" stands for a line break: column("en", Lines{En}).
struct Lines {
    std::string& text;
};
// A number that the file counts from 1 and the row from 0.
struct ZeroBased {
    int& value;
};

// Fills rows from the records of a table file. A row names its columns once, in Columns(auto& column), with what each
// of them fills; an empty cell gives 0, false, white or an empty text. The first row only finds its columns in the
// header.
class RecordEnumerator {
public:
    explicit RecordEnumerator(Orvo::Csv::CsvReader& reader) : _reader(reader) { }
    bool MoveNext();
    const std::string& Missing() const { return _missing; } // the columns that the file lacks

    void operator()(const char* name, std::string& value);
    void operator()(const char* name, bool& value);
    void operator()(const char* name, std::int32_t& value);
    void operator()(const char* name, std::int64_t& value);
    void operator()(const char* name, float& value);
    void operator()(const char* name, double& value);
    void operator()(const char* name, Colour& value);
    void operator()(const char* name, std::vector<int>& value);
    void operator()(const char* name, Lines value);
    void operator()(const char* name, ZeroBased value);
    template <class Enum>
    requires std::is_enum_v<Enum>
    void operator()(const char* name, Enum& value)
    {
        std::int32_t number = 0;
        operator()(name, number);
        value = static_cast<Enum>(number);
    }

private:
    const std::string& NextCell(const char* name);
    void Find(const char* name);

    Orvo::Csv::CsvReader& _reader;
    std::vector<int> _fieldIndices; // where each column of the row stands in the file
    std::string _missing;
    bool _isSearching = true;
    std::size_t _next = 0;
};

}
