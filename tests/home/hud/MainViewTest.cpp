/*
 * Drives the bars, amounts, badge and buttons around the pages of a logged-in game. The fixture
 * logs in, takes the view from MainViewCtrl and listens for the contents that buttons open. The
 * cases then change a manager, send a notification or tap, and read what the controls show. Widths
 * of bars are compared with a full width worked out from the values at login.
 */
#include "home/hud/MainView.h"

#include "Walk.h"
#include "core/assets/GAssetsMgr.h"
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "guild/GuildManager.h"
#include "home/hud/MainViewCtrl.h"
#include "items/economy/EconomyManager.h"
#include "login/LoginMessage.h"
#include "net/records/login.h"
#include "pages/ContentPopDic.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "social/titles/TitleMgr.h"
#include "support/scratch.h"
#include "support/vipStanding.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

namespace {

class Hud : public Walk {
protected:
    void SetUp() override {
        login();
        hud = MainViewCtrl::view();
        // Notes an opened content as type and data with a slash between: button 1 sends no data
        // and gives "1/", while button 4 with tab 102 gives "4/102".
        for (const int type : {1, 2, 3, 4, 5, 6, 27})
            GameDispatcher::addNotify(
                ShowContentEvent::nameOf(type),
                {this, [this, type](Event& event) { opened = std::to_string(type) + "/" + event.data.toText(); }});
    }

    std::string openedBy(std::string_view control) {
        // Without this, a tap that opens nothing would return the content of the tap before.
        opened.clear();
        tap(control);
        return opened;
    }

    // Joins the styles of the digits on show. A level of one digit uses the middle control and one
    // of two digits the left and right, so 12 gives "Canvas86Canvas87".
    std::string vipDigits() {
        std::string styles;
        for (const char* name : {"_T_vip_num", "_T_vip_num_l", "_T_vip_num_r"})
            if (isShown(name))
                styles += hud->c(name)->styleName();
        return styles;
    }

    double widthOf(std::string_view name) { return shown(name)->width(); }

    Ref<MainView> hud;
    std::string opened;
};

// Writes the gates in the constructor, which runs before SetUp() logs in. Level 99 keeps them
// closed to the role, which is at level 18.
struct HudWithClosedGates : Hud {
    HudWithClosedGates() {
        putInStorage("Assets/Config/LoadJIT/sys_open.xml", R"(<root>
            <item id="10" lv="99" enopen_des="gate 10"/><item id="11" lv="99" enopen_des="gate 11"/>
            <item id="13" lv="99" enopen_des="gate 13"/><item id="14" lv="99" enopen_des="gate 14"/></root>)");
    }
};

} // namespace

TEST_F(Hud, ShowsTheRoleAndFollowsItsExperienceAndTitles) {
    EXPECT_EQ(textOf("_T_txt_name"), "Rowan");
    EXPECT_EQ(textOf("_T_txt_level"), "18");
    // At login the bar stands at 11000 of 19760, from which its full width follows.
    const double fullWidth = widthOf("_T_exp_bar") * 19760 / 11000;

    game.session().send(103, SCMD103{19, 20, 2600});
    expectText("_T_txt_level", "19");
    EXPECT_NEAR(widthOf("_T_exp_bar"), fullWidth * 20 / 2600, 0.01);
    // A total of 0 must give an empty bar and not a division by zero.
    AccountInfo::totalExp = 0;
    GameDispatcher::sendNotify(LoginMessage::userDataUpdate);
    EXPECT_EQ(widthOf("_T_exp_bar"), 0);

    // The titles are found by their class, as the first ColorTxt of the view.
    const Ref<ColorTxt> titles = hud->getClassChildren<ColorTxt>().at(0);
    TitleMgr::getInstance().setOwnTitles({{{2, 201}, {1, 104}}});
    EXPECT_EQ(titles->text(), "Pirate· Ace");
    EXPECT_EQ(titles->scaleX(), 1);
    // Four titles are too wide, so the text stays in one row and is scaled until it just fills the
    // field. The two above fit at scale 1.
    TitleMgr::getInstance().setOwnTitles({{{1, 101}, {2, 201}, {3, 301}, {4, 401}}});
    EXPECT_EQ(titles->_row, 1);
    EXPECT_NEAR(titles->_width * titles->scaleX(), widthOf("_T_txt_title"), 0.01);
    TitleMgr::getInstance().setOwnTitles({});
    EXPECT_EQ(titles->text(), "");
}

