/*
 * Fills a record by visiting its field list: WireFields hands its fields to operator(), which
 * picks a Fill for each type, and nested records, pointers, lists and maps lead back into Fill.
 * All content comes from one generator, so a seed repeats the same record.
 */
#pragma once
#include "protocol/AcNetData_base.h"
#include <iterator>
#include <random>

// The third side of a field list, beside reader and writer: it fills every field with random content.
class RandomFill {
public:
    explicit RandomFill(unsigned seed) : _random(seed) { }
    void operator()(auto&&... fields) { (Fill(fields), ...); }

private:
    std::uint64_t Below(std::uint64_t limit) { return _random() % limit; }

    void Fill(bool& value) { value = Below(2); }
    // Enums get a value below 12 nine times in ten, other numbers every second time; otherwise all
    // 64 random bits are cut to the type.
    template <WireNumber T>
    void Fill(T& value)
    {
        // Conditions ask for small kinds and states, so those come up often.
        value = static_cast<T>(Below(std::is_enum_v<T> ? 10 : 2) ? Below(12) : _random());
    }
    // Not a template, so it wins over the one for numbers. RESULT_OK stands twice among eight and
    // comes up in a quarter of the draws.
    void Fill(eGameResult& value)
    {
        using enum eGameResult;
        static constexpr eGameResult some[] = {RESULT_OK, RESULT_OK, RESULT_NONE, RESULT_FAIL,
            RESULT_LOGIN_ALREADYLOGIN, RESULT_LOGIN_BANID, RESULT_NOTEXIST, RESULT_PAYTM_OTPVERIFYFAIL};
        value = some[Below(std::size(some))];
    }
    void Fill(float& value) { value = static_cast<float>(Below(1000)) / 8; }
    void Fill(double& value) { value = static_cast<double>(Below(360'000)) / 1000 - 180; }
    void Fill(std::string& text)
    {
        // One text in ten may reach 299 bytes, enough to need a length of two bytes, which starts
        // at 128.
        text.resize(Below(10) ? Below(12) : Below(300));
        for (char& c : text)
            c = static_cast<char>(_random());
    }
    void Fill(DateTime& date) { date = DateTime::FromMilliseconds(Below(9998ull * 365 * DateTime::MillisecondsADay)); }
    void Fill(ShortDate date) { Fill(date.value); }
    void Fill(UnusedText) { }

    template <WireRecord T>
    void Fill(T& record)
    {
        record.WireFields(*this);
    }
    template <class T>
    void Fill(std::shared_ptr<T>& record)
    {
        record = std::make_shared<T>();
        Fill(*record);
    }
    template <class T>
    void Fill(std::vector<T>& list)
    {
        list.resize(Below(4));
        for (T& element : list)
            Fill(element);
    }
    template <class K, class V>
    void Fill(std::map<K, V>& map)
    {
        // A key drawn twice refills its entry, so the map may end up smaller than count.
        for (auto count = Below(4); count > 0; --count) {
            K key{};
            Fill(key);
            Fill(map[key]);
        }
    }

    std::mt19937_64 _random;
};
