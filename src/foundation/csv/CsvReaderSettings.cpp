#include "foundation/csv/CsvReaderSettings.h"
#include "foundation/Errors.h"

namespace Orvo::Csv {

static char NoLineEnd(char character, const char* message, const char* name)
{
    if (character == '\r' || character == '\n')
        throw ArgumentError(message, name);
    return character;
}

void CsvReaderSettings::SetDelimiter(char delimiter)
{
    _delimiter = NoLineEnd(delimiter, "LF(U+000A)와 CR(U+000D)은 분리자로 사용할 수 없습니다.", "Delimiter");
}

void CsvReaderSettings::SetQuote(char quote)
{
    _quote = NoLineEnd(quote, "LF(U+000A)와 CR(U+000D)은 인용 부호로 사용할 수 없습니다.", "Quote");
}

void CsvReaderSettings::SetEscape(char escape)
{
    _escape = NoLineEnd(escape, "LF(U+000A)와 CR(U+000D)은 이스케이프 문자로 사용할 수 없습니다.", "Escape");
}

}
