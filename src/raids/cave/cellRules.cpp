/*
 * Turns a cell's record and the model's state into a `Look` to draw and a `Tap` to carry out,
 * without changing either. Both depend on whether the cell is open and, if it is, on its first
 * event; the hint on a closed cell goes through its events in order instead.
 */
#include "raids/cave/cellRules.h"

#include "core/assets/heroPictures.h"
#include "raids/bossFaceRules.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/CaveMgr.h"

namespace cellRules {

namespace {

using namespace CaveInstance;

constexpr int usualRock = 3, otherRock = 4;
constexpr int boxHint = 9, keyHint = 16, monsterHint = 20;

bool canBeHeld(const CaveEventCfg& event) {
    return event.type == TYPE_WEAPON || event.type == TYPE_TOOL;
}

// The key's wins; between a box and a monster the earlier one does.
int hintFor(const SCMD5201Info& cell) {
    const CaveMgr& cave = CaveMgr::getInstance();
    int hint = 0;
    for (const SCMD5201Event& thing : cell.c_events) {
        const CaveEventCfg* event = cave.getEventCfg(thing.a_id.value);
        // An event without a row counts as type 0, which matches no hint.
        const int type = event ? event->type : 0;
        if (type == TYPE_KEY && cave._showKey)
            return keyHint;
        // With both revealed, a box before a monster gives 9. A key after them still gives 16 if
        // keys are revealed, so the loop must go on.
        if (hint == 0 && type == TYPE_BOX && cave._showBox)
            hint = boxHint;
        if (hint == 0 && type == TYPE_MONSTER && cave._showMonster)
            hint = monsterHint;
    }
    return hint;
}

std::string headOf(const SCMD5201Event& monster) {
    return monster.b_arg1 > 0 ? heroPictures::headOfAnother(monster.c_arg2.value)
                              : BossFace::ofMonster(monster.c_arg2.value).head;
}

} // namespace

std::string picture(int number) {
    return number == 0 ? "" : "Assets/GoodsIcon/cave/" + std::to_string(number) + ".png";
}

Look lookOf(const SCMD5201Info& cell, int variant) {
    const CaveMgr& cave = CaveMgr::getInstance();
    // Of its contents a closed cell shows no more than the hint. Variant 1 gives rock 4, variants
    // 2 and 3 give rock 3.
    if (!cell.isOpen())
        return {.plain = picture(variant == 1 ? otherRock : usualRock),
                .hint = hintFor(cell),
                .isGuarded = cave.is_mon_around(cell.a_id.value),
                .isVeiled = !cave.is_near_open(cell.a_id.value),
                .effect = Effect::opening};

    const CaveEventCfg* event = cave.firstEventOf(cell);
    // Without a known first event just the floor is left, and no effect is due.
    if (!event)
        return {};
    const SCMD5201Event& thing = cell.c_events.front();
    if (event->type == TYPE_MONSTER || canBeHeld(*event))
        return {.framed = canBeHeld(*event) ? picture(event->icon) : headOf(thing),
                .hasFrame = true,
                .barPercent = thing.d_arg3.value};
    return {.plain = picture(event->icon),
            .effect = event->type == TYPE_DOOR  ? Effect::door
                      : event->type == TYPE_BOX ? Effect::box
                                                : Effect::none};
}

// A closed cell has no event here, so a tap on it is `act`, whatever it holds. Monsters and things
// to hold come before `need_key`, which therefore doesn't matter for them.
Tap tapOn(const SCMD5201Info& cell) {
    const CaveEventCfg* event = cell.isOpen() ? CaveMgr::getInstance().firstEventOf(cell) : nullptr;
    if (event && event->type == TYPE_MONSTER)
        return Tap::fight;
    if (event && canBeHeld(*event))
        return Tap::showItem;
    return event && event->need_key == 1 ? Tap::askForKey : Tap::act;
}

} // namespace cellRules
