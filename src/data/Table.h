#pragma once
#include "data/TableBase.h"
#include "foundation/Singleton.h"
#include <algorithm>

namespace Brenvik::Dalmora::Table {

// A data table: its rows by id and in file order. Lookups return the first row that fits, lists keep the file order.
template <class Concrete, class Row>
class Table : public TableBase, public Orvo::Singleton<Concrete> {
public:
    using Rows = std::vector<const Row*>;

    const Row* GetData(int id) const
    {
        auto const place = PlaceOf(id);
        return place < 0 ? nullptr : &_rows[place];
    }
    int Count() const { return static_cast<int>(_rows.size()); }

protected:
    // What a table works out from its rows, once they are read.
    virtual void Derive() { }

    template <class Value>
    const Row* First(Value Row::*field, const std::type_identity_t<Value>& value) const
    {
        auto const found = std::ranges::find(_rows, value, field);
        return found == _rows.end() ? nullptr : &*found;
    }

    const Row* First(auto fits) const
    {
        auto const found = std::ranges::find_if(_rows, fits);
        return found == _rows.end() ? nullptr : &*found;
    }
    template <class Value>
    Value Highest(Value Row::*field) const // 0 without a row
    {
        return _rows.empty() ? Value{} : std::ranges::max(_rows, {}, field).*field;
    }

    Rows All() const
    {
        return Where([](const Row&) { return true; });
    }
    template <class Value>
    Rows Where(Value Row::*field, const std::type_identity_t<Value>& value) const
    {
        return Where([&](const Row& row) { return row.*field == value; });
    }
    Rows Where(auto fits) const
    {
        Rows rows;
        for (auto& row : _rows)
            if (fits(row))
                rows.push_back(&row);
        return rows;
    }

    static Rows Ordered(Rows rows, auto field)
    {
        std::ranges::stable_sort(rows, {}, field);
        return rows;
    }

    // For tables whose every list follows a column, not the file.
    void KeepOrdered(auto field)
    {
        std::ranges::stable_sort(_rows, {}, field);
        ForgetIds();
        for (auto& row : _rows)
            AddId(row.Id);
    }

    const std::vector<Row>& FileOrder() const { return _rows; }

private:
    void FindColumns(RecordEnumerator& records) const final { Row{}.Columns(records); }

    void OnLoad(RecordEnumerator& records) final
    {
        while (records.MoveNext()) {
            auto& row = _rows.emplace_back();
            row.Columns(records);
            AddId(row.Id);
        }
        Derive();
    }

    void OnUnload() final
    {
        if (IsLoaded())
            _replaced.push_back(std::move(_rows));
        _rows.clear();
    }

    std::vector<Row> _rows;
    std::vector<std::vector<Row>> _replaced; // what outlives the reloads may still hold a row, as buttons do
};

}
