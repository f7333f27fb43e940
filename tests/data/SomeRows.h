#pragma once
#include "data/TableFolder.h"
#include "support/EngineTest.h"

// Loads a table from a text that gives only the columns of interest; the others are there and empty.
template <class T>
T& SomeRows(const std::string& text)
{
    auto const shipped = *TextInFolder(T::Instance().Name());
    std::istringstream header{shipped.substr(0, shipped.find('\n'))}, lines{text};
    std::string line, whole, missing, ends;
    std::getline(lines, line);
    for (std::string name; std::getline(header, name, ',');)
        if (("," + line + ",").find("," + name + ",") == std::string::npos) {
            missing += "," + name;
            ends += ",";
        }
    whole = line + missing;
    while (std::getline(lines, line))
        whole += "\n" + line + ends;
    EXPECT_TRUE(T::Instance().Load([&](auto&) { return whole; })) << whole;
    return T::Instance();
}

template <class Rows>
std::vector<int> Ids(const Rows& rows)
{
    std::vector<int> ids;
    for (auto row : rows)
        ids.push_back(row->Id);
    return ids;
}
