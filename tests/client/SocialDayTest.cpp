// From the letterbox to a sale at the trading post, by taps alone.
#include "Walk.h"

#include "core/display/PopKey.h"
#include "guild/board/ChatMgr.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "social/chat/ChatWorldMgr.h"

namespace {

// Takes the veteran through his letters, the chats, a friend's gift, the rankings and a feat to
// the trading post, where he buys one thing and sells another. The steps share one login, and each
// goes on from the page that the one before has left open. Results are read partly from the screen
// and partly from the managers behind it. The sale closes the circle, as it comes back as a letter
// in the box where the day began.
class SocialDay : public Walk {
protected:
    void go(std::string_view control, int page) {
        tap(control);
        awaitPage(page);
    }

    void say(std::string_view words) {
        type("chatInput", words);
        tapAndWait("_N_cusbtn_enter");
    }

    std::string countOnTab(std::string_view tab) {
        // The casts are to references, so a tab or a count of another type throws and fails the
        // test. The tab must be on show and have a child named count.
        return dynamic_cast<TextField&>(*dynamic_cast<Sprite&>(*shown(tab)).findByName("count")).text();
    }

    void readAndDeleteALetter() {
        go("_N_cvs_new_mail", PopKey::MAIL);
        tapAndWait("mail4");
        expectText("_N_label_title", "You fought off Jory");
        tapAndWait("_N_btn_delete");
        EXPECT_FALSE(isShown("mail4"));
    }

    void talkAndTakeAGift() {
        go("_B_m_btn_4", PopKey::CHAT_PANEL);
        say("Good evening, Wardens!");
        // Asks for the list at every call and gives a copy of its first entry, the newest. That is
        // how the wait below notices that a mate has answered.
        const auto newest = [] { return ChatMgr::getInstance().getListByType(ChatVo::TYPE_NORMAL).front(); };
        EXPECT_EQ(newest().text, "Good evening, Wardens!");
        await("a mate's answer", [&] { return newest().text != "Good evening, Wardens!"; });

        go("tab_102", PopKey::UI_CHAT_WORLD);
        say("Hello, world!");
        // Here the newest message stands at the back, whereas the chat above keeps it at the
        // front.
        EXPECT_EQ(ChatWorldMgr::getInstance().chatarr().back().title, "Aldric");

        go("tab_400", PopKey::FRIEND_MAIN_PANEL);
        // A copy, since amounts changes with the gift: it must rise by 5 while the count on the
        // tab falls from 2 to 1.
        const int energy = amounts.power;
        EXPECT_EQ(countOnTab("tab_400"), "2");
        tapIn("friend700011", "_L_btn_lingqu");
        pass(100);
        EXPECT_EQ(amounts.power, energy + 5);
        EXPECT_EQ(countOnTab("tab_400"), "1");
    }

    void seeTheRankingsAndClaimAFeat() {
        go("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
        go("_N_bitmapex_rank", PopKey::UI_RANK_FP);
        // The order matters: place1 is opened from the last of these tabs, and the return must
        // lead back to it.
        for (const int key : {PopKey::UI_RANK_YL, PopKey::UI_RANK_GUILD, PopKey::UI_RANK_PERSON}) {
            go("tab_" + std::to_string(key), key);
            waitFor("place1");
        }
        go("place1", PopKey::YINGLING_OTHER_MATE);
        expectText("_N_label_info_2", "Seraphine");
        go("_M_btn_return", PopKey::UI_RANK_PERSON);
        tapAndWait("_N_btn_title");
        waitFor("title1_1");
        tapAndWait("_N_btn_close");

        go("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
        go("mainpage_icon_achieve", PopKey::ACHIEVEMENT_MAIN_PANEL);
        tap("feat3");
        EXPECT_EQ(takeTip(), "You have claimed 50 diamonds.");
    }

    void enterTheTradingPost() {
        tapAndWait("_B_m_btn_6");
        go("notice203", PopKey::UI_TRADE_BUY);
    }

    // A reference and not a copy, so it shows each change as it comes; a figure to compare with
    // must be copied out beforehand.
    const EconomyInfo& amounts = EconomyManager::getInstance().economy();
};

TEST_F(SocialDay, TheVeteranReadsTalksComparesAndTrades) {
    login(Realm::veteran);
    readAndDeleteALetter();
    talkAndTakeAGift();
    seeTheRankingsAndClaimAFeat();
    enterTheTradingPost();

    constexpr int stormHammer = 1008;
    const int hammers = ItemManager::getInstance().get_num_by_cfg_id(stormHammer);
    // One chain of two deals: the controls up to _btn buy a listing and take it, and those from
    // tab_49 on choose piece7 to be sold.
    for (const char* control :
         {"_N_btn1", "_N_sbtn2", "listing5", "_N_btn_buy", "_btn", "tab_49", "_N_btn", "piece7", "_L_btn_ok"})
        tapAndWait(control);
    // Nothing is typed into the field, so the proposed price stands, and the sale must bring just
    // this sum.
    const int price = std::stoi(textOf("priceInput"));
    tapAndWait("_L_btn_ok");
    waitFor("listing101");

    // Read after the purchase has been paid and before the clock moves, so that the buyer's
    // payment alone makes the difference.
    const int gold = amounts.gold;
    moveClock(61);
    await("a buyer", [&] { return amounts.gold == gold + price; });
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(stormHammer), hammers + 1);
    go("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
    go("_N_cvs_new_mail", PopKey::MAIL);
    EXPECT_EQ(view("mail6").t("_N_label_title")->text(), "Sold: Twin Blades");
}

} // namespace
