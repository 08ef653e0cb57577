/*
 * Holds the table of code modules, built at the first call of `rows`, and searches it from the top
 * for a row whose event or file equals the key. The rows aren't changed afterwards, so pointers
 * from `find` stay valid.
 */
#include "ui/modules/UIEvent2ModuleMap.h"

#include "core/display/PopKey.h"
#include "core/notify/notifications.h"
#include "engine/base/singleton.h"
#include "engine/modules/Modules.h"

#include <vector>

std::span<const UIEvent2ModuleMap::Row> UIEvent2ModuleMap::rows() {
    static const auto& table = forever(new std::vector<Row>{
        {MGUIEvent::EVENT_SHOW_UI_MAINVIEW, std::string("MainViewShell") + Modules::extension, PopKey::MAINVIEW},
    });
    return table;
}

const UIEvent2ModuleMap::Row* UIEvent2ModuleMap::find(std::string_view key) {
    for (const Row& row : rows())
        if (row.event == key || row.file == key)
            return &row;
    return nullptr;
}

int UIEvent2ModuleMap::getModuleId(std::string_view key) {
    const Row* row = find(key);
    return row ? row->moduleId : 0;
}
