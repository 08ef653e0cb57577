/*
 * Decides by a tab's key whether its page may open. Two keys go to `EntryMgr`, the guild chat goes
 * to `GuildSource`, and every other key passes.
 */
#include "pages/PanelJumpJudage.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"
#include "pages/sources/GuildSource.h"
#include "tips/question.h"

namespace {

constexpr int emblemTowerGate = 18, gemTowerGate = 19;
constexpr int joinGuildQuestion = 1161;

void openGuildPage() {
    ShowContentEvent::send(ContentType::TYPE_SOCIAL, PopKey::GUILD);
}

bool checkGuildAndOfferOne() {
    if (GuildSource::hasGuild())
        return true;
    // The refusal stands whatever the player answers: `openGuildPage` leads to the guild tab, not
    // back to the chat.
    ask(LanguageConfig::Get(joinGuildQuestion), &openGuildPage);
    return false;
}

} // namespace

// Asking can put a tip or a question on the screen, so call it only for a real attempt to open.
bool PanelJumpJudage::canOpen(int key) {
    switch (key) {
    case PopKey::GEM_COPY: return EntryMgr::getInstance().checkOpenAndShowTip(gemTowerGate);
    case PopKey::HZ_COPY: return EntryMgr::getInstance().checkOpenAndShowTip(emblemTowerGate);
    case PopKey::CHAT_PANEL: return checkGuildAndOfferOne();
    default: return true;
    }
}
