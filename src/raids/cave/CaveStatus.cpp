/*
 * Fills the parts around the maze from the models each time `update` is called; it keeps no game
 * state of its own. Places that have nothing to show are hidden or emptied, so nothing stays from
 * an earlier drawing. Heroes, gear, tools or buffs beyond the last place aren't shown.
 */
#include "raids/cave/CaveStatus.h"

#include "battle/run/StepHandOut.h"
#include "core/color/Color.h"
#include "core/tables/EntryMgr.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "items/economy/amountTexts.h"
#include "raids/cave/CaveMgr.h"
#include "raids/cave/cellRules.h"

namespace {

constexpr int heroPlaces = 5, buffLines = 4;
constexpr int fullAnger = 50, keyItemValue = 187;
constexpr double trailSeconds = 0.5;

// `number` counts from 1, so 1 gives `held[0]`; past the end the answer is null, which the callers
// draw as an empty place. 0 isn't allowed.
const CaveEventCfg* numbered(const CaveMgr::Events& held, int number) {
    return number <= std::ssize(held) ? held[number - 1] : nullptr;
}

void showHeld(BitmapEx& slot, const CaveEventCfg* thing) {
    slot.setVisible(thing != nullptr);
    slot.load(thing ? cellRules::picture(thing->icon) : "");
}

} // namespace

CaveStatus::CaveStatus(BaseView& screen) : screen(screen), anger(screen) {
    for (int number = 1; number <= heroPlaces; ++number)
        heroes.push_back(std::make_unique<UnitItem>(screen, "_player" + std::to_string(number)));
}

void CaveStatus::update() {
    const CaveMgr& cave = CaveMgr::getInstance();
    // The id of the key item is itself looked up, as a system value, before the bag is asked for
    // its number.
    const int keys = ItemManager::getInstance().get_num_by_cfg_id(EntryMgr::getInstance().getSysInt(keyItemValue));
    screen.setText("_N_label_value_cs", std::to_string(cave._level));
    screen.setText("_N_label_value_sm", std::to_string(cave._lives));
    screen.setText("_N_label_value_ys", std::to_string(keys));
    screen.setText("_N_label_value_jb", amountTexts::gold(EconomyManager::getInstance().economy().gold));
    anger.update(cave._anger, fullAnger);
    showHeroes();
    showHeldThings();
}

void CaveStatus::showHeroes() {
    const std::vector<BattleCondition>& team = CaveMgr::getInstance().getCondictionArr();
    for (std::size_t place = 0; place < heroes.size(); ++place) {
        UnitItem& item = *heroes[place];
        item.sprite->setVisible(place < team.size());
        // Hidden places must be left out from here on, since `team[place]` would be out of range.
        if (place >= team.size())
            continue;
        const BattleCondition& hero = team[place];
        item.showFace(heroFace(hero));
        item.showLevel(hero.lev);
        // The trail gets shorter as the multiple grows: at 2 it is 0.25 seconds instead of 0.5.
        item.dropHealth(hero.healthShare(), trailSeconds / StepHandOut::multiple);
        item.sprite->setGrey(!hero.isAlive());
    }
}

void CaveStatus::showHeldThings() {
    const CaveMgr& cave = CaveMgr::getInstance();
    for (int slot = 1; slot <= gearSlots; ++slot)
        showHeld(*screen.bitmap("_N_bitmap_item", screen.q("_equip" + std::to_string(slot))),
                 numbered(cave.getWeapons(), slot));
    for (int slot = 1; slot <= toolSlots; ++slot)
        showHeld(*screen.bitmap("_N_buff" + std::to_string(slot)), numbered(cave.getTools(), slot));
    for (int line = 1; line <= buffLines; ++line) {
        const CaveEventCfg* buff = numbered(cave.getBuffs(), line);
        const auto label = screen.t("_N_label_buff" + std::to_string(line));
        label->setText(buff ? buff->des : "");
        // An empty line goes back to the colour of quality 1.
        label->setColor(Color::StarColor(buff ? buff->quality : 1));
    }
}
