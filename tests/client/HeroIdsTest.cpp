// Ids of heroes have 32 bits and no sign, and only 0 is none. Where the client takes the highest bit for a sign, a hero
// has no place: so the pages with the player's heroes are looked at twice, with low ids and with high ones.
#include "Walk.h"

#include "core/display/PopKey.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/ShowContentEvent.h"
#include "ui/widgets/BitmapEx.h"

#include <gmock/gmock.h>

using namespace PopKey;

namespace {

// clang-format off
constexpr int pages[] = {
    YINGLING_SELECT, YINGLING_MATE, YINGLING_SHENGJI, YINGLING_CP, YINGLING_TUPO, YINGLING_DELIVER, YINGLING_ZHUANZHI,
    YINGLING_ADVANCE, YL_EXCHANGE, UI_EQUIP, UI_TREASURE_STRONG, UI_TREASURE_WASH, UI_GEM, RUNE, RUNE_WEAR,
    UI_EMBLEM, UI_EMBLEM_STRONG, UI_EMBLEM_ADVANCE, UI_EMBLEM_UPSTAR, UI_FAIRY_WEAR, UI_FAIRY_UPLV, UI_FAIRY_CHANGE,
    UI_SKILL_AOYI, UI_SKILL_LEAD, UI_SKILL_TALENT, VOCATION_AWAKE, GEM_COPY};
// clang-format on

class HeroIds : public Walk {
protected:
    using Pictures = std::vector<std::string>;

    // Returns the paths of the pictures on each page, by the page's key. Overlays are dismissed
    // after each page, so that a window left open neither covers the next one nor adds its
    // pictures to it.
    std::map<int, Pictures> lookAround() {
        login(Realm::veteran);
        std::map<int, Pictures> seen;
        for (const int page : pages) {
            ShowContentEvent::sendForKey(page);
            pass(1000);
            collect(stage, seen[page]);
            overlays::dismissAll();
        }
        return seen;
    }

    // The order counts: the client logs out and everything under way settles before the server
    // forgets the account, so the next login starts from the world's starting values.
    void beginAfresh() {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        game.settle();
        game.world.accounts.clear();
        game.world.memories.clear();
    }

    // Every list that names a hero has to be raised alike. If one were left out, its gear, talents
    // or gems would belong to heroes that no longer exist, and pictures would be missing for that
    // reason.
    void raiseIds() {
        raise("heroes", "a_mercId");
        raise("bag", "c_role_id");
        Value talents = game.world.startOf(Realm::veteran, "talents");
        raiseIn(talents.edit("heroes"), "mercId");
        game.world.startWith("talents", talents);

        // Here the hero's id is the key and not a field, so a new object is built: key 15 becomes
        // -2147483633.
        const Value gems = game.world.startOf(Realm::veteran, "wornGems");
        Value raisedGems;
        for (const auto& [hero, worn] : gems.object())
            raisedGems.set(std::to_string(INT32_MIN + std::stoi(hero)), worn);
        game.world.startWith("wornGems", raisedGems);
    }

private:
    // Goes through the tree in depth and in drawing order, so the order of the pictures counts in
    // the comparison too. A hidden child is passed over with all that it holds, and a BitmapEx
    // gives its path without being searched further.
    static void collect(const Sprite& parent, Pictures& found) {
        for (const Ref<DisplayObject>& child : parent.children()) {
            if (!child->visible())
                continue;
            if (const auto* holder = dynamic_cast<const BitmapEx*>(child.get()))
                found.push_back(holder->path());
            else if (const auto* container = dynamic_cast<const Sprite*>(child.get()))
                collect(*container, found);
        }
    }

    void raise(const char* member, const char* field) {
        Value list = game.world.startOf(Realm::veteran, member);
        raiseIn(list, field);
        game.world.startWith(member, list);
    }

    // Sets the highest bit: 27 becomes -2147483621, which is 2147483675 without a sign. 0 means no
    // hero and stays. Raise a list once only, as a second time would lead out of 32 bits.
    static void raiseIn(Value& list, const char* field) {
        for (Value& entry : list.editArray())
            if (const int id = entry[field].toInt(); id != 0)
                entry.set(field, std::int64_t{INT32_MIN} + id);
    }
};

// The low ids must be looked at first, since raising them changes the world for every later login.
// Their pictures are then the measure for each page.
TEST_F(HeroIds, TheHighestBitTakesNoPictureAway) {
    const std::map<int, Pictures> expected = lookAround();
    beginAfresh();
    raiseIds();
    const std::map<int, Pictures> seen = lookAround();
    for (const auto& [page, pictures] : expected)
        EXPECT_EQ(seen.at(page), pictures) << page;
}

} // namespace
