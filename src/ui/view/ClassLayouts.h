// The layouts from which list cells and window frames are built again and again, by the name that each gives itself.
// One for the run; views reach it through `ModuleBaseView`.
#pragma once

#include "engine/base/Handler.h"

#include <map>
#include <set>
#include <string>
#include <vector>

class Layout;
struct LoadedFile;

class ClassLayouts : public Owner {
public:
    static ClassLayouts& getInstance();

    // `loaded` runs when no layout is on its way any more, or `failed` if one of its own has not come.
    void load(const std::vector<std::string>& paths, const Handler<>& loaded, const Handler<>& failed = {});

    void add(std::string_view name, Ref<const Layout> layout); // the first of a name stays
    Ref<const Layout> find(std::string_view name) const;       // null when unknown

private:
    struct Waiter {
        Handler<> loaded, failed;
        std::set<std::string> missing{};
    };

    ClassLayouts() = default;

    void read(const std::string& path, const LoadedFile& file);
    void loadAtlas(std::string_view name); // the holders built from the layout keep it
    void countDown();

    std::map<std::string, Ref<const Layout>, std::less<>> layouts;
    std::vector<Waiter> waiters;
    std::size_t pending = 0;
};
