#include "treasures/runes/RuneManager.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "treasures/runes/runeRules.h"

#include <algorithm>

namespace {

constexpr std::uint32_t unfinishedColor = 0xAAAAAA;

bool reaches(const SCMDItemRune& slot, int level) {
    const ItemCfg* rune = runeRules::runeIn(slot);
    return rune && rune->level >= level;
}

} // namespace

RuneManager::RuneManager() : words([] { return XMLParser::parseItem2DicArr(&RuneCfg::id, "rune.xml"); }) {
    *words; // it is read with the model
}

const RuneCfg* RuneManager::getRune(int id) const {
    const auto* rows = findIn(*words, id);
    return rows ? &rows->front() : nullptr;
}

std::vector<TextSegment> RuneManager::getRuneDes(int id) const {
    std::vector<TextSegment> lines;
    if (const auto* rows = findIn(*words, id))
        for (const RuneCfg& row : *rows)
            lines.push_back({row.des, Color::StarColor(row.quality)});
    return lines;
}

std::vector<TextSegment> RuneManager::getItemDes(const ItemBase& item, int Lv) {
    struct Progress {
        int own = 0, total = 0;
    };
    std::map<int, Progress> byColour;
    for (const SCMDItemRune& slot : item.runes) {
        Progress& progress = byColour[slot.a_quality.value];
        ++progress.total;
        progress.own += reaches(slot, Lv);
    }

    std::vector<TextSegment> lines;
    for (const auto& [colour, progress] : byColour) {
        lines.push_back({LanguageConfig::phrase("{0}个{1}色{2}级符文({3}/{0})", progress.total,
                                                Color::RuneColorDes(colour), Lv, progress.own),
                         progress.own == progress.total ? Color::RuneColor(colour) : unfinishedColor});
    }
    return lines;
}

bool RuneManager::isActive(const ItemBase& item, int Lv) {
    return std::ranges::all_of(item.runes, [Lv](const SCMDItemRune& slot) { return reaches(slot, Lv); });
}
