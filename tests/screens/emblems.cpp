/*
 * Opens the emblem and gem panels, several of them also empty or with an emblem at the top.
 * asVeteran() logs in with the account that owns emblems and gems, while loginAndOpen() uses the
 * plain one, which gives the empty states. changeFirstEmblem() comes after the panel has opened,
 * so the open panel has to follow the change.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "emblems/setBonus/SetBonusKind.h"
#include "practice/rules/items.h"

namespace {

class EmblemScreen : public Screen {
protected:
    void asVeteran(int key) {
        login(Realm::veteran);
        open(key);
    }
    void changeFirstEmblem(int cfgId, int level, int rank) {
        constexpr int worldId = 211;
        // Item 211 has to be in the bag, as it is in the veteran's. This is a copy, so the new
        // values count only once bag::change() has them.
        SCMDItemBase emblem = *bag::find(game.session(), worldId);
        emblem.b_cfg_id = cfgId;
        emblem.g_strong = level;
        emblem.h_rank = rank;
        emblem.m_addrate = 25;
        bag::change(game.session(), emblem);
    }
};

} // namespace

TEST_F(EmblemScreen, emblemWear) {
    asVeteran(PopKey::UI_EMBLEM);
    tap("item236");
}

TEST_F(EmblemScreen, emblemWearSellPanel) {
    loginAndOpen(PopKey::UI_EMBLEM);
    tap("_N_btn_sellall");
}

TEST_F(EmblemScreen, emblemStrengthen) {
    asVeteran(PopKey::UI_EMBLEM_STRONG);
    tap("_N_btn_qh_1");
}

TEST_F(EmblemScreen, emblemStrengthenEmpty) {
    loginAndOpen(PopKey::UI_EMBLEM_STRONG);
}

TEST_F(EmblemScreen, emblemSetBonus) {
    asVeteran(PopKey::UI_EMBLEM_STRONG);
    tap("_N_btn_next");
}

TEST_F(EmblemScreen, emblemAdvance) {
    asVeteran(PopKey::UI_EMBLEM_ADVANCE);
    // One level and two ranks below the 300 and 20 of emblemAdvanceAtTheTop.
    changeFirstEmblem(5016, 299, 18);
    tap("_N_label_touch");
}

TEST_F(EmblemScreen, emblemAdvanceAtTheTop) {
    asVeteran(PopKey::UI_EMBLEM_ADVANCE);
    changeFirstEmblem(5016, 300, 20);
}

TEST_F(EmblemScreen, emblemUpstar) {
    asVeteran(PopKey::UI_EMBLEM_UPSTAR);
}

TEST_F(EmblemScreen, emblemUpstarAtTheTop) {
    asVeteran(PopKey::UI_EMBLEM_UPSTAR);
    changeFirstEmblem(5016, 300, 20);
}

TEST_F(EmblemScreen, emblemTransfer) {
    loginAndOpen(PopKey::UI_EMBLEM);
    // This panel is asked for by a notification, while the emblem panel is already open.
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_EMBLEM_TRANS));
    tap("_N_btn_add_1");
}

TEST_F(EmblemScreen, gems) {
    asVeteran(PopKey::UI_GEM);
    tap("goods4045");
}

TEST_F(EmblemScreen, gemsWithoutAHole) {
    loginAndOpen(PopKey::UI_GEM);
}

TEST_F(EmblemScreen, gemSetBonus) {
    asVeteran(PopKey::UI_GEM);
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_GEM_POPUP), SetBonusProgress{5, 30});
}

TEST_F(EmblemScreen, gemCompose) {
    asVeteran(PopKey::UI_GEM_CP);
    tap("goods4045");
    // Works on the gem that the tap before has picked, so the order matters.
    tap("_L_btn_composelv");
}

TEST_F(EmblemScreen, gemComposeEmpty) {
    loginAndOpen(PopKey::UI_GEM_CP);
}
