#pragma once
#include "foundation/Unicode.h"

namespace Orvo::Csv {

// The dialect of a text. Delimiter, quote and escape are ASCII characters; none of them can be a line end.
class CsvReaderSettings {
public:
    explicit CsvReaderSettings(char delimiter) { SetDelimiter(delimiter); }

    char Delimiter() const { return _delimiter; }
    char Quote() const { return _quote; }
    char Escape() const { return _escape; } // if it is the quote, a doubled quote stands for one
    void SetDelimiter(char delimiter);
    void SetQuote(char quote);
    void SetEscape(char escape);

    int HeaderRecordIndex = 1; // counted from 1; below that there is no header
    TextOrder HeaderComparer = OrdinalIgnoreCase; // none compares names as they stand
    bool TrimNotQuotedField = false;
    bool HasHeader() const { return HeaderRecordIndex > 0; }

private:
    char _delimiter = ',';
    char _quote = '"';
    char _escape = '"';
};

}
