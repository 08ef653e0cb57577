/*
 * Walks through the settings in the complete client, from login to logout and back in, with the
 * practice server answering. Each test begins with openSettings(), which logs in and goes to the
 * settings tab; logOut() ends at the login screen, so openSettings() can follow it again. What the
 * second login shows then tells what was kept for the account and what was forgotten. Sound is
 * recorded, so a test can ask what is playing.
 */
#include "Walk.h"

#include "boot/game/settings/SettingManager.h"
#include "core/config/AccountInfo.h"
#include "core/display/LayerMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "engine/text/TextField.h"
#include "net/records/settings.h"
#include "practice/game/Session.h"
#include "support/RecordingAudio.h"
#include "tips/SaleTip.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

namespace {

// Searches an object and everything below it for a label with exactly this text. A part of a label
// doesn't match, and an object that is neither a label nor a group counts as no match.
bool says(const DisplayObject& object, std::string_view text) {
    if (const auto* label = dynamic_cast<const TextField*>(&object))
        return label->text() == text;
    const auto* group = dynamic_cast<const Sprite*>(&object);
    return group && std::ranges::any_of(group->children(), [&](const auto& child) { return says(*child, text); });
}

class SettingsWalk : public Walk {
protected:
    void openSettings() {
        login();
        tap("_N_btn_setting");
        tap("tab_7");
        waitFor("_N_btn_ghnc");
    }

    void type(std::string_view input, const std::string& text) {
        tap(input);
        Application::getInstance().textTyped.send(text);
    }

    void logOut() {
        tap("_N_btn_zxdl");
        tap("YES");
        waitFor("loginBackground");
    }

    // Tips pass through a layer of their own, so the search stays there and can't find the same
    // words on the page.
    void awaitTip(const std::string& text) {
        await(text, [&] { return says(*LayerMgr::TipsLayer, text); });
    }

    // Goes through the whole rename up to paying, but doesn't wait for the server. The caller has
    // to await the tip before it checks the result.
    void renameTo(const std::string& name) {
        tap("_N_btn_ghnc");
        type("nameInput", name);
        tap("_N_btn_yes");
        tap(SaleTip::OK);
    }

    const std::shared_ptr<RecordingAudio> audio = RecordingAudio::install();
};

} // namespace

TEST_F(SettingsWalk, NameHeadAndSilenceOutlastALogOut) {
    openSettings();
    // Read before the rename, so the checks hold for whatever amount the account starts with.
    const int diamonds = AccountInfo::diamond;
    renameTo("Wren");
    awaitTip(LanguageConfig::Get(1653));
    expectText("_T_txt_name", "Wren");
    EXPECT_EQ(AccountInfo::diamond, diamonds - 100);

    tap("_N_btn_ghtx");
    tap("head106");
    tap("_M_btn_return");

    const auto musicPlays = [&] { return std::ranges::count(audio->sounding(), "Valkyrie") > 0; };
    // The music must be heard first; otherwise the silence after the tap would prove nothing.
    await("the music", musicPlays);
    tap("_N_checkbox_si");
    EXPECT_FALSE(musicPlays());

    logOut();
    openSettings();
    // The new login plays no music, and the switch still shows off: the silence belongs to the
    // stored settings, not to the page.
    EXPECT_FALSE(musicPlays());
    EXPECT_FALSE(isShown("_N_checkbox_si"));
    expectText("_T_txt_name", "Wren");
    EXPECT_EQ(AccountInfo::headIcon, 106);
    EXPECT_EQ(AccountInfo::diamond, diamonds - 100);
}

TEST_F(SettingsWalk, ARefusedRenameShowsTheServersReasonAndChangesNothing) {
    openSettings();
    const int diamonds = AccountInfo::diamond;
    renameTo("Rowan");
    awaitTip("Please choose another name.");
    // A refusal costs nothing, and the typed name stays in the field for another try.
    EXPECT_EQ(AccountInfo::diamond, diamonds);
    EXPECT_EQ(textOf("nameInput"), "Rowan");
}

TEST_F(SettingsWalk, ThePracticeAccountSaysWhatItIs) {
    openSettings();
    tap("_N_btn_grzx");
    // Stops here when no alert is open, as the next line reads through the pointer.
    ASSERT_TRUE(NativeAlert::current());
    EXPECT_EQ(NativeAlert::current()->content().title, "Practice account");
}

TEST_F(SettingsWalk, AReportsNumbersReachNeitherTheLogNorTheNextAccount) {
    const std::string phone = "5550177234", messenger = "8800913377";
    openSettings();
    tap("_N_btn_bugfk");
    pass(600);
    type("phoneInput", phone);
    type("messengerInput", messenger);
    tap("_N_btn_fs");
    EXPECT_EQ(expectSent(9010).as<CCMD9010>().c_tel, phone);
    // Clears the tip that follows a sent report before the walk goes on.
    TipsManager::hide();
    pass(600);

    // The server changes the user before the logout, so the next login brings another account on
    // the same device. The numbers outlast a closing of the form, but not this.
    game.session().state().set("userId", 10002);
    logOut();
    openSettings();
    tap("_N_btn_bugfk");
    waitFor("phoneInput");
    EXPECT_EQ(textOf("phoneInput"), "");
    EXPECT_EQ(textOf("messengerInput"), "");

    // Shows that the log did record the sending. Without this, an empty log would pass the checks
    // below.
    EXPECT_THAT(log(), testing::HasSubstr("Send: 9010"));
    for (const std::string& secret : {phone, messenger, std::string(AccountInfo::signStr)})
        EXPECT_THAT(log(), testing::Not(testing::HasSubstr(secret)));
}
