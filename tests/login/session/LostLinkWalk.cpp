/*
 * Plays out what happens when the server or the link fails: an unreachable server, a login from
 * another device, a drop during play, a missing server list and a link that dies unnoticed. The
 * tests break the game or web server on purpose, act as the player would, and then read the
 * requests sent and the client's own item and hero tables to see whether it recovered.
 */
#include "Walk.h"

#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "login/LoginController.h"
#include "net/records/login.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "ui/modal/TipsManager.h"

TEST_F(Walk, APlayerTurnsFromAnUnreachableServerToAnother) {
    game.world.initialState.set("hasRole", true);
    reachStartPanel();
    game.setRefusing(true);
    tap("_N_btn_loginbtn");
    expectText("OK", "Retry");

    game.setRefusing(false);
    tap("_N_btn_selectbtn");
    EXPECT_FALSE(isShown("OK"));
    // The visibility check comes first, so the text is read only once the label is on show.
    await("the last server of the grid",
          [&] { return isShown("_N_label_fwqnametext1") && textOf("_N_label_fwqnametext1") == "Elder Hall"; });
    tap("_N_label_fwqnametext1");
    tap("_N_btn_loginbtn");
    const auto record = expectSent(100).as<CCMD100>();
    EXPECT_EQ(record.b_serverId.value, 2001);
    // Turning to another server counts as a fresh login, so the reconnect mark must be 0.
    EXPECT_EQ(record.e_ReConnect.value, 0);
}

TEST_F(Walk, APlayerWhoWasReplacedByAnotherDeviceLogsInAgain) {
    login();
    game.session().answer("loggedInElsewhere");
    game.drop();
    expectText("OK", "Log in");
    tap("OK");
    login();
    EXPECT_EQ(LoginController::LoginProgress(), LoginController::LOGIN_STAT_MAIN_UI);
}

TEST_F(Walk, ItemsAndHeroesThatWentWithTheLinkAreGoneAndAPushOfChangesLosesNone) {
    login(Realm::veteran);
    // These are references to the live tables, so later reads see the changes, while the sizes
    // taken below are copies from before the loss.
    const auto& items = ItemManager::getInstance().baseDic;
    const auto& heroes = YLStartManager::getInstance().baseMercDic;
    const auto comeBack = [&] {
        game.drop();
        // Cleared after the drop, so that the 1500 awaited next can only come from the new link.
        game.requests.clear();
        expectSent(1500);
        pass(1000);
    };
    const int soldItem = items.rbegin()->first, eatenHero = heroes.rbegin()->first;
    const auto itemsBefore = items.size(), heroesBefore = heroes.size();
    // The item and the hero go on the server while the client is not told, so it can learn of the
    // loss only from the answers after reconnecting.
    game.withhold([&] {
        bag::discard(game.session(), {soldItem});
        heroes::remove(game.session(), {static_cast<unsigned>(eatenHero)});
    });
    comeBack();
    EXPECT_FALSE(items.contains(soldItem) || heroes.contains(eatenHero));
    EXPECT_EQ(std::pair(items.size(), heroes.size()), std::pair(itemsBefore - 1, heroesBefore - 1));

    // Now one answer names a single item and the other is empty. They must not be taken for the
    // full lists: a bag of 40 that fell to 39 has to stay at 39, not shrink to 1.
    game.replaceAnswer(1200, R"([{"1200": {"item_list": [{"a_world_id": 1, "b_cfg_id": 1002}]}}])");
    game.replaceAnswer(1500, "[]");
    comeBack();
    EXPECT_EQ(std::pair(items.size(), heroes.size()), std::pair(itemsBefore - 1, heroesBefore - 1));
}

TEST_F(Walk, TheStartPanelAsksAgainForAServerListThatNeverCame) {
    web.replace(WebServices::serverListPath, "", 500);
    reachLoginScreen();
    // Hiding each warning matters, since the next wait would otherwise be met by the old one.
    const auto closeTheWarning = [&] {
        waitFor("_T_label_info");
        pass(1000);
        TipsManager::hide();
    };
    closeTheWarning();
    tap("loginPrompt");
    closeTheWarning();
    tap("_N_btn_selectbtn");
    closeTheWarning();
    tap("_N_btn_close");

    web.restore(WebServices::serverListPath);
    tap("_N_btn_loginbtn");
    tap("OK");
    await("the server list", [&] { return !textOf("_N_label_fwqnametext").empty(); });

    // Once the list is there, opening the selection must not ask for it again, so the request
    // count stays as it was.
    const auto asked = web.requests(WebServices::serverListPath).size();
    tap("_N_btn_selectbtn");
    pass(500);
    EXPECT_EQ(web.requests(WebServices::serverListPath).size(), asked);
}

// He only looks around, so nothing that he asks for tells him.
class IdlePlayer : public Walk, public testing::WithParamInterface<Millis> {};

TEST_P(IdlePlayer, IsGivenAnotherLinkWhenHisHasDiedAfterTheStartUpOrAmidItsAnswers) {
    constexpr int lastOfTheStartUp = 1562;
    chooseRealm(Realm::veteran);
    game.setDelay(800);
    tap("_N_btn_loginbtn");
    expectSent(lastOfTheStartUp);
    pass(GetParam());
    // The client gets no word of this loss and has to notice it by itself. Clearing the requests
    // makes the count of 100 below start from zero.
    game.dropInSilence();
    game.requests.clear();
    await(
        "another link", [this] { return timesSent(100) > 0; }, 20'000);
    await("the heroes", [] { return YLStartManager::getInstance().GetMercNum() > 0; });
}

// Answers are delayed by 800, so 500 and 700 cut the link while the answer to the last request is
// still due, and 5000 cuts it long after.
INSTANTIATE_TEST_SUITE_P(Lives, IdlePlayer, testing::Values(500, 700, 5000));
