#include "house/houseRules.h"

#include <algorithm>
#include <regex>
#include <set>
#include <sstream>

namespace {

// From the ground up: the floors, and on them the features.
constexpr std::string_view rooms[] = {
    "engine", "core",    "net",      "ui",     "boot",   "tips",    "pages",     "vip",    "heroes", "items",
    "login",  "welfare", "recharge", "skills", "growth", "emblems", "treasures", "summon", "battle", "village",
    "pvp",    "races",   "towers",   "guild",  "raids",  "social",  "stages",    "guide",  "home"};
constexpr std::string_view lowestFeature = "heroes";

// Besides the classes on `MGManager`.
const std::regex
    nameOfAModelOrRules("(Mgr|Mrg|Manager|Manger|Model|Proxy|Vo|VO|Cfg|[Rr]ules|Rows|Tables|[Ff]ormulas)$");

// Empty for the files at the top, which know all features.
std::string roomOf(const std::string& path) {
    const std::size_t slash = path.find('/');
    return slash == path.npos ? "" : path.substr(0, slash);
}

std::size_t heightOf(std::string_view room) {
    return std::ranges::find(rooms, room) - std::begin(rooms);
}

bool isOfAFeature(const std::string& path) {
    return heightOf(roomOf(path)) >= heightOf(lowestFeature);
}

std::string withoutEnding(const std::string& path) {
    return path.substr(0, path.rfind('.'));
}

bool isCard(const std::string& path) {
    return path.find("/cards/") != path.npos;
}

template <class Visit>
void forEachLineStartingWith(std::string_view start, const std::string& text, Visit visit) {
    std::istringstream lines(text);
    int number = 1;
    for (std::string line; std::getline(lines, line); ++number)
        if (line.starts_with(start))
            visit(line, number);
}

// Which headers declare a descendant of a class.
class Family {
public:
    explicit Family(const SourceTree& tree) {
        const std::regex heading(R"(^\w+ (\w+)(?: final)? : (.*))"), base(R"(public (\w+))");
        for (const auto& [path, text] : tree) {
            const auto note = [&, &header = path](const std::string& line, int) {
                std::smatch match;
                if (!std::regex_search(line, match, heading))
                    return;
                for (std::sregex_iterator next(match[2].first, match[2].second, base), end; next != end; ++next)
                    children.insert({(*next)[1], {match[1], header}});
            };
            if (path.ends_with(".h"))
                for (const char* keyword : {"class ", "struct "})
                    forEachLineStartingWith(keyword, text, note);
        }
    }

    std::set<std::string> headersBelow(const std::string& ancestor) const {
        std::set<std::string> headers;
        for (auto [child, end] = children.equal_range(ancestor); child != end; ++child) {
            headers.insert(child->second.header);
            headers.merge(headersBelow(child->second.name));
        }
        return headers;
    }

private:
    struct Child {
        std::string name, header;
    };
    std::multimap<std::string, Child> children; // by the base's name
};

class Inspector {
public:
    explicit Inspector(const Family& family)
        : views(family.headersBelow("DisplayObject")), models(family.headersBelow("MGManager")) {}

    // Empty where the include is in order.
    std::string_view complaint(const std::string& file, const std::string& included) const {
        if (heightOf(roomOf(file)) == std::size(rooms) && !roomOf(file).empty())
            return "its room has no place in the order";
        if (heightOf(roomOf(included)) > heightOf(roomOf(file)))
            return "includes go down";
        const bool isView = isOfAFeature(included) && views.contains(included);
        if (isView && !isCard(included) && roomOf(included) != roomOf(file))
            return "screens are private";
        if (isModelOrRules(file) && (isView || isCard(included) || included.starts_with("engine/display/")))
            return "models and rules hold no view";
        return {};
    }

private:
    bool isModelOrRules(const std::string& file) const {
        const std::string stem = withoutEnding(file);
        return isOfAFeature(file) && !isCard(file) &&
               (models.contains(stem + ".h") || std::regex_search(stem, nameOfAModelOrRules));
    }

    std::set<std::string> views, models;
};

} // namespace

std::vector<std::string> brokenHouseRules(const SourceTree& tree) {
    constexpr std::string_view directive = "#include \"";
    const Inspector inspector{Family(tree)};
    std::vector<std::string> broken;
    for (const auto& [path, text] : tree)
        forEachLineStartingWith(directive, text, [&, &file = path](const std::string& line, int number) {
            const std::string included =
                line.substr(directive.size(), line.find('"', directive.size()) - directive.size());
            if (const std::string_view rule = inspector.complaint(file, included); !rule.empty())
                broken.push_back(file + ":" + std::to_string(number) + " includes " + included + ": " +
                                 std::string(rule));
        });
    return broken;
}
