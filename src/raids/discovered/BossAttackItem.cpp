/*
 * Fills one row with a discovered boss and sets its button and countdown to match the boss's
 * state. onInitView sets up what does not depend on the record. showItem then writes a record into
 * the controls and ends with showState, which derives the state from the record and the server's
 * clock.
 */
#include "raids/discovered/BossAttackItem.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "raids/bossFaceRules.h"
#include "raids/cards/specialMark.h"
#include "raids/discovered/BossAttackController.h"
#include "raids/discovered/bossListRules.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int healthCaptionText = 1317, killerText = 812, nobodyText = 813, finderText = 814, leftText = 819;
constexpr int fightText = 816, killedText = 817, fledText = 818;
constexpr std::string_view attackButton = "_L_btn_zdbtn", timeLine = "_L_label_timer1";

} // namespace

void BossAttackItem::onInitView() {
    setText("_L_label_zhandouli", LanguageConfig::Get(healthCaptionText));
    // The id is read at the tap, not at the binding, so this one binding serves whichever boss the
    // row holds by then.
    bindTouchEvent(attackButton,
                   {this, [this] { BossAttackController::getInstance().sendFightRequest(data()->a_bossId); }});
    ItemCell::onInitView();
}

void BossAttackItem::showItem(const SCMD2207Node& boss) {
    name = "boss" + std::to_string(boss.a_bossId);
    const BossFace face = BossFace::ofGroup(boss.b_mgId);
    setText("_L_label_bossname", face.name);
    setText("_L_label_bosslv", face.levelAfter("Lv."));
    bitmap("_L_icon_bossicon")->load(face.head);
    showSpecialMark(*bitmap("_N_teshuboss2"), boss.j_bosstype);
    setText("_L_label_zongxuezhi", healthText(boss.c_power, boss.d_totalPower));
    setText("_L_label_faxianzhe", LanguageConfig::Get(finderText) + boss.g_discoverName);
    setText("_L_label_zdhhs", LanguageConfig::Get(killerText) +
                                  (boss.i_ksName.empty() ? LanguageConfig::Get(nobodyText) : boss.i_ksName));
    showState(boss);
}

void BossAttackItem::showState(const SCMD2207Node& boss) {
    using enum bossListRules::State;
    // The state is taken once, so the button's text, its usability and the time line cannot
    // disagree if the clock moves on.
    const auto state = bossListRules::stateOf(boss, TimeMgr::getInstance().serverTimeSec());
    setText(attackButton, LanguageConfig::Get(state == alive ? fightText : state == killed ? killedText : fledText));
    setUsable(*b(attackButton), state == alive);
    setShown(timeLine, state == alive);
    // The row may have been filled with a living boss before, and that countdown would go on
    // running for a killed or fled one.
    if (state != alive)
        return timeLeft.stop();
    // The wording puts the time and leftText into the same label, so emptying that label at the
    // end removes both.
    timeLeft.start(t(timeLine), boss.e_time,
                   {.format = TimeUtil::Format::Colons,
                    .wording = [](const std::string& time) { return time + LanguageConfig::Get(leftText); },
                    .ended = {this, [this] { setText(timeLine, ""); }}});
}
