// The sample pack's tables, read from their sources, so that the rules and the client agree on prices and values.
// The caller keeps the rows. A file that is missing or no XML throws.
#pragma once

#include "core/tables/XMLParser.h"
#include "engine/base/singleton.h"

#include <algorithm>

namespace sampleTables {

void withRoot(std::string_view path, const Handler<const pugi::xml_node&>& read);

// By the path below sample/tables/.
template <class Row>
std::vector<Row> rows(std::string_view path) {
    std::vector<Row> all;
    withRoot(path, {nullptr, [&](const pugi::xml_node& root) { XMLParser::parseItemToArray(root, all); }});
    return all;
}

// Read once, and kept for the run.
template <class Row>
const std::vector<Row>& kept(const std::string& path) {
    static auto& tables = forever(new std::map<std::string, std::vector<Row>>);
    if (!tables.contains(path))
        tables[path] = rows<Row>(path);
    return tables[path];
}

// The first kept row with that value in the column, or null.
template <class Row>
const Row* find(const std::string& path, int Row::*column, int value) {
    const std::vector<Row>& table = kept<Row>(path);
    const auto found = std::ranges::find(table, value, column);
    return found == table.end() ? nullptr : &*found;
}

// Of the table that the client reads through `EntryMgr`. Both throw for a number that it lacks.
std::string systemText(int id);
int systemValue(int id);

} // namespace sampleTables
