/*
 * Sends the player's call for help to the guild. The window opens with the usual call as its hint;
 * send passes the text on, closes the window and shows a tip, which a timer takes down after three
 * seconds.
 */
#include "guild/lending/GuildHJYB.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "tips/warn.h"
#include "ui/modal/TipsManager.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int callTitleText = 1340, sendText = 1320, cancelText = 46, usualCallText = 1339, calledText = 586;
constexpr std::size_t longestCall = 10;
constexpr Millis tipLife = 3000;

} // namespace

void GuildHJYB::init() {
    PopWindow::init();
    setUp({.key = PopKey::GUILD_HJYB,
           .layout = "guild/guild_callforhelp.ui",
           .style = PopManager::WIN_TYPE_PART_SCREEN1,
           .veil = Veil::dark,
           .closeButton = "_R_btn_btnClose_1",
           .closeText = cancelText});
}

void GuildHJYB::onInitView() {
    setText("_N_label_total_1", LanguageConfig::Get(callTitleText));
    input = HintedInput::over(*t("_N_label_helpcall_1"), LanguageConfig::Get(usualCallText));
    input->name = "call";
    input->maxChars = longestCall;
    bindButton("_L_btn_btnSend_1", sendText, {this, &GuildHJYB::send});
}

void GuildHJYB::listen(Listening& on) {
    clock.show(t("_N_label_time"), on);
}

void GuildHJYB::onOpen() {
    input->showHint();
}

void GuildHJYB::send() {
    // Only an emptied field stops the call, since an untouched one returns its hint.
    if (input->text().empty())
        return;
    GuildController::getInstance().callForHelp(input->text());
    close();
    warn(calledText);
    // This has to follow warn, so that current() is the tip just shown. The weak reference does
    // not keep that tip alive, and the comparison leaves a newer tip standing if one has taken its
    // place meanwhile.
    tipTime.start(tipLife, {this, [own = WeakRef<DisplayObject>(TipsManager::current())] {
                                if (const Ref<DisplayObject> tip = own.lock(); tip && tip == TipsManager::current())
                                    TipsManager::hide();
                            }});
}
