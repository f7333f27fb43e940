/*
 * Checks JSON values, the parser and the builder against one another, mostly by reading a text and
 * writing it back. Read and Write make a new parser or builder for each call, so the table cases
 * share no state through them; the receiver and cycle tests reuse one object to see that it still
 * works after a failure. Objects and arrays act as handles: they change through const variables,
 * and an array can be added to itself.
 */
#include "foundation_ext/json/JsonBuilder.h"
#include "foundation_ext/json/JsonParser.h"
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

using namespace Orvo::Json;

static JsonValue Read(std::string_view text, JsonParserSettings settings = {})
{
    return JsonParser{settings}.Parse(text);
}
static std::string Write(const JsonValue& value) { return JsonBuilder{}.Stringify(value); }

// Copied while static objects are still being set up, so JsonValue::False must be ready before
// that. If it were built at run time along with other statics, this copy could come out unset.
static JsonValue const madeBeforeMain = JsonValue::False;

TEST(JsonValues, ShowThemselvesAsTextNumberAndTruth)
{
    EXPECT_EQ(madeBeforeMain, JsonValue{false});
    struct {
        JsonValue value;
        JsonValueType type;
        std::string text;
        double number; // -1: none
        bool truth;
        // Strings count UTF-16 units, not bytes or characters: "a한😀" gives 1 + 1 + 2 = 4. Objects
        // and arrays count their entries.
        int length;
    } const cases[] = {
        {"", JsonValueType::String, "", -1, false, 0},
        {"a한😀", JsonValueType::String, "a한😀", -1, true, 4},
        {0, JsonValueType::Number, "0", 0, false, 0},
        {0.1, JsonValueType::Number, "0.1", 0.1, true, 0},
        {1e20, JsonValueType::Number, "1E+20", 1e20, true, 0},
        {1e-5, JsonValueType::Number, "1E-05", 1e-5, true, 0},
        {NAN, JsonValueType::Number, "NaN", -1, false, 0},
        {true, JsonValueType::Boolean, "true", 1, true, 0},
        {false, JsonValueType::Boolean, "false", 0, false, 0},
        {JsonValue::Undefined, JsonValueType::Undefined, "undefined", -1, false, 0},
        {JsonObject{{"a", 1}}, JsonValueType::Object, "[JsonObject]", -1, true, 1},
        {JsonArray{}, JsonValueType::Array, "[JsonArray]", -1, true, 0},
    };
    for (auto const& [value, type, text, number, truth, length] : cases) {
        EXPECT_EQ(value.ValueType(), type) << text;
        EXPECT_EQ(value.AsString(), text);
        // NaN is unequal even to itself, so it is swapped for the -1 of the table before the
        // comparison.
        EXPECT_EQ(std::isnan(value.AsNumber()) ? -1 : value.AsNumber(), number) << text;
        EXPECT_EQ(value.AsBoolean(), truth) << text;
        EXPECT_EQ(value.Length(), length) << text;
    }
}

TEST(JsonValues, GiveUndefinedForWhatIsMissing)
{
    JsonArray const array{1, 2};
    EXPECT_TRUE(JsonValue::IsUndefined(array[5]));
    EXPECT_TRUE(JsonValue::IsUndefined(array[-1]));
    EXPECT_TRUE(JsonValue::IsUndefined(array["name"]));
    EXPECT_TRUE(JsonValue::IsUndefined(JsonValue{3}["name"]));
    EXPECT_TRUE(JsonValue::IsUndefined(JsonObject{}["name"]));
    // Undefined and null throw on a lookup, while a number or an empty object gives Undefined. In
    // value["a"]["b"] a missing "a" therefore fails at the second step.
    EXPECT_THROW(JsonValue::Undefined["name"], Orvo::NullReferenceError);
    EXPECT_THROW(JsonValue{}["name"], Orvo::NullReferenceError);
    EXPECT_THROW(JsonValue{3}.Set("name", 1), Orvo::NullReferenceError);
    EXPECT_THROW(array.Add("name", 1), Orvo::NotSupportedError);
    EXPECT_THROW(JsonObject{}.Remove(0), Orvo::NotSupportedError);
    EXPECT_THROW(JsonValue{static_cast<const char*>(nullptr)}, Orvo::ArgumentNullError);
}

