#include "tips/awards/AwardTip3.h"

#include "engine/base/singleton.h"
#include "tips/awards/AwardList.h"
#include "tips/awards/awardRules.h"
#include "ui/view/fitTexts.h"

namespace {

constexpr Point listPlace{50, 25};

std::string kindOf(const SCMD1299Info& entry) {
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
           .isNews = true,
           .closeButton = "_btn",
           .closeText = 634});
}

void AwardTip3::onInitView() {
    fitAllTexts(*this);
    list = c("_tab")->add<AwardList>();
    list->setPosition(listPlace.x, listPlace.y);
}

void AwardTip3::showTip(const std::vector<SCMD1299Info>& entries, std::string_view title) {
    if (!isPop())
        held.clear();
    if (held.empty())
        heldTitle = title;
    gatherAwards(held, entries);
    open();
}

void AwardTip3::fill() {
    setText("_txt1", heldTitle);
    list->data().update(held, kindOf);
}

void AwardTip3::onClose() {
    if (list)
        list->removeAll();
}
