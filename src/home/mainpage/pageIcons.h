// The icons and red dots that surround the home page's grid: what each is there for, and where a tap leads.
// The rows are a fixed table, in which nothing needs a screen.
#pragma once

#include <span>
#include <string_view>

struct PageIcon {
    std::string_view control;
    void (*open)() = nullptr;    // a dot has none
    bool (*isShown)() = nullptr; // always, without one
};

namespace pageIcons {

std::span<const PageIcon> all();

} // namespace pageIcons
