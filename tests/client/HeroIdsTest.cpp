// Ids of heroes have 32 bits and no sign, and only 0 is none. Where the client takes the highest bit for a sign, a hero
// has no place: so all pages are looked at twice, with low ids and with high ones.
#include "support/Roaming.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "ui/widgets/BitmapEx.h"

#include <gmock/gmock.h>

namespace {

class HeroIds : public Roaming {
protected:
    using Pictures = std::vector<std::string>;

    std::map<int, Pictures> lookAround() {
        login(Realm::veteran);
        std::map<int, Pictures> seen;
        for (const int page : pagesDealt()) {
            openPage(page);
            pass(1000);
            collect(stage, seen[page]);
            findTheWayHome();
        }
        return seen;
    }

    void beginAfresh() {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        game.settle();
        game.world.accounts.clear();
        game.world.memories.clear();
    }

    void raiseIds() {
        raise("heroes", "a_mercId");
        raise("bag", "c_role_id");
        Value talents = game.world.startOf(Realm::veteran, "talents");
        raiseIn(talents.edit("heroes"), "mercId");
        game.world.startWith("talents", talents);
    }

private:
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

    static void raiseIn(Value& list, const char* field) {
        for (Value& entry : list.editArray())
            if (const int id = entry[field].toInt(); id != 0)
                entry.set(field, std::int64_t{INT32_MIN} + id);
    }
};

TEST_F(HeroIds, TheHighestBitTakesNoPictureAway) {
    const std::map<int, Pictures> expected = lookAround();
    beginAfresh();
    raiseIds();
    const std::map<int, Pictures> seen = lookAround();
    for (const auto& [page, pictures] : expected)
        EXPECT_EQ(seen.at(page), pictures) << page;
}

} // namespace