TEST(JsonValues, ChangeInPlace)
{
    JsonArray const array{1, 2};
    // Setting index 5 of a two-item array leaves a gap at 2 to 4 that is written as null, so six
    // items result. The negative index and the removal past the end change nothing.
    array.Set(5, 3);
    array.Set(-1, 4);
    array.Remove(7);
    EXPECT_EQ(Write(array), "[1,2,null,null,null,3]");

    // A repeated key keeps its first place but takes the last value, hence a before b with the
    // value 3.
    JsonObject const object{{"a", 1}, {"b", 2}, {"a", 3}};
    EXPECT_EQ(Write(object), R"({"a":3,"b":2})");
    object.Remove("a");
    object.Remove("a");
    object.Set("c", nullptr);
    EXPECT_EQ(object.Keys(), (std::vector<std::string>{"b", "c"}));
    EXPECT_TRUE(object.HasProperty("c", JsonValueType::Null));
    EXPECT_FALSE(object.HasProperty("a"));
}

TEST(JsonValues, CompareByValueOrAsTheWholeTheyHold)
{
    JsonArray const one{nullptr, 1}, two{nullptr, 1};
    EXPECT_FALSE(one == two);
    EXPECT_TRUE(JsonValue::Equals(one, two));
    EXPECT_TRUE(JsonValue{"text"} == "text");
    EXPECT_TRUE(JsonValue{1} == 1 && JsonValue{1} != 2 && JsonValue{1} != "1" && JsonValue{1} != true);
    EXPECT_TRUE(JsonValue{} == nullptr && JsonValue{0} != nullptr);
    // A copy of a value holding NaN equals it although NaN != NaN, so == cannot rest on the
    // numbers alone.
    JsonValue const none{NAN}, same = none;
    EXPECT_TRUE(none == same);
    EXPECT_FALSE(none == NAN);

    EXPECT_TRUE(JsonValue::Equals(Read(R"({"a":[1],"b":{}})"), Read(R"({"b":{},"a":[1]})")));
    // A null member is not the same as a missing one. In the next line the counts match but the
    // keys differ, and the Undefined found for "a" must not pass for null.
    EXPECT_FALSE(JsonValue::Equals(JsonObject{{"a", nullptr}}, JsonObject{}));
    EXPECT_FALSE(JsonValue::Equals(JsonObject{{"a", nullptr}}, JsonObject{{"b", nullptr}}));
}

TEST(JsonValues, AreCopiedWithAllTheyHold)
{
    JsonArray const shared{1};
    // Holds one array twice and then itself. The copy must end in spite of the cycle, and its
    // third item must be the copy, not the source.
    JsonArray const ring{shared, shared};
    ring.Add(ring);
    auto const copy = JsonValue::DeepCopy(ring);
    EXPECT_FALSE(copy == ring);
    EXPECT_TRUE(copy[2] == copy);
    EXPECT_FALSE(copy[0] == copy[1]); // each has become a copy of its own
    ring.Remove(2), copy.Remove(2);

    std::string keys;
    // Undefined from the receiver drops an object member, but in an array it leaves null, so that
    // later items keep their index: [5,6,{...}] becomes [5,null,{...}].
    auto const dropX = [&keys](const std::string& key, const JsonValue& value) {
        keys += key + ";";
        return key == "x" || key == "1" ? JsonValue::Undefined : value;
    };
    auto const received = JsonValue::DeepCopy(Read(R"({"x":1,"list":[5,6,{"x":2,"y":3}]})"), dropX);
    EXPECT_EQ(Write(received), R"({"list":[5,null,{"y":3}]})");
    // Children come before the value that holds them, with the index as key in arrays: x, then
    // items 0 and 1, then x and y inside item 2, then 2 itself, list, and last the root with an
    // empty key.
    EXPECT_EQ(keys, "x;0;1;x;y;2;list;;");
}

