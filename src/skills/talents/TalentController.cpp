/*
 * Keeps the talent entries of a login and turns server messages into badge counts, floating texts
 * and effects on the talent page. Message 1544 brings the entries: the first list is stored whole,
 * later ones replace stored entries by hero id. Message 9002 brings results, of which only a code
 * and a text are read, so the request methods note the hero in `risen` or `trained` for the answer
 * to be matched with. A repeating timer holds the stored end times against server time and reports
 * the trainings that are over.
 */
#include "skills/talents/TalentController.h"

#include "core/color/Color.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "skills/talents/Talentmanager.h"
#include "skills/talents/popups/SkillPreNewView.h"
#include "skills/talents/popups/TalentItemView.h"
#include "skills/talents/popups/TalentTipView.h"
#include "skills/talents/screen/SkillTalentNewView.h"
#include "tips/warn.h"
#include "vip/VipManager.h"

#include <algorithm>

namespace {

constexpr int talentsGate = 21;
constexpr Millis watchInterval = 1000;

struct FloatingResult {
    std::string_view word;
    int text, fontSize;
    std::uint32_t color;
    double endY;
};
constexpr std::string_view skillRaised = "skill_ok", skillFailed = "failed_to_upgrade";
constexpr FloatingResult floatingResults[] = {{"true", 1645, 26, Color::COLOR_GREEN, 350},
                                              {skillRaised, 1646, 26, Color::COLOR_GREEN, 350},
                                              {skillFailed, 1647, 52, Color::COLOR_RED, 550}};
constexpr std::pair<std::string_view, int> warnings[] = {
    {"skill_reach_max_level", 1648}, {"not_enought_item", 1711}, {"attr_reach_max_level", 1649}};

// A word found in neither table shows nothing. Both successes end at 350 and the failure at 550,
// on either side of the start at 450.
void announce(std::string_view word) {
    for (const FloatingResult& result : floatingResults)
        if (result.word == word)
            FlutterWordEffect::showWordEff({.txt = LanguageConfig::Get(result.text),
                                            .fontSize = result.fontSize,
                                            .color = result.color,
                                            .bold = true,
                                            .delay = 0.7,
                                            .sy = 450,
                                            .ty = result.endY,
                                            .alpha = 0});
    for (const auto& [refusal, text] : warnings)
        if (refusal == word)
            warn(text);
}

const SCMD1544Info* entryIn(const SCMD1544& list, int merId) {
    const auto found = std::ranges::find(list.a_talentList, Int32(merId), &SCMD1544Info::a_mercId);
    return found == list.a_talentList.end() ? nullptr : &*found;
}

// Gives the first skill slot whose level grew, or 0 for none, which `onList` takes as false.
// Attributes are not compared.
int risenSkill(const Talents& before, const Talents& now) {
    for (int slot = Talents::FIRST_SKILL; slot <= Talents::LAST_SKILL; ++slot)
        if (now.level(slot) > before.level(slot))
            return slot;
    return 0;
}

} // namespace

TalentController::TalentController()
    : page(PopKey::UI_SKILL_TALENT, {.answersTab = false}), preview(PopKey::UI_SKILL_TALENT_PREVIEW),
      tip(PopKey::TALENT_TIP) {
    _Socket.addCmdListener(1544, {this, &TalentController::onList});
    _Socket.addCmdListener(9002, {this, &TalentController::onNotice});
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_SKILL_TALENT), {this, &TalentController::openPage});
    // The VIP level sets how many trainings are allowed, so a change of it alters the badge too.
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_CHANGE, {this, &TalentController::sendBadge});
    watch.repeat(watchInterval, {this, &TalentController::reportEndedTrainings});
}

// Before the first list the blank entry is returned but not stored, so `list` stays empty and the
// server's first list is still taken whole. Afterwards it is appended, which lets `onList` find
// and replace it.
SCMD1544Info TalentController::getTalentInfoByMerId(int merId) {
    if (!list)
        return Talents().entry(merId);
    const SCMD1544Info* stored = entryIn(*list, merId);
    return stored ? *stored : list->a_talentList.emplace_back(Talents().entry(merId));
}

// `d_cd` is the training's end in server seconds, 0 for none. A training that has ended still
// counts until a list replaces its entry.
int TalentController::getCurrentUpgradeNum() const {
    const auto isTraining = [](const SCMD1544Info& entry) {
        return entry.d_cd.value > 0 && YLStartManager::getInstance().getBaseInfoByMercId(entry.a_mercId.value);
    };
    return list ? static_cast<int>(std::ranges::count_if(list->a_talentList, isTraining)) : 0;
}

