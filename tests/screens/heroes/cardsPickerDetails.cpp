/*
 * Shows hero cards of three sizes, the hero picker in several modes, and the details page for
 * owned heroes and a template. The cards are placed by hand on the top layer, while the picker and
 * the details are opened through their controllers. Loans, choices and changed values are set up
 * before the page that shows them is opened, so it finds them in the shared managers.
 */
#include "screens/Screen.h"

#include "core/display/LayerMgr.h"
#include "engine/display/Image.h"
#include "heroes/cards/YLAMercView.h"
#include "heroes/cards/YLMercView.h"
#include "heroes/cards/YLSMercView.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"
#include "support/LargestValues.h"
#include "support/lendHero.h"
#include "ui/view/veil.h"

using namespace YLSelectInstance;

namespace {

// The layer makes the card and holds it as a child, so a caller that has nothing more to do with
// the card may drop the returned Ref.
template <class Card>
Ref<Card> cardAt(double x, double y) {
    const auto card = LayerMgr::TopLayer->add<Card>();
    card->setPosition(x, y);
    return card;
}

} // namespace

TEST_F(Screen, heroCards) {
    login(Realm::veteran);
    const YLStartManager& roster = YLStartManager::getInstance();
    LayerMgr::TopLayer->addChild(makeVeil(Veil::dark));
    // This is a copy, so the experience and advance level set below do not reach the roster. The
    // lookup is dereferenced without a check, hence the veteran's realm, which has this hero.
    MercBaseInfo hero = *roster.getBaseInfoByMercId(isolde);
    hero.mercExp = 3000;
    hero.advanLv = 3;

    const auto full = cardAt<YLMercView>(48, 24), empty = cardAt<YLMercView>(352, 24);
    full->setInfo(&hero);
    empty->setTips(true);
    // A null hero gives the card its empty look, with the tips switched on beforehand.
    empty->setInfo(nullptr);
    cardAt<YLSMercView>(48, 472)->setInfo(roster.getBaseInfoByMercId(vesper));
    cardAt<YLSMercView>(352, 472)->setInfo(roster.getBaseInfoByMercId(bramble));
    cardAt<YLAMercView>(48, 760)->setInfo(&hero);
    const auto next = cardAt<YLAMercView>(236, 760);
    // Set before the hero is handed over. The card to the left gets the same hero without it, so
    // the two differ in this value alone.
    next->_exAdvance = 1;
    next->setInfo(&hero);
    cardAt<YLAMercView>(424, 760);

    // The skins arrive some time after the cards are made. The label and the effect below belong
    // to them, so they are touched only when both skins are there.
    await("the cards", [&] { return full->skin() && next->skin(); });
    full->_hpAdd->setText("+12800");
    next->PlayEffect();
}

TEST_F(Screen, pickCaptain) {
    login(Realm::veteran);
    YLSelectCtrl::openPicker(MERC_SELECT_MAIN);
    waitFor("_btnS");
}

TEST_F(Screen, pickMembersWithALoan) {
    login(Realm::veteran);
    // The loan has to exist before the picker opens, as the flag awaited at the end belongs to a
    // borrowed hero.
    lendHero(zephyr);
    YLSelectCtrl::openPicker(MERC_SELECT_SUB);
    tap("_btnS");
    tap("sort2");
    waitFor("_flag");
}

TEST_F(Screen, pickFoodMenu) {
    login(Realm::veteran);
    // The hero to be levelled is chosen first, because the picker opened next offers what is to be
    // fed to that hero.
    YLSelectManager::getInstance().setSelectArr(MERC_SELECT_SHENGJI_MAIN, {flurry});
    YLSelectCtrl::openPicker(MERC_SELECT_SHENGJI_SUB);
    tap("hero37");
    tap("_btnS");
    waitFor("sort6");
}

TEST_F(Screen, pickNobody) {
    login();
    YLSelectCtrl::openPicker(MERC_SELECT_YL_EXCHANGE);
    waitFor("_nobody");
}

TEST_F(Screen, heroDetails) {
    login();
    // A reference into the manager's own table, so the details page reads the changed values. at()
    // throws if hero 1 has no entry, which makes the login a precondition.
    SCMD1501Info& values = YLStartManager::getInstance().exMercDic.at(1);
    values.j_str = Int16(124);
    values.k_int = Int16(38);
    values.l_aig = Int16(261);
    // at(1) is the hero's second skill, which gets level 2. The assignment replaces the whole
    // list, so no other skill has an entry in it.
    values.p_skills_level = {{values.o_skill.at(1).a_skillId, Int16(2)}};
    YLZiLiaoManager::getInstance().setCurMecrId(1);
    waitFor("_N_BitmapEx_lock");
}

TEST_F(Screen, heroDetailsWithLongNames) {
    // Installed before the login, so that the records sent during the login are already filled
    // with the largest values.
    answerWithLargestValues(game);
    login();
    YLZiLiaoManager::getInstance().setCurMecrId(1);
    waitFor("_N_BitmapEx_lock");
}

TEST_F(Screen, heroDetailsOfATemplate) {
    login();
    YLZiLiaoManager::getInstance().show_cfg(123);
    waitFor("_N_hp1");
}

TEST_F(Screen, heroCombos) {
    login(Realm::veteran);
    YLZiLiaoManager::getInstance().setCurMecrId(isolde);
    pass(500);
    tap("_N_BitmapEx_qy");
    waitFor("_N_effect");
}

TEST_F(Screen, heroCombosMissing) {
    login();
    YLZiLiaoManager::getInstance().setCurMecrId(1);
    pass(500);
    tap("_N_BitmapEx_qy");
    waitFor("_N_whd_tab");
}
