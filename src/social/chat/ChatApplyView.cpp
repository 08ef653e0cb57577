/*
 * Adds two buttons to the requests page that decide every listed application in one call. The ids
 * are gathered at the press, so lines that came after the page opened count too.
 */
#include "social/chat/ChatApplyView.h"

#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/board/ChatMgr.h"

namespace {

constexpr int acceptAllText = 1324, refuseAllText = 1325;

void decideAll(bool accepted) {
    std::vector<int> applicants;
    for (const ChatVo& line : ChatMgr::getInstance().getListByType(ChatVo::TYPE_APPLY))
        applicants.insert(applicants.begin(), line.accountId);
    if (applicants.empty())
        return;
    if (accepted)
        GuildController::getInstance().acceptApplicants(applicants);
    else
        GuildController::getInstance().refuseApplicants(applicants);
}

} // namespace

void ChatApplyView::onInitView() {
    RequestsPage::onInitView();
    setText("_N_btn_accept", LanguageConfig::Get(acceptAllText));
    setText("_N_btn_refuse", LanguageConfig::Get(refuseAllText));
    bindTouchEvent("_N_btn_accept", {this, [] { decideAll(true); }});
    bindTouchEvent("_N_btn_refuse", {this, [] { decideAll(false); }});
}
