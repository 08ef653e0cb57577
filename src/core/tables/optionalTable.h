// An XML table that not every asset archive holds. One that can't be read has no rows, and the log says why.
#pragma once

#include "core/log/SLOG.h"
#include "core/tables/XMLParser.h"

template <class Row>
std::vector<Row> readOptionalTable(XMLParser::Source source, XMLParser::ListOptions options = {}) {
    try {
        return XMLParser::parseItemToArray<Row>(source, options);
    } catch (const std::exception& error) {
        SLOG::WARN("Going on without " + std::string(source.fileName) + ": " + error.what());
        return {};
    }
}
