#include "Walk.h"

#include "core/config/AccountInfo.h"
#include "engine/app/Application.h"
#include "home/settings/SettingManager.h"
#include "login/tips/SaleTip.h"
#include "support/RecordingAudio.h"

#include <gmock/gmock.h>

namespace {

class SettingsWalk : public Walk {
protected:
    void openSettings() {
        login();
        tap("_N_btn_setting");
        waitFor("_N_btn_ghnc");
    }

    void renameTo(const std::string& name) {
        tap("_N_btn_ghnc");
        tap("nameInput");
        Application::getInstance().textTyped.send(name);
        tap("_N_btn_yes");
        tap(SaleTip::OK);
    }

    const std::shared_ptr<RecordingAudio> audio = RecordingAudio::install();
};

} // namespace

TEST_F(SettingsWalk, NameHeadAndSilenceOutlastALogOut) {
    openSettings();
    const int diamonds = AccountInfo::diamond;
    renameTo("Wren");
    expectText("_T_txt_name", "Wren");
    EXPECT_EQ(AccountInfo::diamond, diamonds - 100);

    tap("_N_btn_ghtx");
    tap("head106");
    tap("_M_btn_return");

    const auto musicPlays = [&] { return std::ranges::count(audio->sounding(), "Valkyrie") > 0; };
    await("the music", musicPlays);
    tap("_N_checkbox_si");
    EXPECT_FALSE(musicPlays());

    tap("_N_btn_zxdl");
    tap("YES");
    waitFor("loginBackground");
    openSettings();
    EXPECT_FALSE(musicPlays());
    EXPECT_FALSE(isShown("_N_checkbox_si"));
    expectText("_T_txt_name", "Wren");
    EXPECT_EQ(AccountInfo::headIcon, 106);
    EXPECT_EQ(AccountInfo::diamond, diamonds - 100);
}
