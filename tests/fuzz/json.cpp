#include "foundation_ext/json/JsonBuilder.h"
#include "foundation_ext/json/JsonParser.h"
#include <cstdlib>

using namespace Orvo::Json;

// The first byte chooses the dialect, the rest is the text. What was read is written and read again, and is the same.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    if (size == 0)
        return 0;
    JsonParser parser{{.AllowComment = bool(data[0] & 1), .AllowTrailingComma = bool(data[0] & 2)}};
    try {
        auto const value = parser.Parse({reinterpret_cast<const char*>(data) + 1, size - 1});
        auto const again = JsonParser{}.Parse(JsonBuilder{}.Stringify(value));
        if (!JsonValue::Equals(value, again))
            std::abort();
    } catch (const Orvo::SyntaxErrorException&) {
    }
    return 0;
}