int TalentController::getNowCanUpgradeNum() const {
    VipManager& vip = VipManager::getInstance();
    return vip.getTalentNumById(vip.vipLev()) - getCurrentUpgradeNum();
}

void TalentController::toUpgrade(int merId, int isAutoBuy, int isMustSucess, int upgradeId) {
    send(1536, CCMD1536{merId, isAutoBuy, isMustSucess, upgradeId});
    // Notes the slot from `skillIndex`, not `upgradeId`, so that `showResult` has a target even if
    // "skill_ok" arrives before a new list.
    risen = {merId, skillIndex};
}

void TalentController::toFinishNow(int merId, int isUseSpeedUp) {
    // `onNotice` needs this hero to decide whether the page on show should play the attribute
    // effect.
    trained = merId;
    send(1545, CCMD1545{merId, isUseSpeedUp});
}

void TalentController::tiFinisheTimer(int merId) {
    trained = merId;
    send(1546, CCMD1546{merId});
}

void TalentController::showSpeedUp(int merId) {
    speedUp->showInfo(merId);
}

void TalentController::disposeViewResource() {
    page.dispose();
    preview.dispose();
}

// Only the first list of a login brings new heroes.
void TalentController::onList(const SCMD1544& received) {
    if (!list) {
        list = received;
        return sendBadge();
    }
    // With either side empty there is nothing to merge, so the badge and the page are left as they
    // are.
    if (received.a_talentList.empty() || list->a_talentList.empty())
        return;
    for (SCMD1544Info& stored : list->a_talentList)
        if (const SCMD1544Info* newer = entryIn(received, stored.a_mercId.value)) {
            // The comparison must come before the overwrite below, which loses the old levels.
            // When no skill rose, `risen` keeps what `toUpgrade` noted.
            if (const int slot = risenSkill(Talents::of(stored), Talents::of(*newer)))
                risen = {stored.a_mercId.value, slot};
            stored = *newer;
        }
    // Sent after the merge, because the count is taken from the stored entries.
    sendBadge();
    if (SkillTalentNewView* shown = pageOnShow())
        shown->updateMerList();
}

void TalentController::onNotice(const SCMD9002& notice) {
    // A result code carries a word for `showResult`; an attribute code carries a number in its
    // text, which is parsed for the effect. Other codes are ignored.
    if (notice.a_ErrCode.value == talentRules::RESULT_CODE)
        showResult(notice.b_Content);
    else if (notice.a_ErrCode.value == talentRules::ATTRIBUTE_RAISED_CODE && pageShowing(trained))
        pageShowing(trained)->attrPlayEffect(toInt32(parseNumber(notice.b_Content)));
}

void TalentController::showResult(std::string_view word) {
    announce(word);
    // Only a raised skill has an effect on the page; the other words end with their text.
    if (word != skillRaised)
        return;
    if (SkillTalentNewView* shown = pageShowing(risen.mercId))
        shown->skillPlayEffect(Talents::skillNumber(risen.slot));
}

// The entry stays as it is, so this repeats until the server has replaced it.
void TalentController::reportEndedTrainings() {
    // Nothing is sent while offline; the stored entries are unchanged, so a later run of the timer
    // picks them up.
    if (!list || !_Socket.mainSocket().connected())
        return;
    for (const SCMD1544Info& entry : list->a_talentList)
        if (entry.d_cd.value > 0 && entry.d_cd.value <= TimeMgr::getInstance().serverTimeSec())
            tiFinisheTimer(entry.a_mercId.value);
}

void TalentController::sendBadge() const {
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_SKILL, PopKey::UI_SKILL_TALENT, getNowCanUpgradeNum()});
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_NEW_CHANGE);
}

void TalentController::openPage() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(talentsGate))
        page.show();
}

// The page may not exist yet or may be inactive; callers get null in both cases and skip their
// effects.
SkillTalentNewView* TalentController::pageOnShow() const {
    return page.get() && page.get()->isActive() ? page.get() : nullptr;
}

// With 7 asked for and hero 9 selected the result is null, so an effect does not play on the wrong
// hero. With nobody selected only 0 can match.
SkillTalentNewView* TalentController::pageShowing(int mercId) const {
    const MercBaseInfo* hero = Talentmanager::currentSelectmerVo();
    return mercId == 0 || (hero && hero->mercId == mercId) ? pageOnShow() : nullptr;
}
