/*
 * Reads arbitrary text as CSV in an arbitrary dialect and aborts when a record's field count
 * differs from the reader's; the two caught exceptions are accepted refusals.
 */
#include "foundation/csv/CsvReader.h"
#include <cstdlib>

using namespace Orvo::Csv;

// The first byte chooses the dialect, the rest is the text.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    if (size == 0)
        return 0;
    CsvReaderSettings settings{','};
    // A first byte of 13, for example, means header index 1, trimming and the backslash as escape.
    settings.HeaderRecordIndex = data[0] & 3;
    settings.TrimNotQuotedField = data[0] & 4;
    if (data[0] & 8)
        settings.SetEscape('\\');
    try {
        auto reader = CsvReader::Create({reinterpret_cast<const char*>(data) + 1, size - 1}, settings);
        while (reader && reader->Read())
            if (reader->CurrentRecord().Count() != reader->FieldCount())
                std::abort();
    } catch (const InvalidRecordException&) {
    } catch (const Orvo::ArgumentError&) {
    }
    return 0;
}