TEST_F(Hud, ShortensLargeAmounts) {
    EXPECT_EQ(textOf("_T_txt_money") + " " + textOf("_T_txt_c") + " " + textOf("_T_txt_diamond"), "8450 640 1260");
    // Gold and crystal are shortened from 10,000 on, diamonds from 100,000, and both turn to M at
    // 100,000,000. Below that, whole ten-thousands are counted: 99,999 holds nine of them and
    // reads 90K, and 99,999,999 holds 9,999 and reads 99990K.
    const struct {
        int amount;
        const char *goldAndCrystal, *diamonds;
    } cases[] = {
        {9'999, "9999", "9999"},   {10'000, "10K", "10000"},         {99'999, "90K", "99999"},
        {100'000, "100K", "100K"}, {99'999'999, "99990K", "99990K"}, {100'000'000, "100M", "100M"},
    };
    for (const auto& c : cases) {
        EconomyManager::getInstance().setEconomy({.gold = c.amount, .crystal = c.amount, .diamond = c.amount});
        EXPECT_EQ(textOf("_T_txt_money"), c.goldAndCrystal);
        EXPECT_EQ(textOf("_T_txt_c"), c.goldAndCrystal);
        EXPECT_EQ(textOf("_T_txt_diamond"), c.diamonds);
    }
}

TEST_F(Hud, FillsTheEnergyBarUpToTheCap) {
    // The login gives 96 of 120 energy.
    const double fullWidth = widthOf("_T_power_bar") * 120 / 96;
    const struct {
        int power;
        // An empty value stands for a role whose VIP standing is not known yet, which gets the cap
        // of 120. A cap of 0 is a known one and shows a full bar. The bar stays between empty and
        // full, while the text shows the bare number, as with 150/120 and -5/120.
        std::optional<int> vipCap;
        const char* text;
        double share;
    } cases[] = {
        {150, {}, "150/120", 1}, {50, 200, "50/200", 0.25}, {0, 0, "0/0", 1},
        {-5, {}, "-5/120", 0},   {60, {}, "60/120", 0.5}, // the bar grows back from nothing
    };
    for (const auto& c : cases) {
        EconomyManager::getInstance().setEconomy({.power = c.power});
        setVipStanding(0, {{VIPTypeDefine::POWER_LIMIT_TYPE, c.vipCap.value_or(0)}});
        if (!c.vipCap) {
            // Drops the standing set just above; the notification then makes the view work out the
            // cap again.
            beginLogin();
            GameDispatcher::sendNotify(MGEvents::EVENT_VIP_CHANGE);
        }
        EXPECT_EQ(textOf("_T_txt_power"), c.text);
        EXPECT_NEAR(widthOf("_T_power_bar"), fullWidth * c.share, 0.01) << c.text;
    }
}

TEST_F(Hud, MarksARiseOfTheVipLevelUntilTheBadgeIsTapped) {
    int screensOpened = 0;
    GameDispatcher::addNotify("evt_show_ui_70", {this, [&] { ++screensOpened; }});

    setVipStanding(7);
    EXPECT_EQ(vipDigits(), "Canvas92");
    EXPECT_FALSE(shown("_T_vip_bg")->grey());

    setVipStanding(12);
    // The same standing once more is no rise, but it must not take the mark away either.
    setVipStanding(12);
    EXPECT_EQ(vipDigits(), "Canvas86Canvas87");
    EXPECT_TRUE(isShown("_T_vip_new"));
    tap("_T_vip_num_r");
    EXPECT_FALSE(isShown("_T_vip_new"));
    EXPECT_EQ(screensOpened, 1);

    // The rise to 13 sets the mark again, and the fall to 0 has to clear it. Level 0 shows the
    // digit 1 in grey: 7 is Canvas92, so 1 is Canvas86.
    setVipStanding(13);
    setVipStanding(0);
    EXPECT_EQ(vipDigits(), "Canvas86");
    EXPECT_TRUE(shown("_T_vip_bg")->grey());
    EXPECT_FALSE(isShown("_T_vip_new"));
}

TEST_F(Hud, AButtonShowsADotOrACount) {
    // The type of the value matters: true asks for a dot and 1 for a count of one. The cases run
    // on the same button, so each must also clear what the last one left, as when 0 follows a dot.
    // Negative counts show nothing.
    const struct {
        ButtonMark::Show show;
        bool dot, count;
    } cases[] = {{true, true, false}, {1, false, true},      {true, true, false}, {0, false, false},
                 {3, false, true},    {false, false, false}, {-1, false, false},  {12, false, true}};
    for (const auto& c : cases) {
        GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, ButtonMark{6, c.show});
        EXPECT_EQ(isShown("_N_cvs_new_mainbt_6"), c.dot);
        EXPECT_EQ(isShown("_N_canvas_circle_bg6"), c.count);
        EXPECT_EQ(isShown("_N_label_circle_num6"), c.count);
    }
    EXPECT_EQ(textOf("_N_label_circle_num6"), "12");
    // There is no button 99, and a mark for it must be ignored without an exception.
    EXPECT_NO_THROW(hud->contentNewTip(99, true));

    // The count for a tab is kept in the row of its content, where the page can read it later.
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, TabCount{2, 255, 4});
    const ContentRow& adventure = *ContentPopDic::getTypeArr(2);
    EXPECT_EQ(adventure.tabs.at(adventure.indexOf(255).value())->msgNum, 4);
}

