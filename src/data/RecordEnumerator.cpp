/*
 * Turns the text cells of a table file into the typed fields of a row. The same Columns() call of
 * a row serves twice: before the first MoveNext it only looks up each column's place in the
 * header, and after it each call takes the next remembered place and parses that cell. Cells that
 * do not parse throw InvalidFieldException, which carries the column and the value.
 */
#include "data/RecordEnumerator.h"
#include "foundation/csv/CsvReader.h"
#include <algorithm>
#include <charconv>

namespace Brenvik::Dalmora::Table {

static std::string Describe(std::string_view fieldName, std::string_view actualValue, std::string_view message)
{
    std::string text{message};
    text.append("\n필드 이름: ").append(fieldName);
    return text.append("\n실제 값은 ").append(actualValue).append("입니다.");
}

InvalidFieldException::InvalidFieldException(
    std::string_view fieldName, std::string_view actualValue, std::string_view message)
    : runtime_error(Describe(fieldName, actualValue, message))
    , FieldName(fieldName)
    , ActualValue(actualValue)
{
}

bool RecordEnumerator::MoveNext()
{
    // The first call ends the search for columns, so a row must have gone through Columns() before
    // it. Starting again at 0 lines the next record up with the remembered places.
    _isSearching = false;
    _next = 0;
    return _reader.Read();
}

const std::string& RecordEnumerator::NextCell(const char* name)
{
    static const std::string empty;
    if (!_isSearching)
        return _reader[_fieldIndices[_next++]];
    Find(name);
    return empty;
}

void RecordEnumerator::Find(const char* name)
{
    auto const& header = _reader.FieldNames().Items();
    auto const found = std::ranges::find(header, name);
    // A missing column gets an index just past the header, which keeps the later places aligned.
    // Missing() has to be checked before any record is read with it.
    _fieldIndices.push_back(static_cast<int>(found - header.begin()));
    if (found == header.end())
        _missing.append(_missing.empty() ? "" : ", ").append(name);
}

// The whole text must be one number, with blanks and a plus sign allowed; the decimal sign is always a point.
template <class Number>
static bool Read(std::string_view text, Number& value)
{
    // from_chars takes neither leading blanks nor a plus sign, so both go first: " +5 " gives 5.
    // In "+-5" the plus stays, which makes the parse fail.
    text = Orvo::Trim(text);
    if (text.starts_with('+') && !text.starts_with("+-"))
        text.remove_prefix(1);
    auto const end = text.data() + text.size();
    auto const [stop, error] = std::from_chars(text.data(), end, value);
    // Text left over is an error, so "12x" fails, and so does "3.5" in an int column. The last
    // test is for floating types, where from_chars accepts "inf" and "nan".
    return error == std::errc{} && stop == end && std::isfinite(static_cast<double>(value));
}

template <class Number>
static void ReadCell(const char* name, const std::string& cell, Number& value, const char* message)
{
    // An empty cell leaves the value as the row initialised it. This also makes the search for
    // columns harmless, as every cell is empty then.
    if (!cell.empty() && !Read(cell, value))
        throw InvalidFieldException(name, cell, message);
}

void RecordEnumerator::operator()(const char* name, std::string& value) { value = NextCell(name); }

void RecordEnumerator::operator()(const char* name, bool& value)
{
    std::int32_t number = 0;
    ReadCell(name, NextCell(name), number, "유효한 bool 형식이 아닙니다.");
    value = number != 0;
}

void RecordEnumerator::operator()(const char* name, std::int32_t& value)
{
    ReadCell(name, NextCell(name), value, "유효한 int 형식이 아닙니다.");
}

void RecordEnumerator::operator()(const char* name, std::int64_t& value)
{
    ReadCell(name, NextCell(name), value, "유효한 int 형식이 아닙니다.");
}

void RecordEnumerator::operator()(const char* name, float& value)
{
    ReadCell(name, NextCell(name), value, "유효한 float 형식이 아닙니다.");
}

void RecordEnumerator::operator()(const char* name, double& value)
{
    ReadCell(name, NextCell(name), value, "유효한 double 형식이 아닙니다.");
}

void RecordEnumerator::operator()(const char* name, std::vector<int>& value)
{
    auto cell = NextCell(name);
    std::erase(cell, '"');
    // The bound is <= so that an empty last element is still seen: "1,2" gives 1 and 2, but "1,2,"
    // comes round with begin at 4, the size, and throws.
    for (std::size_t begin = 0; !cell.empty() && begin <= cell.size();) {
        auto const end = std::min(cell.find(',', begin), cell.size());
        if (!Read(std::string_view{cell}.substr(begin, end - begin), value.emplace_back()))
            throw InvalidFieldException(name, cell, "유효한 int 배열 형식이 아닙니다.");
        begin = end + 1;
    }
}

// "#RRGGBB" or "#RRGGBBAA".
void RecordEnumerator::operator()(const char* name, Colour& value)
{
    auto const& cell = NextCell(name);
    if (cell.empty())
        return;
    std::uint32_t rgba = 0;
    auto const end = cell.data() + cell.size();
    bool const read = cell[0] == '#' && std::from_chars(cell.data() + 1, end, rgba, 16).ptr == end;
    // The length is needed besides the parse: a lone "#" leaves nothing to read and ends at the
    // end as well.
    if (!read || (cell.size() != 7 && cell.size() != 9))
        throw InvalidFieldException(name, cell, "유효한 색상 형식이 아닙니다.");
    // Six digits get full opacity: "#FF8000" becomes 0xFF8000FF, hence 1, about 0.5, 0 and 1.
    if (cell.size() == 7)
        rgba = rgba << 8 | 0xFF;
    auto const part = [rgba](int shift) { return static_cast<float>(rgba >> shift & 0xFF) / 255; };
    value = {part(24), part(16), part(8), part(0)};
}

void RecordEnumerator::operator()(const char* name, Lines value)
{
    value.text = NextCell(name);
    for (std::size_t at = 0; (at = value.text.find("\\n", at)) != std::string::npos; ++at)
        value.text.replace(at, 2, "\n");
}

void RecordEnumerator::operator()(const char* name, ZeroBased value)
{
    operator()(name, value.value);
    // An empty cell leaves 0 in a fresh row and so ends as -1, which keeps it apart from a 1 in
    // the file, which becomes 0.
    --value.value;
}

}
