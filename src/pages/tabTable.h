// Which tabs each content type has, as plain data, and the rules of the five lists that change while the game runs.
// ContentPopDic makes its live rows of it; nobody else reads it.
#pragma once

#include <optional>
#include <string>
#include <vector>

namespace tabTable {

struct Tab {
    Tab(int key, int textId = 0) : key(key), textId(textId) {}
    Tab(int key, std::string_view fixedText) : key(key), fixedText(fixedText) {}

    std::string name() const;

    int key;
    int textId = 0;
    std::string_view fixedText;
};

struct Row {
    int type;
    std::vector<Tab> tabs;              // without names in a list that changes: it is rebuilt before it shows
    std::optional<int> defaultKey = {}; // else the first tab
};

std::vector<Row> rows();

std::optional<std::vector<Tab>> presentTabs(int type); // nothing for a type whose list is fixed
bool defaultFollowsTabs(int type);                     // the first of the present tabs is its default

} // namespace tabTable
