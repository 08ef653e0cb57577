// How `ItemManager` words the attributes of items.
#include "items/bag/ItemManager.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"

#include <algorithm>

namespace {

constexpr std::uint32_t lockedColor = 0xAAAAAA;
// The first wordings run from 418 to 441 in the table below, so "att" has its second at 418 + 24 =
// 442.
constexpr int secondWording = 24; // how far its texts lie behind the first's
// The text that follows the level number in a locked line.
constexpr int levelMark = 691;

// A type is the entry's position plus one, so entries mustn't be reordered or removed, and new
// ones belong at the end. `sign` stands before the value in a normal line, `topPrefix` before the
// highest value. `fixedName` is read only when `nameText` is 0.
struct Attribute {
    std::string_view keyWord;
    int nameText; // 0 for a fixed name
    const char* sign;
    const char* unit;
    const char* topPrefix;
    const char* fixedName = "";
};

// By type, from 1.
constexpr Attribute attributes[] = {
    {"hp", 0, "+", "", "+", "HP"},
    {"mp", 0, "+", "", "+", "MP"},
    {"att", 418, "+", "", "+"},
    {"def", 419, "+", "", "+"},
    {"mingzhong", 420, "+", "%", "+"},
    {"shanbi", 421, "+", "%", "+"},
    {"baoji_rate", 422, "+", "%", "+"},
    {"kangbao", 423, "+", "%", "+"},
    {"att_speed", 424, "+", "%", "+"},
    {"att_rate", 425, "+", "%", "+"},
    {"def_rate", 426, "+", "%", "+"},
    {"hp_rate", 0, "+", "%", "HP+", "HP"},
    {"mp_rate", 0, "+", "%", "MP+", "MP"},
    {"gold_rate", 427, "+", "%", "+"},
    {"cd_reduce", 428, "-", "%", "-"},
    {"cd_remove", 429, "+", "%", "+"},
    {"damage_back", 430, "+", "%", "+"},
    {"heal_rate", 431, "+", "%", "+"},
    {"leech", 432, "+", "%", "+"},
    {"kangyun", 433, "+", "%", "+"},
    {"kangkongju", 434, "+", "%", "+"},
    {"hp_1", 435, "", "", ""},
    {"hp_2", 436, "", "", ""},
    {"hp_3", 437, "", "", ""},
    {"mp_1", 438, "", "", ""},
    {"mp_2", 439, "", "", ""},
    {"mp_3", 440, "", "", ""},
    {"baoji_times", 441, "+", "%", ""},
};

// Types outside 1 to 28 give null, which the callers turn into empty text.
const Attribute* attributeOf(int type) {
    return type >= 1 && type <= std::ssize(attributes) ? &attributes[type - 1] : nullptr;
}

// Puts name, sign, value and unit together: type 15 with value 5 gives text 428 followed by "-5%".
// The sign is only text, and the value is printed as it comes. `wording` is added to the text id,
// so fixed names such as "HP" are the same in both wordings.
std::string lineText(int type, int value, int wording = 0) {
    const Attribute* kind = attributeOf(type);
    if (!kind)
        return {};
    const std::string name =
        kind->nameText ? LanguageConfig::Get(kind->nameText + wording) : LanguageConfig::phrase(kind->fixedName);
    return name + kind->sign + std::to_string(value) + kind->unit;
}

// Sorts the attributes of lock rows into reached and unreached ones, keeping the order of the
// rows.
struct TreasureLines {
    std::vector<ColorLine> unlocked, locked;

    // A level counts as reached when `strong` equals it: a row of level 10 is locked at 9 and
    // unlocked at 10. Both attributes of a row go to the same list.
    void add(const TreasureLockCfg& row, int strong) {
        for (const auto& [keyWord, value] : {std::pair(row.type1, row.value1), std::pair(row.type2, row.value2)}) {
            // An empty key word or "0" marks an unused attribute of the row.
            if (keyWord.empty() || keyWord == "0")
                continue;
            const int type = ItemManager::des_to_type(keyWord);
            const std::string text = lineText(type, value);
            if (strong >= row.level) {
                unlocked.push_back({text, Color::StarColor(ItemManager::getInstance().get_attri_quality(type))});
            } else {
                const std::string level = LanguageConfig::phrase("{0}{1}", row.level, LanguageConfig::Get(levelMark));
                locked.push_back({LanguageConfig::phrase("{0}({1})", text, level), lockedColor});
            }
        }
    }

