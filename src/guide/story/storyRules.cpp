/*
 * Finds the picture and grade for a speaker, from the heroes' or the monsters' table by its type,
 * and puts the player's name into parsed text.
 */
#include "guide/story/storyRules.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"
#include "core/assets/heroPictures.h"
#include "core/config/AccountInfo.h"
#include "guide/story/StoryMgr.h"
#include "heroes/roster/YLStartManager.h"

namespace {

constexpr std::string_view nameMarker = "pvq";

// The player's speaker shows the hero of AccountInfo::creat_cfg. Without a row for that one, it
// falls back to its own cfg like the others.
const MercInitCfgVo* heroOf(const StorySrc& speaker) {
    YLStartManager& heroes = YLStartManager::getInstance();
    const MercInitCfgVo* own =
        speaker.id == StorySrc::PLAYER ? heroes.getMercInitCfgVo(AccountInfo::creat_cfg) : nullptr;
    return own ? own : heroes.getMercInitCfgVo(speaker.cfg);
}

} // namespace

std::optional<storyRules::Portrait> storyRules::portraitOf(const StorySrc& speaker) {
    if (speaker.type == StorySrc::HERO) {
        if (const MercInitCfgVo* hero = heroOf(speaker))
            return Portrait{heroPictures::head(hero->resId), hero->star};
    } else if (const MonsterVo* monster = MSSceneManger::getInstance().getMonster(speaker.cfg)) {
        return Portrait{battlePictures::monsterHead(monster->headId), monster->starLev};
    }
    return std::nullopt;
}

ColorMarkup storyRules::withPlayerName(std::string_view markup, std::string_view name) {
    ColorMarkup read = parseColorMarkup(markup);
    // Works on parsed segments, so signs in the name stay plain text. The search goes on behind
    // the inserted name; otherwise a player called "pvq" would keep it looping forever.
    for (TextSegment& segment : read.segments)
        for (std::size_t at = 0; (at = segment.text.find(nameMarker, at)) != std::string::npos; at += name.size())
            segment.text.replace(at, nameMarker.size(), name);
    return read;
}
