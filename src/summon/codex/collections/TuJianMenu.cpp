/*
 * Labels one button for each bonus group and turns a tap into a `SELECT_TYPE` notification, which
 * `TuJian` answers.
 */
#include "summon/codex/collections/TuJianMenu.h"

#include "core/notify/GameDispatcher.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/TuJianMessage.h"

void TuJianMenu::init() {
    BaseView::init();
    setUiRPath(LAYOUT);
}

void TuJianMenu::onInitView() {
    for (int group = 0; group < TuJianCmd::groupCount; ++group) {
        // Groups count from zero and buttons from one: group 0 sits on `_N_btn_panelchoose_1`.
        const std::string button = "_N_btn_panelchoose_" + std::to_string(group + 1);
        setText(button, TuJianCmd::getArrtiTypeDes(group));
        bindTouchEvent(button, {this, [group] { GameDispatcher::sendNotify(TuJianMessage::SELECT_TYPE, group); }});
    }
}
