#include "foundation/csv/CsvReader.h"
#include <algorithm>

namespace Orvo::Csv {

CsvReader::CsvReader(std::string csv, CsvReaderSettings settings)
    : _settings(settings)
    , _csv(std::move(csv))
    , _nameToIndex(NameOrder{settings.HeaderComparer ? settings.HeaderComparer : Ordinal})
{
}

std::optional<CsvReader> CsvReader::Create(std::string csv, CsvReaderSettings settings)
{
    if (csv.empty())
        throw ArgumentError("파싱할 문자열이 없습니다.", "csv");
    CsvReader reader{std::move(csv), settings};
    if (reader.HasHeader()) {
        reader.ReadHeader();
    } else {
        try {
            reader.ReadRecord();
        } catch (const InvalidRecordException&) {
            return std::nullopt;
        }
        reader._fieldCount = reader.CurrentRecord().Count();
    }
    reader.Reset();
    return reader;
}

void CsvReader::ReadHeader()
{
    try {
        for (int i = 0; i < _settings.HeaderRecordIndex; ++i)
            ReadRecord();
    } catch (const InvalidRecordException&) {
        std::throw_with_nested(ArgumentError("헤더로 사용할 레코드 인덱스보다 데이터가 적습니다.", "csv"));
    }
    _fieldNames = _currentRecord;
    _fieldCount = FieldNames().Count();
    _dataBegin = _position;
    if (std::ranges::count(_fieldNames, "") > 0)
        throw ArgumentError("헤더는 빈 필드를 가질 수 없습니다.", "csv");
    for (int i = 0; i < _fieldCount; ++i)
        if (!_nameToIndex.emplace(_fieldNames[i], i).second)
            throw ArgumentError("헤더에 중복된 이름이 있습니다.", "csv");
}

void CsvReader::Reset()
{
    _position = _dataBegin;
    _currentRecordIndex = std::max(_settings.HeaderRecordIndex, 0);
    _currentRecord.clear();
}

bool CsvReader::Read()
{
    if (EOF_()) {
        _currentRecord.clear();
        return false;
    }
    ReadRecord();
    if (CurrentRecord().Count() != _fieldCount)
        throw InvalidRecordException("레코드의 필드 수가 기존 레코드와 일치하지 않습니다.", _currentRecordIndex);
    return true;
}

const std::string& CsvReader::operator[](std::string_view header) const
{
    auto const column = _nameToIndex.find(header);
    if (column == _nameToIndex.end())
        throw std::out_of_range("no column " + std::string(header));
    return (*this)[column->second];
}

// At the end of the text there is always one more record, of a single empty field.
void CsvReader::ReadRecord()
{
    ++_currentRecordIndex;
    _currentRecord.clear();
    while (ReadField(_currentRecord.emplace_back())) { }
}

// True if another field of the same record follows.
bool CsvReader::ReadField(std::string& field)
{
    if (!EOF_() && _csv[_position] == _settings.Quote()) {
        ReadQuoted(field);
        PassBlanks();
        return PassFieldEnd();
    }
    auto const begin = _position;
    while (!EOF_() && !EndsField(_csv[_position]))
        ++_position;
    std::string_view const text{_csv.data() + begin, _position - begin};
    field = _settings.TrimNotQuotedField ? Trim(text) : text;
    return PassFieldEnd();
}

void CsvReader::ReadQuoted(std::string& field)
{
    char const quote = _settings.Quote(), escape = _settings.Escape();
    while (++_position < _csv.size()) {
        bool const another = _position + 1 < _csv.size();
        if (_csv[_position] == escape && another && (escape != quote || _csv[_position + 1] == quote)) {
            ++_position;
        } else if (_csv[_position] == quote) {
            ++_position;
            return;
        }
        field += _csv[_position];
    }
    Fail("닫히지 않은 필드입니다.");
}

void CsvReader::PassBlanks()
{
    while (!EOF_() && !EndsField(_csv[_position]))
        if (!IsSpaceSeparator(Decode(_csv, _position)))
            Fail("닫는 인용 부호 뒤에 다음 분리자나 행이 끝에 도달하기 전까지 공백 문자 이외의 문자가 올 수 없습니다.");
}

bool CsvReader::PassFieldEnd()
{
    if (EOF_())
        return false;
    char const end = _csv[_position++];
    if (end == '\r' && !EOF_() && _csv[_position] == '\n')
        ++_position;
    return end == _settings.Delimiter();
}

bool CsvReader::EndsField(char character) const
{
    return character == _settings.Delimiter() || character == '\n' || character == '\r';
}

// Where the next record begins is anybody's guess behind a damaged one, so the reading ends here.
void CsvReader::Fail(const char* message)
{
    _position = _csv.size();
    throw InvalidRecordException(message, _currentRecordIndex);
}

}
