/*
 * Keeps the buffs by unit, not by item, and redraws a unit's whole list after each change, so the
 * icons can follow a unit to another item.
 */
#include "battle/effects/BuffIcons.h"

#include "heroes/skills/SkillMgr.h"

#include <algorithm>

void BuffIcons::add(int ownerId, int buffId, int key) {
    std::vector<Entry>& buffs = byOwner[ownerId];
    if (std::ranges::count(buffs, key, &Entry::key) > 0)
        return;
    // A fifth buff pushes out the oldest: keys 1, 2, 3, 4 and then 5 leave 2, 3, 4, 5.
    if (buffs.size() == Fighter::BUFF_PLACES)
        buffs.erase(buffs.begin());
    buffs.push_back({buffId, key});
    redraw(ownerId);
}

void BuffIcons::remove(int ownerId, int key) {
    // Indexing makes an empty list for a new unit, which redraw needs, as its at() throws without
    // one.
    std::erase_if(byOwner[ownerId], [&](const Entry& buff) { return buff.key == key; });
    redraw(ownerId);
}

void BuffIcons::clear(int ownerId) {
    byOwner[ownerId].clear();
    redraw(ownerId);
}

void BuffIcons::clearAll() {
    byOwner.clear();
    redrawAll();
}

void BuffIcons::redrawAll() {
    for (Fighter& fighter : fighters)
        fighter.showBuffIcons({});
    for (const auto& [ownerId, buffs] : byOwner)
        redraw(ownerId);
}

void BuffIcons::redraw(int ownerId) {
    std::vector<int> resIds;
    for (const Entry& buff : byOwner.at(ownerId))
        if (const SkillBuffInfo* row = SkillMgr::getInstance().getBuffCfg(buff.buffId); row && row->resId > 0)
            resIds.push_back(row->resId);
    if (Fighter* owner = fighters.find(ownerId))
        owner->showBuffIcons(resIds);
}
