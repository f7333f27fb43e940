/*
 * Reads CSV texts through the reader and checks fields, record numbers, header lookup and the
 * errors for faulty input. Settings describe the dialect; Create finds the header at once, and
 * each Read then moves to the next record. The current record is a view that follows the reader,
 * so the helper that collects records copies their items.
 */
#include "foundation/csv/CsvReader.h"
#include <gmock/gmock.h>

using namespace Orvo;
using namespace Orvo::Csv;
using testing::ElementsAre;
using Record = std::vector<std::string>;

// Starts from a comma dialect and lets the caller change just the setting under test.
static CsvReaderSettings Dialect(auto change)
{
    CsvReaderSettings settings{','};
    change(settings);
    return settings;
}

static std::vector<Record> ReadAll(const std::string& csv, CsvReaderSettings settings = CsvReaderSettings{','})
{
    auto reader = CsvReader::Create(csv, settings);
    std::vector<Record> records;
    while (reader->Read())
        records.push_back(reader->CurrentRecord().Items());
    return records;
}

TEST(CsvReader, NumbersTheRecordsBehindTheHeader)
{
    // Mixes the three line ends. The line feed inside quotes belongs to the field and does not end
    // the record.
    auto reader = CsvReader::Create("a,b\r\n1,2\n3,\"4\n5\"\r6,7", CsvReaderSettings{','});
    EXPECT_THAT(reader->FieldNames().Items(), ElementsAre("a", "b"));
    // Taken before the first Read, this view is empty now, shows 6 and 7 after the third Read and
    // is empty again at the end.
    auto const record = reader->CurrentRecord();
    EXPECT_EQ(record.Count(), 0);
    // The header counts as record 1, so the data begins at 2.
    for (int number : {2, 3, 4}) {
        EXPECT_TRUE(reader->Read());
        EXPECT_EQ(reader->CurrentRecordIndex(), number);
    }
    EXPECT_THAT(record.Items(), ElementsAre("6", "7"));
    // Field names are found whatever their case.
    EXPECT_EQ((*reader)["B"], "7");
    EXPECT_TRUE(reader->ContainsHeader("A"));
    EXPECT_THROW((*reader)["c"], std::out_of_range);
    EXPECT_THROW((*reader)[2], std::out_of_range);
    EXPECT_FALSE(reader->Read());
    EXPECT_FALSE(reader->Read());
    EXPECT_EQ(record.Count(), 0);
}

