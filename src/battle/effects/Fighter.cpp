/*
 * Adds to one item what a battle shows on it. The attack mark and the clips are children of the
 * item and move with it, while the names lie in a layer shared with other fighters and are placed
 * from the motion's base. A fighter belongs to its item for good, whichever unit stands there.
 */
#include "battle/effects/Fighter.h"

#include "battle/run/battlePictures.h"
#include "battle/screen/playOnce.h"

namespace {

constexpr double fightFrameRate = 10;
constexpr int aboveRingAndHead = 2;
constexpr double firstNameX = 100, nameX = 75, nameSize = 24;

} // namespace

// The height for nameAnchor is read before the body adds the mark and the clips, so these cannot
// change it.
Fighter::Fighter(const BaseView& screen, const UnitItem& item, int sign, bool isFirstOfRow, Sprite& nameLayer)
    : item(item), sign(sign),
      motion(item.sprite, item.effectRect), nameAnchor{isFirstOfRow ? firstNameX : nameX, item.sprite->height()} {
    underAttack->name = "hitFilter";
    underAttack->setVisible(false);
    underAttack->setAutoSize(true);
    underAttack->setPosition(item.effectRect.x, item.effectRect.y);
    item.sprite->addChildAt(underAttack, aboveRingAndHead);
    underAttack->load("Assets/Effects/Battle/under_attack.png");
    item.sprite->addChild(clips);
    nameLayer.addChild(names);
    for (std::size_t i = 1; i <= BUFF_PLACES; ++i)
        buffIcons.push_back(screen.bitmap("_N_bitmapex_buff" + std::to_string(i), item.sprite));
}

Point Fighter::headTop() const {
    // The base is the item's resting place, so the point holds still while the item lunges or
    // shakes.
    return {motion.base().x + item.effectRect.x + item.effectRect.width / 2, motion.base().y};
}

Point Fighter::bulletPoint() const {
    // Heroes shoot from the upper edge of the head, monsters from the lower one.
    return {headTop().x, headTop().y + (sign == MONSTER_ROW ? item.effectRect.height : 0)};
}

Ref<Sprite> Fighter::playClip(int clipId) {
    return playOnce(*clips, "Assets/Effects/Battle/fight/" + std::to_string(clipId) + ".atf",
                    {item.effectRect.x, item.effectRect.y}, fightFrameRate);
}

void Fighter::playCastClip(int clipId, bool upsideDown) {
    const Ref<Sprite> clip = playClip(clipId);
    if (upsideDown) {
        clip->setScaleY(-1);
        // The flip turns the clip about its origin, so it would lie above the head. For a head
        // from y 20 to 100, a clip 80 high now starts at 100 and reaches up to 20.
        clip->setY(item.effectRect.bottom());
    }
}

// A clip disposes of itself at its end, before a second listener could hear of that.
void Fighter::playHitClip(int clipId) {
    playClip(clipId)->addEventListener(DisplayEvent::removed, {this, [this] { markUnderAttack(false); }});
}

void Fighter::markUnderAttack(bool marked) {
    underAttack->setVisible(marked);
}

void Fighter::showName(const std::string& text, int flag, bool isFriend) {
    if (flag != 1 && flag != 2)
        return;
    // Friends' names start at the item's top, the enemy's at its foot: a base y of 100 and a
    // height of 150 give 250.
    names->setCenterAttach(motion.base().x + nameAnchor.x, motion.base().y + (isFriend ? 0 : nameAnchor.y));
    names->parent()->addChild(names); // the newest lies on top of its neighbours'
    names->addBgText({.background = flag == 1 ? "Assets/GoodsIcon/else/skill_name_bg.png"
                                              : "Assets/GoodsIcon/else/yl_skill_name_bg.png",
                      .text = text,
                      .fontSize = nameSize,
                      .bold = true,
                      .reversed = !isFriend});
}

void Fighter::showBuffIcons(const std::vector<int>& resIds) {
    for (std::size_t i = 0; i < buffIcons.size(); ++i) {
        // With two ids the first two places show and the other two are hidden.
        buffIcons[i]->setVisible(i < resIds.size());
        buffIcons[i]->load(i < resIds.size() ? battlePictures::buffIcon(resIds[i]) : "");
    }
}

// The buff icons stay as they are, since BuffIcons keeps the list behind them.
void Fighter::clear() {
    motion.cancel();
    clips->removeChildren(true);
    markUnderAttack(false);
    names->clear();
}
