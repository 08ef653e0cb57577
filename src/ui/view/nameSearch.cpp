/*
 * Walks a display tree depth first and collects the named objects that pass a test. The test is
 * chosen once, before the walk.
 */
#include "ui/view/nameSearch.h"

#include <regex>

namespace {

template <class Test>
void collect(const Sprite& within, const Test& matches, std::vector<Ref<DisplayObject>>& found) {
    for (const Ref<DisplayObject>& child : within.children()) {
        if (!child->name.empty() && matches(child->name))
            found.push_back(child);
        // A container is searched whether or not its own name matches.
        if (const auto* container = dynamic_cast<const Sprite*>(child.get()))
            collect(*container, matches, found);
    }
}

bool isPlainName(std::string_view pattern) {
    // Without these characters an expression matches only itself, so a substring search finds the
    // same names.
    return pattern.find_first_of(R"(\^$.|?*+()[]{})") == pattern.npos;
}

} // namespace

std::vector<Ref<DisplayObject>> findNamedLike(const Sprite& within, std::string_view pattern) {
    std::vector<Ref<DisplayObject>> found;
    if (isPlainName(pattern)) {
        const auto holdsIt = [&](const std::string& name) { return name.find(pattern) != name.npos; };
        collect(within, holdsIt, found);
    } else {
        // An invalid expression throws std::regex_error here.
        const std::regex expression(pattern.begin(), pattern.end());
        const auto matchesIt = [&](const std::string& name) { return std::regex_search(name, expression); };
        collect(within, matchesIt, found);
    }
    return found;
}