TEST(JsonTexts, AreReadAndWrittenAgain)
{
    constexpr JsonParserSettings relaxed{.AllowComment = true, .AllowTrailingComma = true};
    // Rows without settings use the defaults. A null member is gone after the round trip, though a
    // null array item stays. 9007199254740993 is 2^53 + 1, which a double cannot hold, so it comes
    // back one lower. A surrogate half without its partner becomes U+FFFD: of high, high, low, low
    // only the middle two join into 😀.
    struct {
        const char* text;
        const char* written;
        JsonParserSettings settings{};
    } const cases[] = {
        {"", "null"},
        {" \r\n\t", "null"},
        {"// nothing", "null", relaxed},
        {"true", "true"},
        {"false", "false"},
        {"null", "null"},
        {R"("text")", R"("text")"},
        {" [ 1 , null ] ", "[1,null]"},
        {"[]", "[]"},
        {"{}", "{}"},
        {R"({"a":null,"b":1})", R"({"b":1})"},
        {R"({"a":1,"b":2,"a":3})", R"({"a":3,"b":2})"},
        {"[1,/*x*/2]", "[1,2]", relaxed},
        {"[1,// x\n2]", "[1,2]", relaxed},
        {"[0/**/]", "[0]", relaxed},
        {"[1/* * / **/]", "[1]", relaxed},
        {"[1,2,]", "[1,2]", relaxed},
        {R"({"a":1,})", R"({"a":1})", relaxed},
        {R"("\"\\\/\b\f\n\r\t\u0041")", R"("\"\\\/\b\f\n\r\tA")"},
        {R"("\u00e9\u00E9é")", R"("ééé")"},
        {R"("\ud83d\ude00")", R"("😀")"},
        {R"("\ud83d\ud83d\ude00\ude00")", "\"\uFFFD😀\uFFFD\""},
        {R"("\ud83dx\ude00")", "\"\uFFFDx\uFFFD\""},
        {R"(["\ud83d","\ude00"])", "[\"\uFFFD\",\"\uFFFD\"]"},
        {"0", "0"},
        {"-0", "0"},
        {"12", "12"},
        {"-0.5", "-0.5"},
        {"1E+20", "1E+20"},
        {"25e-1", "2.5"},
        {"0e5", "0"},
        {"1e-999", "0"},
        {"9007199254740993", "9007199254740992"},
        {"1234567890123456", "1234567890123456"},
        {"0.1", "0.1"},
        {"0.30000000000000004", "0.30000000000000004"},
    };
    for (auto const& [text, written, settings] : cases)
        EXPECT_EQ(Write(Read(text, settings)), written) << text;
}

TEST(JsonTexts, NameThePlaceOfAFault)
{
    constexpr auto json = "유효한 JSON 형식이 아닙니다.", end = "파싱이 종료되지 않았는데 문자열의 끝에 도달했습니다.",
                   number = "유효한 숫자 형식이 아닙니다.", word = "예상한 토큰과 일치하지 않습니다.",
                   comment = "유효한 주석 형식이 아닙니다.", range = "유효한 숫자 범위가 아닙니다.",
                   character = "유효한 문자가 아닙니다.", unicode = "유효한 유니코드 문자가 아닙니다.";
    constexpr JsonParserSettings comments{.AllowComment = true}, commas{.AllowTrailingComma = true};
    std::string const tooLarge(400, '7');
    struct {
        std::string text;
        const char* message;
        // Both count from 1, and columns count UTF-16 units: a quote, 😀 and 한 take 1 + 2 + 1, so
        // the end is column 5. \r\n is one line break and a lone \r another. A break at the very
        // end opens no new row, so "[1,\n" ends at 1, 5. Numbers out of range, surplus commas and
        // unclosed comments are reported where they begin.
        int row, column;
        JsonParserSettings settings{};
    } const cases[] = {
        {"x", json, 1, 1},
        {"1 2", json, 1, 3},
        {"[1 2]", json, 1, 4},
        {"[,]", json, 1, 2},
        {"[,]", json, 1, 2, commas},
        {"{,}", "유효한 객체 형식이 아닙니다.", 1, 2, commas},
        {"{a:1}", "유효한 객체 형식이 아닙니다.", 1, 2},
        {"trUe", word, 1, 3},
        {R"({"a" 1})", word, 1, 6},
        {"tru", end, 1, 4},
        {"[1,", end, 1, 4},
        {"[1,\n", end, 1, 5},
        {"\"a", end, 1, 3},
        {"\"😀한", end, 1, 5},
        {"-", end, 1, 2},
        {"1.", end, 1, 3},
        {"1e", end, 1, 3},
        {"[1,2,]", "마지막 요소 뒤에 구분자를 기술해서는 안 됩니다.", 1, 5},
        {"{\"a\":1\r\n, /**/\r}", "마지막 멤버 뒤에 구분자를 기술해서는 안 됩니다.", 2, 1, comments},
        {"012", number, 1, 2},
        {"-x", number, 1, 2},
        {"1.x", number, 1, 3},
        {"1e+x", number, 1, 4},
        {"0/", number, 1, 2},
        {tooLarge, range, 1, 1},
        {" [1,-1e999]", range, 1, 5},
        {"\"\t\"", character, 1, 2},
        {R"("\x")", "유효한 이스케이프 문자가 아닙니다.", 1, 3},
        {R"("a\u0009")", unicode, 1, 3},
        {R"("\u00g0")", "유니코드 문자 표시에는 16진수 형식만 쓸 수 있습니다.", 1, 6},
        {"[1,/2]", comment, 1, 4, comments},
        {"\r\n\r[/* \n", comment, 3, 2, comments},
        {"[1,/*x*/2]", json, 1, 4},
        {"[1]/", end, 1, 5, comments},
    };
    JsonParser parser;
    for (auto const& [text, message, row, column, settings] : cases)
        try {
            Read(text, settings);
            ADD_FAILURE() << text << " was read";
        } catch (const Orvo::SyntaxErrorException& fault) {
            EXPECT_EQ(std::string{fault.what()},
                std::string{message} + "\n행: " + std::to_string(row) + "\n열: " + std::to_string(column))
                << text;
            EXPECT_EQ(fault.Text(), text);
        }
}