TEST(CsvReader, ReadsFields)
{
    auto const escape = Dialect([](auto& settings) { settings.SetEscape('\\'); });
    auto const trim = Dialect([](auto& settings) { settings.TrimNotQuotedField = true; });
    CsvReaderSettings const plain{','};
    // A quote inside an unquoted field is plain text, and blanks behind a closing quote are
    // dropped. Trimming covers wide and no-break spaces but spares quoted fields. An escape works
    // only within quotes, where \b gives b, while c\d stays as it is.
    struct {
        CsvReaderSettings settings;
        const char* line;
        Record fields;
    } const cases[] = {
        {plain, R"("x,""y""",)", {"x,\"y\"", ""}},
        {plain, "\"\",\"\"\"\"", {"", "\""}},
        {plain, "a\"b\",\"c\" \u00A0", {"a\"b\"", "c"}},
        {plain, " a\t,\"한\r\n글\"", {" a\t", "한\r\n글"}},
        {trim, " \ta b\u3000,\" c \"", {"a b", " c "}},
        {trim, "\u00A0,한", {"", "한"}},
        {escape, R"("\"a\" \b",c\d)", {"\"a\" b", "c\\d"}},
        {escape, R"("","a\\")", {"", "a\\"}},
    };
    for (auto& [settings, line, fields] : cases)
        for (const char* end : {"", "\n", "\r\n"})
            EXPECT_THAT(ReadAll("h,i\n" + std::string(line) + end, settings), ElementsAre(fields)) << line;
}

TEST(CsvReader, ReportsDamagedRecords)
{
    // Covers unclosed quotes, text or a tab behind a closing quote, too few or too many fields,
    // and an empty line. Each stands behind the header and one good record, hence number 3.
    const char* const cases[] = {"\"3", "\"", "\"3\",\"4", "\"3\"x,4", "\"3\"\t,4", "3", "3,4,5", "\n5,6"};
    for (auto csv : cases) {
        auto reader = CsvReader::Create("a,b\n1,2\n" + std::string(csv), CsvReaderSettings{','});
        EXPECT_TRUE(reader->Read());
        try {
            reader->Read();
            ADD_FAILURE() << csv;
        } catch (const InvalidRecordException& error) {
            EXPECT_EQ(error.RecordNumber(), 3);
            EXPECT_THAT(error.what(), testing::EndsWith("\n행: 3"));
        }
    }
}

TEST(CsvReader, FindsTheHeader)
{
    // Records before the header are skipped, even an empty one, yet they count: the first data
    // record is number 4.
    auto const third = Dialect([](auto& settings) { settings.HeaderRecordIndex = 3; });
    auto reader = CsvReader::Create("note\n\nid,ID 2\n1,2\n3,4", third);
    EXPECT_THAT(reader->FieldNames().Items(), ElementsAre("id", "ID 2"));
    while (reader->Read()) { }
    reader->Reset();
    EXPECT_TRUE(reader->Read());
    EXPECT_EQ(reader->CurrentRecordIndex(), 4);
    EXPECT_EQ((*reader)["id"], "1");

    // Zero means that there is no header, so the first record is data and sets the field count.
    auto const without = Dialect([](auto& settings) { settings.HeaderRecordIndex = 0; });
    EXPECT_THAT(ReadAll("1,2\n3,4", without), ElementsAre(Record{"1", "2"}, Record{"3", "4"}));
    EXPECT_EQ(CsvReader::Create("1,2", without)->FieldCount(), 2);
    // Without a header a damaged first record gives an empty result instead of an exception.
    EXPECT_FALSE(CsvReader::Create("1,\"2", without));

    // The usual comparison would take a and A for duplicates and refuse the header. Without a
    // comparer they are two names.
    auto const exact = Dialect([](auto& settings) { settings.HeaderComparer = nullptr; });
    EXPECT_FALSE(CsvReader::Create("a,A", exact)->ContainsHeader("B"));
}

TEST(CsvReader, RefusesTextsWithoutAProperHeader)
{
    // An unclosed quote leaves no complete header record, so it is reported as too little data. A
    // blank first line is a header with one empty field. Names that differ only in case are
    // duplicates, accented letters included.
    struct {
        const char *csv, *message;
    } const cases[] = {
        {"", "파싱할 문자열이 없습니다."},
        {"a,\"b", "헤더로 사용할 레코드 인덱스보다 데이터가 적습니다."},
        {"a,,b", "헤더는 빈 필드를 가질 수 없습니다."},
        {"\na,b", "헤더는 빈 필드를 가질 수 없습니다."},
        {"é,a,É", "헤더에 중복된 이름이 있습니다."},
    };
    for (auto [csv, message] : cases)
        try {
            CsvReader::Create(csv, CsvReaderSettings{','});
            ADD_FAILURE() << csv;
        } catch (const ArgumentError& error) {
            EXPECT_STREQ(error.what(), message);
            EXPECT_EQ(error.Name(), "csv");
        }
}

TEST(CsvReader, RefusesLineEndsInItsDialect)
{
    // Line ends separate records, so they cannot also serve as delimiter, quote or escape.
    EXPECT_THROW(CsvReaderSettings{'\n'}, ArgumentError);
    CsvReaderSettings settings{';'};
    EXPECT_THROW(settings.SetQuote('\r'), ArgumentError);
    EXPECT_THROW(settings.SetEscape('\n'), ArgumentError);
}
