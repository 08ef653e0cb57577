/*
 * Shows gathered rewards under a title. `getInstance` serves lists shown on request, where
 * `showTip` replaces the content at once; `tellReceived` keeps a separate window for each title
 * and opens it through News. Either way `held` is the full content, and `fill` passes it to the
 * list.
 */
#include "tips/awards/AwardTip3.h"

#include "engine/base/singleton.h"
#include "tips/News.h"
#include "tips/awards/AwardList.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr Point listPlace{50, 25};

std::string kindOf(const SCMD1299Info& entry) {
    // The colon keeps keys apart: type 1 with id 23 and type 12 with id 3 would otherwise both
    // read "123".
    return entry.a_type.toString() + ':' + entry.b_cfg.toString();
}

} // namespace

AwardTip3& AwardTip3::getInstance() {
    static auto& instance = forever(new Ref<AwardTip3>(make<AwardTip3>()));
    return *instance;
}

void AwardTip3::init() {
    PopWindow::init();
    setUp({.layout = "welfare/welfare_award_tips3.ui",
           .layer = PopLayer::tips,
           .veil = Veil::night,
           .closeButton = "_btn",
           .closeText = 634});
}

void AwardTip3::onInitView() {
    list = c("_tab")->add<AwardList>();
    list->setPosition(listPlace.x, listPlace.y);
}

void AwardTip3::showTip(const std::vector<SCMD1299Info>& entries, std::string_view title) {
    heldTitle = title;
    held.clear();
    gatherAwards(held, entries);
    open();
}

void AwardTip3::tellReceived(const std::vector<SCMD1299Info>& entries, std::string_view title) {
    static auto& lists = forever(new std::map<std::string, Ref<AwardTip3>, std::less<>>);
    auto list = lists.find(title);
    if (list == lists.end()) {
        list = lists.emplace(title, make<AwardTip3>()).first;
        list->second->heldTitle = title;
    }
    list->second->tell(entries);
}

void AwardTip3::tell(const std::vector<SCMD1299Info>& entries) {
    // While the list is unread, new rewards add to it: 100 gold and then 50 show as 150. Once
    // read, it starts empty.
    if (!News::getInstance().isUnread(*this))
        held.clear();
    gatherAwards(held, entries);
    News::getInstance().tell({this, &AwardTip3::open}, this);
}

void AwardTip3::fill() {
    setText("_txt1", heldTitle);
    list->data().update(held, kindOf);
}

void AwardTip3::onClose() {
    // A logout can come before the layout has made the list.
    if (list)
        list->removeAll();
}