TEST(JsonTexts, PassThroughAReceiver)
{
    JsonParser parser;
    auto const received =
        parser.Parse(R"({"a":1,"list":[5,6],"gone":2})", [](const std::string& key, const JsonValue& it) {
            return key == "gone" ? JsonValue{} : JsonValue::IsNumber(it) ? JsonValue{key + it.AsString()} : it;
        });
    EXPECT_EQ(Write(received), R"({"a":"a1","list":["05","16"]})");
    // An exception from the receiver comes out unchanged, not as a syntax error, and the same
    // parser reads the next text normally.
    EXPECT_THROW(
        parser.Parse("[1]", [](auto&, auto&) -> JsonValue { throw std::runtime_error("mine"); }), std::runtime_error);
    EXPECT_EQ(Write(parser.Parse("[1]")), "[1]");
}

TEST(JsonTexts, AreWrittenWithoutWhatJsonCannotSay)
{
    JsonObject const object{{"a", JsonArray{1, JsonValue::Undefined, "x/y"}}, {"b", JsonValue::Undefined}};
    EXPECT_EQ(Write(object), R"({"a":[1,null,"x\/y"]})");
    EXPECT_EQ(Write(JsonArray{NAN, -std::numeric_limits<double>::infinity()}), "[null,null]");
    EXPECT_EQ(Write(JsonObject{{"\"\x01", 1}}), R"({"\"\u0001":1})");
    EXPECT_EQ(Write(JsonValue::Undefined), "");

    JsonBuilder builder;
    JsonArray const ring{1};
    ring.Add(JsonObject{{"ring", ring}});
    EXPECT_THROW(builder.Stringify(ring), CircularReferenceException);
    ring.Remove(1);
    // The same array twice side by side is no cycle, and the builder that has just thrown must not
    // still treat ring as being written.
    EXPECT_EQ(builder.Stringify(JsonArray{ring, ring}), "[[1],[1]]");
}

TEST(JsonTexts, NestOnlySoDeep)
{
    auto const nested = [](int depth) { return std::string(depth, '[') + std::string(depth, ']'); };
    auto const deepest = Read(nested(MaxDepth));
    EXPECT_EQ(Write(deepest), nested(MaxDepth));
    EXPECT_TRUE(JsonValue::Equals(JsonValue::DeepCopy(deepest), deepest));
    EXPECT_THROW(Read(nested(MaxDepth + 1)), Orvo::SyntaxErrorException);
    // The depth limit has to stop this text early; following a million open brackets by recursion
    // could use up the stack.
    EXPECT_THROW(Read(std::string(1'000'000, '[')), Orvo::SyntaxErrorException);

    JsonArray const deeper{deepest}, other{deepest};
    EXPECT_THROW(Write(deeper), Orvo::InvalidOperationError);
    EXPECT_THROW(JsonValue::DeepCopy(deeper), Orvo::InvalidOperationError);
    // The second side gets a copy, because two handles to one array could compare equal without
    // going down into it.
    EXPECT_THROW(JsonValue::Equals(deeper, JsonArray{JsonValue::DeepCopy(deepest)}), Orvo::InvalidOperationError);
}
