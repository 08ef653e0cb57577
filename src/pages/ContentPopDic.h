// The navigation table: the tabs of every content type, its default tab and its title picture. It is built at its
// first use and lasts for the run. Rows and entries are live: the tab bar holds the very entries and writes into them.
#pragma once

#include "engine/base/Owner.h"
#include "ui/mvc/ForRole.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

struct TabEntry {
    int key = 0; // the `PopKey` of the page that it opens
    std::string name;
    bool isSelected = false;
    ForRole<int> msgNum{}; // its badge
};

struct ContentRow {
    std::vector<Ref<TabEntry>> tabs; // left to right
    int defaultKey = 0;
    int titleImage = 1;

    std::optional<int> indexOf(int key) const;
};

class ContentPopDic {
public:
    static constexpr int noKey = -1;

    static const std::map<int, ContentRow>& KEY_MAP_DIC(); // by content type, as last built

    // Null for a type without a row. With a key, that tab is marked as selected and no other.
    // Every lookup by type rebuilds the lists that follow the arena, activities and invitations: 3, 6, 37, 47, 55.
    static ContentRow* getTypeArr(int type, int key = noKey);
    static bool isContentKey(int key, int type);

    // The lowest type that lists the key, the test type last; 0 when none does. It rebuilds nothing.
    static int getTypeByKey(int key);

    // Before `index`; -1 or one past the end appends. In a list that is rebuilt the tab lasts until the next lookup.
    static void registerTabToType(int key, std::string_view tabName, int type, int index = -1);
    static void unRegisterTabKey(int key, int type);
};