    // Takes the last line added, so the rows must come by ascending level. Of a row with two
    // attributes this is the second. The result has one line or none.
    std::vector<ColorLine> newestUnlocked() const { return unlocked.empty() ? unlocked : std::vector{unlocked.back()}; }
};

TreasureLines treasureLines(int strong, std::span<const TreasureLockCfg> rows) {
    TreasureLines lines;
    for (const TreasureLockCfg& row : rows)
        lines.add(row, strong);
    return lines;
}

} // namespace

// The tables may also write "baoji" for "baoji_rate"; both give type 7. The search returns a
// position from 0, hence the 1 added.
int ItemManager::des_to_type(std::string_view keyWord) {
    const auto found = std::ranges::find(attributes, keyWord == "baoji" ? "baoji_rate" : keyWord, &Attribute::keyWord);
    return found == std::end(attributes) ? 0 : static_cast<int>(found - attributes) + 1;
}

std::string ItemManager::get_attri_name(const SCMDItemAttri& line) {
    return lineText(line.type.value, line.value.value);
}

std::string ItemManager::get_attri_format(const Lines& lines) {
    std::string text;
    // Comparing addresses finds the first line, which gets no gap before it.
    for (const SCMDItemAttri& line : lines)
        text += (&line == lines.data() ? "" : "  ") + get_attri_name(line);
    return text;
}

// The last line ends with a line break too.
std::string ItemManager::get_attri_format_2(const Lines& lines) {
    std::string text;
    for (const SCMDItemAttri& line : lines)
        text += lineText(line.type.value, line.value.value, secondWording) + "\n";
    return text;
}

std::string ItemManager::get_attri_format_3(std::string_view keyWord, int value) {
    return lineText(des_to_type(keyWord), value);
}

// Type 12 with a top of 30 gives the prefix "HP+" and then "30%", so no name is looked up.
std::string ItemManager::get_attri_top_format(int type, int top) {
    const Attribute* kind = attributeOf(type);
    return kind ? LanguageConfig::phrase(kind->topPrefix) + std::to_string(top) + kind->unit : "";
}

std::vector<ColorLine> ItemManager::get_color_attri_format(const Lines& lines) {
    std::vector<ColorLine> colored;
    for (const SCMDItemAttri& line : lines) {
        // A grade that came with the line takes precedence; the table's grade for the type is used
        // only when there is none above 0.
        const int quality = line.w_quality.value > 0 ? line.w_quality.value : get_attri_quality(line.type.value);
        colored.push_back({get_attri_name(line), Color::StarColor(quality)});
    }
    return colored;
}

std::vector<ColorLine> ItemManager::get_color_attri_format_with_top(const Lines& lines) {
    std::vector<ColorLine> colored;
    for (const SCMDItemAttri& line : lines) {
        const std::string top = get_attri_top_format(line.type.value, line.x_max.value);
        // Here the line's own grade is used as it is, without asking the table.
        colored.push_back({LanguageConfig::phrase("{0} (最高{1})", get_attri_name(line), top),
                           Color::StarColor(line.w_quality.value)});
    }
    return colored;
}

// With one attribute each at levels 5, 10, 15 and 20, a `strong` of 12 shows the line of 10 in its
// grade's colour, then those of 15 and 20 in grey. The line of 5 is left out.
std::vector<ColorLine> ItemManager::get_treasure_color_attri_format(int strong,
                                                                    const std::vector<TreasureLockCfg>& locks) {
    const TreasureLines all = treasureLines(strong, locks);
    std::vector<ColorLine> shown = all.newestUnlocked();
    shown.insert(shown.end(), all.locked.begin(), all.locked.end());
    return shown;
}

std::vector<ColorLine> ItemManager::get_treasure_color_attri_format_one(int strong,
                                                                        const std::vector<TreasureLockCfg>& locks) {
    // The span below covers one row, so there must be one.
    if (locks.empty())
        return {};
    // Only the first row decides. While it is locked, its first attribute is shown; after that,
    // the newest unlocked one of all rows. With levels 5 and 10, a `strong` of 3 shows the line of
    // 5, and 12 that of 10.
    const TreasureLines first = treasureLines(strong, {locks.data(), 1});
    return first.locked.empty() ? treasureLines(strong, locks).newestUnlocked() : std::vector{first.locked.front()};
}
