// A row of a binary table that is read at the first question: `lazyRow(templates, "yl_cs.cfg", id)`.
// Null for an id that the table lacks. The caller keeps the table.
#pragma once

#include "core/config/ConfigManager.h"
#include "core/tables/ConfigProcessor.h"

#include <optional>

template <class Row>
ConfigDictionary<Row>& lazyTable(std::optional<ConfigDictionary<Row>>& table, const char* fileName) {
    if (!table)
        table = ConfigProcessor::InitConfig<Row>(std::string(ConfigManager::CONFIG_BIN_PATH) + fileName);
    return *table;
}

template <class Row>
Row* lazyRow(std::optional<ConfigDictionary<Row>>& table, const char* fileName, int id) {
    return lazyTable(table, fileName).GetItem(id);
}
