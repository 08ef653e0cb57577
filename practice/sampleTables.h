// The sample pack's tables, read from their sources, so that the rules and the client agree on prices and values.
// The caller keeps the rows. A file that is missing or no XML throws.
#pragma once

#include "core/tables/XMLParser.h"

namespace sampleTables {

void withRoot(std::string_view path, const Handler<const pugi::xml_node&>& read);

// By the path below sample/tables/.
template <class Row>
std::vector<Row> rows(std::string_view path) {
    std::vector<Row> all;
    withRoot(path, {nullptr, [&](const pugi::xml_node& root) { XMLParser::parseItemToArray(root, all); }});
    return all;
}

} // namespace sampleTables
