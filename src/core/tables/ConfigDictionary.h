// A binary table in memory, kept by the model that read it through `ConfigProcessor`. A row becomes a record when it
// is first asked for, and is the same record from then on. `Row` is a described record whose fields are the columns.
#pragma once

#include "core/tables/ConfigTable.h"

template <DescribedRecord Row>
class ConfigDictionary : public ConfigTable {
public:
    ConfigDictionary() = default;

    // Throws when the bytes hold no sound table; `name` says in the message which file it was.
    ConfigDictionary(SharedBytes file, std::string_view name) : ConfigTable(valueType<Row>, std::move(file), name) {}

    // Null for an id that the table lacks; the first row of an id that owns several.
    Row* GetItem(int id) const {
        const auto found = records(id);
        return found.empty() ? nullptr : static_cast<Row*>(found.front().get());
    }

    // All rows of the id, in the order of the file.
    std::vector<Row*> GetItems(int id) const {
        std::vector<Row*> rows;
        for (const auto& record : records(id))
            rows.push_back(static_cast<Row*>(record.get()));
        return rows;
    }
};
