/*
 * Shows the rules of the guild battle, with a button that leads on to its main page.
 */
#include "guild/battle/GuildBattleEnterView.h"

#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"

namespace {

constexpr int firstRuleText = 1547, ruleCount = 6, enterText = 1553;

void openHall() {
    ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_MAIN);
}

} // namespace

void GuildBattleEnterView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_fight.ui");
}

void GuildBattleEnterView::onInitView() {
    // Labels count from 1 and texts from 1547, so label 1 gets 1547 and label 6 gets 1552. The
    // rule texts must therefore keep consecutive ids.
    for (int rule = 0; rule < ruleCount; ++rule)
        setText("_N_label_content_" + std::to_string(rule + 1), LanguageConfig::Get(firstRuleText + rule));
    setText("_N_btn", LanguageConfig::Get(enterText));
    bindTouchEvent("_N_btn", &openHall);
}
