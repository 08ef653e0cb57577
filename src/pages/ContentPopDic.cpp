/*
 * Builds the table once from `tabTable` and from then on changes its rows in place. Lookups by
 * type go through `getTypeArr`, which first renews the list of a row that follows the player's
 * state; registering and removing a tab start from there too. Lookups by key take the rows as they
 * stand.
 */
#include "pages/ContentPopDic.h"

#include "engine/base/singleton.h"
#include "pages/ContentType.h"
#include "pages/tabTable.h"

namespace {

Ref<TabEntry> newEntry(int key, std::string name) {
    return Ref<TabEntry>(new TabEntry{.key = key, .name = std::move(name)});
}

std::map<int, ContentRow> buildRows() {
    std::map<int, ContentRow> built;
    for (const tabTable::Row& given : tabTable::rows()) {
        ContentRow& row = built[given.type];
        // `front()` is evaluated even when a default is given, so each given row needs at least
        // one tab.
        row.defaultKey = given.defaultKey.value_or(given.tabs.front().key);
        for (const tabTable::Tab& tab : given.tabs)
            row.tabs.push_back(newEntry(tab.key, tab.name()));
    }
    return built;
}

std::map<int, ContentRow>& rows() {
    static auto& table = forever(new std::map<int, ContentRow>(buildRows()));
    return table;
}

// By tab key. A tab of a list that is rebuilt is the same entry each time, so it keeps its mark and its count.
std::map<int, Ref<TabEntry>>& key2infoDic() {
    static auto& entries = forever(new std::map<int, Ref<TabEntry>>);
    return entries;
}

Ref<TabEntry> getKeyObject(const tabTable::Tab& tab) {
    Ref<TabEntry>& entry = key2infoDic()[tab.key];
    if (!entry)
        entry = newEntry(tab.key, {});
    // Set at each rebuild, so the name can change while the entry stays the same.
    entry->name = tab.name();
    return entry;
}

// No list from `presentTabs` leaves the row as it is, whereas an empty list empties it. The
// default is then 0 if it follows the tabs.
void setTypeArrDynamic(int type, ContentRow& row) {
    const auto present = tabTable::presentTabs(type);
    if (!present)
        return;
    row.tabs.clear();
    for (const tabTable::Tab& tab : *present)
        row.tabs.push_back(getKeyObject(tab));
    if (tabTable::defaultFollowsTabs(type))
        row.defaultKey = present->empty() ? 0 : present->front().key;
}

} // namespace

std::optional<int> ContentRow::indexOf(int key) const {
    for (int index = 0; index < std::ssize(tabs); ++index)
        if (tabs[index]->key == key)
            return index;
    return std::nullopt;
}

const std::map<int, ContentRow>& ContentPopDic::KEY_MAP_DIC() {
    return rows();
}

// The result is the table's own row: a later lookup of the type may replace its list, so callers
// that keep the tabs copy them.
ContentRow* ContentPopDic::getTypeArr(int type, int key) {
    const auto found = rows().find(type);
    if (found == rows().end())
        return nullptr;
    ContentRow& row = found->second;
    setTypeArrDynamic(type, row);
    if (key != noKey)
        for (const Ref<TabEntry>& tab : row.tabs)
            tab->isSelected = tab->key == key;
    return &row;
}

bool ContentPopDic::isContentKey(int key, int type) {
    const ContentRow* row = getTypeArr(type);
    return row && row->indexOf(key);
}

// The map is sorted by type, so the first hit is the lowest. The test type must have a row, or
// `at` throws.
int ContentPopDic::getTypeByKey(int key) {
    for (const auto& [type, row] : rows())
        if (type != ContentType::TYPE_TEST && row.indexOf(key))
            return type;
    return rows().at(ContentType::TYPE_TEST).indexOf(key) ? ContentType::TYPE_TEST : 0;
}

void ContentPopDic::registerTabToType(int key, std::string_view tabName, int type, int index) {
    ContentRow* row = getTypeArr(type);
    // A key that the type already lists keeps its place and its name.
    if (!row || row->indexOf(key))
        return;
    // With three tabs, index 1 makes the new tab the second one, while 3 or -1 appends it.
    const bool within = index >= 0 && index < std::ssize(row->tabs);
    row->tabs.insert(within ? row->tabs.begin() + index : row->tabs.end(), newEntry(key, std::string(tabName)));
}

void ContentPopDic::unRegisterTabKey(int key, int type) {
    if (ContentRow* row = getTypeArr(type))
        if (const auto index = row->indexOf(key))
            row->tabs.erase(row->tabs.begin() + *index);
}
