// Reads a binary table through the file loader, so that override folders and updated copies apply.
// The caller keeps the table; a file that is missing or damaged throws.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "engine/base/Handler.h"

class ConfigProcessor {
public:
    // `path` is the folder and the file: "Assets/Config/BIN/LoadJIT/item_main.cfg".
    template <class Row>
    static ConfigDictionary<Row> InitConfig(std::string_view path, bool convertAll = false) {
        ConfigDictionary<Row> table;
        read(path, {nullptr, [&](const SharedBytes& file) { table = ConfigDictionary<Row>(file, path); }});
        if (convertAll)
            table.Conver2ClassVo();
        return table;
    }

private:
    static void read(std::string_view path, const Handler<const SharedBytes&>& open);
};
