#pragma once
#include <functional>
#include <optional>
#include <string>

namespace Brenvik::Dalmora::Table {

// Gives the text of a table file by the table's name, or nothing when there is none.
using TableText = std::function<std::optional<std::string>(const std::string& name)>;

// What the table manager sees of a table, whatever its rows are.
class ITable {
public:
    virtual ~ITable() = default;
    virtual bool Load(const TableText& textOf) = 0;
    virtual void Unload() = 0;
    virtual std::string Name() const = 0;
    virtual bool IsLoaded() const = 0;
};

}
