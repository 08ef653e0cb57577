// A new player's first day, from an empty storage to a second login that finds everything as it was.
// With CORVALLIN_PICTURES set to a folder, it leaves a picture of every screen on the way there.
#include "Walk.h"

#include "core/config/AccountInfo.h"
#include "engine/app/Application.h"
#include "engine/data/compression.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "items/equip/EquipList.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "pages/ContentView.h"
#include "pages/MainContent.h"
#include "support/gearScreen.h"

#include <gmock/gmock.h>

namespace {

constexpr int twinBlades = 7; // in the practice account's bag, and 20 better than the sword that its hero wears

// The helpers read the gear page and watch the link; the test keeps what it sees at the first
// login in local constants and compares it after the second.
class FirstDay : public Walk {
protected:
    void look(const std::string& screen) {
        // The pause comes with or without a picture folder, so the test runs through the same
        // moments either way.
        pass(1100);
        if (const char* folder = std::getenv("CORVALLIN_PICTURES"))
            saveScreenshot(folder + ('/' + screen + ".png"));
    }

    void openGear() {
        tap("_B_m_btn_1");
        // The button is null until its tab shows it, and tap takes a reference, so the wait has to
        // come first.
        await("the gear button", [] { return gearScreen::homeButton() != nullptr; });
        tap(*gearScreen::homeButton());
        waitFor("_lock_touch");
        pass(500);
    }

    // Works while the gear page is the current panel; std::stoi throws if the label holds no
    // number.
    int attack() const { return std::stoi(MainContent::getInstance().currentPanel()->t("_atk")->text()); }

    void expectLinkToComeBack() {
        // The 1 tells a resumed link from a first login. Callers clear the recorded requests
        // beforehand, or those of an earlier login could be taken for these.
        EXPECT_EQ(expectSent(100).as<CCMD100>().e_ReConnect.value, 1);
        expectSent(2500);
    }
};

TEST_F(FirstDay, EverythingIsStillThereAfterALogOut) {
    useShippedFiles();
    const std::string newer = "Assets/Config/LoadJIT/yltalk.xml", quotes = R"(<root><item name="Bramble"/></root>)";
    // The version list is a compressed map from path to version, and its path must match the one
    // under which the file is served. All of it is in place before the login screen is reached, as
    // the update happens on the way there.
    const Bytes versions = compression::deflate(Value(Value::Object{{newer, "newer"}}).encode());
    web.replace("/store/main_.ver", "\x7F\x7F\x7F\x7F");
    web.replace("/store/main.ver", std::string(asText(versions)));
    web.replace("/store/" + newer, quotes);
    reachLoginScreen();
    const std::string storage = Folders::getInstance().storage;
    EXPECT_TRUE(files::exists(storage + "Assets/font/QL_Font.png")) << "unpacked";
    EXPECT_EQ(asText(files::read(storage + newer)), quotes) << "updated";
    waitFor("loginPrompt");
    look("login");

    reachStartPanel();
    tap("_N_btn_selectbtn");
    look("servers");
    tap("_N_label_fwqnametext1");
    chooseRealm(Realm::level18);
    look("start");
    const std::string server = textOf("_N_label_fwqnametext");
    reachHeroPick();
    look("heroPick");
    tap("_N_btn_ksmx");
    // The name is taken from the client's own request, so the main screen can be checked against
    // it now and after the second login.
    const std::string name = expectSent(102).as<CCMD102>().b_userName;
    waitFor("_btnConfirm");
    look("bulletins");
    tap("_btnConfirm");
    expectText("_T_txt_name", name);
    look("home");

    openGear();
    const int attackAtFirst = attack();
    tap(*gearScreen::cell(twinBlades));
    look("gear");
    tap("_btn1");
    EXPECT_EQ(attack(), attackAtFirst + 20);
    EXPECT_EQ(expectSent(1203).as<CCMD1203>().b_item_id, unsigned{twinBlades});

    expectText("_T_txt_power", "96/120");
    const int diamondsAtFirst = AccountInfo::diamond;
    tap("_T_btn_add_power");
    look("energy");
    tap("OK");
    // The purchase adds 60 to 96, and the total may pass the 120 shown as the full amount.
    expectText("_T_txt_power", "156/120");
    const int diamonds = AccountInfo::diamond;
    EXPECT_LT(diamonds, diamondsAtFirst);

    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_checkbox_si");
    look("settings");

    game.requests.clear();
    Application::getInstance().setActive(false);
    pass(2000);
    // A client in the background has to give up its link, not just fall silent; coming back must
    // then open a new one.
    EXPECT_EQ(game.linkCount(), 0u);
    Application::getInstance().setActive(true);
    expectLinkToComeBack();

    // Lets the first return finish, so that none of its requests arrive after the list is cleared
    // and pass for the second.
    pass(1000);
    game.requests.clear();
    game.drop();
    expectLinkToComeBack();

    tap("_N_btn_zxdl");
    look("logOut");
    tap("YES");
    waitFor("loginBackground");
    reachStartPanel();
    tap("_N_btn_selectbtn");
    pass(1000);
    tap("_N_yj_zjdl");
    // The server chosen before the first login has to come back without being picked from the list
    // again.
    expectText("_N_label_fwqnametext", server);
    login();

    expectText("_T_txt_name", name);
    expectText("_T_txt_power", "156/120");
    EXPECT_EQ(AccountInfo::diamond, diamonds);
    openGear();
    EXPECT_EQ(attack(), attackAtFirst + 26);
    EXPECT_EQ(gearScreen::slot(1)->_vo->world_id, twinBlades);
    look("gearAgain");
    tap("_N_btn_setting");
    tap("tab_7");
    waitFor("_N_btn_zxdl");
    EXPECT_FALSE(isShown("_N_checkbox_si")) << "the music is still off";
}

} // namespace
