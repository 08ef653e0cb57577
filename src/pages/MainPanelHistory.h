// Where the return button leads: the last seven content types, each once, with the tab that it was left on.
// The content area writes it; it lasts for the run, across logins.
#pragma once

#include <optional>

class MainPanelHistory {
public:
    struct Entry {
        int type = 0;
        int key = 0;

        bool operator==(const Entry&) const = default;
    };

    static void addOpenHistory(int type, int panelKey);
    static void deleteOpenHistory(int key); // the oldest entry of that tab

    // Takes out the newest entry of another type, and everything newer.
    static std::optional<Entry> getPreHistory(int currentType);
};
