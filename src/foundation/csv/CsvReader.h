#pragma once
#include "foundation/csv/CsvReaderSettings.h"
#include "foundation/functional/ReadOnlyCollections.h"
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace Orvo::Csv {

// A record that is damaged or has the wrong number of fields.
class InvalidRecordException : public std::runtime_error {
public:
    InvalidRecordException(const std::string& message, int recordNumber)
        : runtime_error(message + "\n행: " + std::to_string(recordNumber))
        , _recordNumber(recordNumber)
    {
    }
    int RecordNumber() const { return _recordNumber; }

private:
    int _recordNumber;
};

// Reads the records of a comma-separated text, one after the other:
//     while (reader.Read())
//         Use(reader[0], reader["name"]);
// Records are counted from 1, the header among them; a quoted field may span lines, so they are not line numbers.
class CsvReader {
public:
    using Fields = Collections::ReadOnlyList<std::string>;

    // None if a text without a header begins with a damaged record.
    static std::optional<CsvReader> Create(std::string csv, CsvReaderSettings settings);

    bool Read(); // false at the end of the text
    void Reset(); // back to the first record of data

    const std::string& operator[](int column) const { return CurrentRecord()[column]; }
    const std::string& operator[](std::string_view header) const;
    bool ContainsHeader(std::string_view name) const { return _nameToIndex.contains(name); }

    const CsvReaderSettings& Settings() const { return _settings; }
    bool HasHeader() const { return _settings.HasHeader(); }
    TextOrder HeaderComparer() const { return _settings.HeaderComparer; }
    Fields FieldNames() const { return Fields{&_fieldNames}; } // empty without a header
    int FieldCount() const { return _fieldCount; }
    Fields CurrentRecord() const { return Fields{&_currentRecord}; } // changes with every Read
    int CurrentRecordIndex() const { return _currentRecordIndex; }
    bool EOF_() const { return _position >= _csv.size(); }

private:
    struct NameOrder {
        using is_transparent = void;
        TextOrder before;
        bool operator()(std::string_view a, std::string_view b) const { return before(a, b); }
    };

    CsvReader(std::string csv, CsvReaderSettings settings);
    void ReadHeader();
    void ReadRecord();
    bool ReadField(std::string& field);
    void ReadQuoted(std::string& field);
    void PassBlanks();
    bool PassFieldEnd();
    bool EndsField(char character) const;
    [[noreturn]] void Fail(const char* message);

    CsvReaderSettings _settings;
    std::string _csv;
    std::size_t _position = 0, _dataBegin = 0;
    std::vector<std::string> _fieldNames, _currentRecord;
    std::map<std::string, int, NameOrder> _nameToIndex;
    int _fieldCount = 0, _currentRecordIndex = 0;
};

}
