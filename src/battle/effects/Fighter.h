// What the effects of a battle do with one item of the copy screen: they move it, play clips on its head, and put
// names and buff icons beside it.
#pragma once

#include "battle/cards/UnitItem.h"
#include "battle/effects/BgTextList.h"
#include "battle/effects/ItemMotion.h"

class Fighter : public Owner {
public:
    static constexpr int HERO_ROW = 1, MONSTER_ROW = -1; // the signs
    static constexpr std::size_t BUFF_PLACES = 4;

    Fighter(const BaseView& screen, const UnitItem& item, int sign, bool isFirstOfRow, Sprite& nameLayer);

    Point headTop() const;     // the middle of the head's upper edge
    Point bulletPoint() const; // the edge of the head that faces the other side

    void playCastClip(int clipId, bool upsideDown);
    void playHitClip(int clipId); // its end takes the mark of an attack away
    void markUnderAttack(bool marked);

    // A flag is that of the skill and buff tables: 1 for the plain background, 2 for the heroes', else no name.
    void showName(const std::string& text, int flag, bool isFriend);
    void showBuffIcons(const std::vector<int>& resIds);

    void clear();

    const UnitItem& item;
    const int sign;
    ItemMotion motion;

private:
    Ref<Sprite> playClip(int clipId);

    const Point nameAnchor; // for an enemy; a friend's names stand at the item's top
    const Ref<Sprite> clips = make<Sprite>();
    const Ref<BitmapEx> underAttack = make<BitmapEx>();
    const Ref<BgTextList> names = make<BgTextList>();
    std::vector<Ref<BitmapEx>> buffIcons;
};
