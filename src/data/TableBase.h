#pragma once
#include "data/ITable.h"
#include "data/RecordEnumerator.h"
#include <unordered_map>

namespace Brenvik::Dalmora::Table {

// "GameRoom" for the class GameRoomTable: the name of a table's file.
std::string TableName(std::string_view className);

// Reads a table's file and reports what is wrong with it. A table that fails to load holds no rows.
class TableBase : public ITable {
public:
    bool Load(const TableText& textOf) final;
    void Unload() final;
    std::string Name() const final;
    bool IsLoaded() const final { return _isLoaded; }

protected:
    virtual void FindColumns(RecordEnumerator& records) const = 0;
    virtual void OnLoad(RecordEnumerator& records) = 0;
    virtual void OnUnload() = 0;

    // Where the row of an id stands, -1 if it has none. Ids are added in the order of the rows.
    int PlaceOf(int id) const;
    void AddId(int id);
    void ForgetIds() { _dict.clear(); }

private:
    void Clear();
    std::string Path() const;
    bool Fail(const std::string& message) const;

    std::unordered_map<int, int> _dict;
    bool _isLoaded = false;
};

}