TEST_F(Hud, AnotherRoleSeesNoMarkOfTheOneBefore) {
    setVipStanding(7);
    GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, ButtonMark{5, true});
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, TabCount{30, 366, 3});

    beginAnotherRole();
    EXPECT_FALSE(isShown("_N_cvs_new_mainbt_5"));
    EXPECT_TRUE(shown("_T_vip_bg")->grey());
    EXPECT_EQ(ContentPopDic::getTypeArr(30)->tabs.at(1)->msgNum, 0);
    // The first standing of the new role must not be measured against the 7 of the old one, which
    // would make 12 look like a rise.
    setVipStanding(12);
    EXPECT_FALSE(isShown("_T_vip_new"));
}

TEST_F(Hud, EachButtonOpensItsContent) {
    const std::pair<const char*, const char*> cases[] = {
        {"_B_m_btn_1", "1/"},       {"_B_m_btn_2", "2/"},           {"_B_m_btn_3", "3/"},
        {"_B_m_btn_4", "4/102"},    {"_B_m_btn_5", "5/"},           {"_B_m_btn_6", "6/"},
        {"_T_txt_diamond", "5/46"}, {"_T_btn_add_diamond", "5/46"}, {"_N_btn_setting", "27/"},
    };
    EXPECT_TRUE(isShown("_N_cvs_chosen_1"));
    for (const auto& [control, content] : cases)
        EXPECT_EQ(openedBy(control), content) << control;
    EXPECT_FALSE(isShown("_N_cvs_chosen_1"));
    // With a guild id set, the same button leads to tab 21 instead of 102.
    GuildManager::getInstance().setHelpInfo({.a_guildId = 1});
    EXPECT_EQ(openedBy("_B_m_btn_4"), "4/21");
}

TEST_F(HudWithClosedGates, AButtonShowsItsFeaturesTipAndOpensNothing) {
    for (const auto& [button, feature] : {std::pair{3, 10}, {4, 11}, {5, 13}, {6, 14}}) {
        EXPECT_EQ(openedBy("_B_m_btn_" + std::to_string(button)), "");
        waitFor("_T_label_info");
        EXPECT_THAT(textOf("_T_label_info"), testing::HasSubstr("gate " + std::to_string(feature)));
        // Takes the tip away, so that the next round cannot read the old text.
        TipsManager::hide();
    }
    // The table above has no gate for button 2, so it still opens.
    EXPECT_EQ(openedBy("_B_m_btn_2"), "2/");
}

TEST_F(Hud, TheLowerRightOfTheStatusBarAsksForEnergy) {
    // The points lie on both sides of the edges: at x 400 a tap at y 60 asks and one at y 50 does
    // not.
    const std::pair<Point, int> cases[] = {
        {{400, 60}, 1}, {{300, 105}, 0}, {{400, 50}, 0}, {{480, 78}, 1}, {{580, 78}, 1}, {{615, 78}, 1},
    };
    for (const auto& [place, requests] : cases) {
        // Forgets earlier requests, so that the count below belongs to this tap alone.
        game.requests.clear();
        game.setSilent(true);
        tap(place);
        game.settle();
        EXPECT_EQ(std::ranges::count(game.commands(), 2502), requests) << place.x << ", " << place.y;
        game.setSilent(false);
        pass(6100); // the swallowed request is waited for no more
    }
}

TEST_F(Hud, ComesBackWholeAfterAWindowHasCoveredIt) {
    // Leaves the home page, whose blinking controls could make two pictures differ.
    ShowContentEvent::send(ContentType::TYPE_TEST);
    pass(1000);
    const Picture before = screenshot();

    const auto window = make<PopContainer>();
    window->setKey(4321);
    window->setIsPop(true);
    pass(1000);
    EXPECT_FALSE(isShown("_T_txt_name"));
    // Drops textures while the HUD is hidden. The equal pixels below show that it gets its
    // pictures back on its own.
    GAssetsMgr::getInstance().clearStackTexture();
    window->setIsPop(false);
    pass(1000);
    EXPECT_TRUE(screenshot().pixels == before.pixels);
}

TEST_F(Hud, CanBeReleasedAndOpenedAnew) {
    MainViewCtrl::getInstance().disposeViewResource();
    EXPECT_FALSE(MainViewCtrl::view());
    EXPECT_FALSE(isShown("_T_txt_name"));
    // No view exists to hear of this change, so the new one must read the amount when it opens.
    // The silent server makes sure that the 7 does not come from an answer.
    EconomyManager::getInstance().setEconomy({.gold = 7});
    game.setSilent(true);

    MainViewCtrl::getInstance().openView(nullptr);
    expectText("_T_txt_money", "7");
}
