/*
 * Awards and upgrade targets are first flattened into an `AwardRow`, and from then on the cell
 * reads only that. `isTarget` keeps the kind, because the colour of the name, the button and the
 * way a claim is sent depend on it.
 */
#include "welfare/awards/JLCellRender.h"

#include "core/assets/heroPictures.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "tips/awards/awardRules.h"
#include "ui/widgets/usable.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/sharedTexts.h"

namespace {

constexpr int claimedText = 187, notEarnedText = 254;
constexpr int currencyGrade = 5;

} // namespace

AwardRow AwardRow::of(const WelfareAwardVo& award) {
    // A hero id above 0 decides both the picture and the grade; otherwise the picture comes from
    // the icon number and the grade from the goods.
    const bool isHero = award.ylId > 0;
    return {
        .id = award.id,
        .state = award.getStatus,
        .name = award.name,
        .condition = award.describe,
        .remark = award.describe2,
        .picture = isHero ? heroPictures::head(award.icon) : "Assets/GoodsIcon/" + std::to_string(award.icon) + ".png",
        .grade = (isHero ? awardLook(AwardType::hero, award.ylId) : awardLook(AwardType::item, award.goodsId)).grade,
        .count = award.goodsNum,
        .heroId = award.ylId};
}

AwardRow AwardRow::of(const WelfareCfg& target) {
    // Types beyond `hero` take the fixed `currencyGrade` instead of the grade of their look.
    // `heroId` stays 0, so a tap on a target's picture opens nothing.
    const AwardLook look = awardLook(target.type, target.value);
    return {.id = target.id,
            .isTarget = true,
            .state = target.state,
            .name = target.name,
            .condition = target.des,
            .remark = target.des2,
            .picture = look.picture,
            .grade = target.type > AwardType::hero ? currencyGrade : look.grade,
            .count = target.num};
}

void JLCellRender::onInitView() {
    card = CardFrame(*this, {"_R_item_tab", "_R_item_pic", "_countGround", "_R_label_num"});
    setText("_B_txt", LanguageConfig::Get(claimedText));
    bindTouchEvent("_R_btn", {this, &JLCellRender::claim});
    // Bound whatever the row holds; `showHero` ignores the rows without a hero.
    bindTouchEvent({"_R_item_pic", "_R_item_tab"}, {this, &JLCellRender::showHero});
    ItemCell::onInitView();
}

void JLCellRender::showItem(const AwardRow& row) {
    name = "award" + std::to_string(row.id);
    setText("_R_label_name", row.name);
    t("_R_label_name")->setColor(row.isTarget ? Color::StarColor(row.grade) : Color::COLOR_WHITE);
    setText("_R_label_des", row.condition);
    setText("_R_label_info", row.remark);
    card.showPicture(row.picture, row.grade);
    // The badge is hidden explicitly, since the cell may have shown a row with a count before.
    if (row.count > 0)
        card.showBadge(std::to_string(row.count));
    else
        card.hideBadge();
    showState(row);
}

void JLCellRender::showState(const AwardRow& row) {
    // Any state from `claimed` upwards counts as claimed and hides the button.
    const bool isClaimable = row.state == AwardState::claimable, isClaimed = row.state >= AwardState::claimed;
    setShown("_B_got", isClaimed);
    setShown("_R_btn", !isClaimed);
    // A target's button keeps the claim text even while nothing can be claimed; an award's changes
    // its text instead.
    setText("_R_btn", LanguageConfig::Get(isClaimable || row.isTarget ? claimText : notEarnedText));
    setUsable(*b("_R_btn"), isClaimable, row.isTarget ? Color::COLOR_WHITE : Color::COLOR_GREEN);
    c("_row")->setStyle(isClaimable ? "RowGold" : "Row");
}

void JLCellRender::claim() const {
    // The kind is tested first because the two go different ways: a target's id is requested
    // directly, an award's goes out as a notification.
    if (data()->isTarget)
        WelfareRequest::getInstance().runSW(data()->id);
    else
        GameDispatcher::sendNotify(WelfareEvent::WELFARE_JL_GET, data()->id);
}

void JLCellRender::showHero() const {
    if (data()->heroId > 0)
        YLZiLiaoManager::getInstance().show_cfg(data()->heroId);
}
