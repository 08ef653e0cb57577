/*
 * Lets an invited player enter a friend's code and claim two awards. Each award is described by a
 * constant that names its state field in the record, its widgets and a face for each state, so one
 * `showAward` draws both. The page is redrawn on coming on show and at each new record; sending or
 * claiming does not alter it directly.
 */
#include "welfare/invites/OtherInviteCell.h"

#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "pages/rechargeQuestion.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"
#include "ui/widgets/HintedInput.h"
#include "ui/widgets/usable.h"
#include "welfare/invites/InviteModel.h"
#include "welfare/invites/InviteRequest.h"

namespace {

constexpr int promptText = 498, noCodeText = 499, codeFirstText = 500;
constexpr double codeLetterSize = 24;

struct Face {
    int text;
    // A face given by its text alone is green and cannot be touched.
    bool touchable = false;
    std::uint32_t color = Color::COLOR_GREEN;
};

struct Award {
    int type;
    // A pointer to the member, so that `stateOf` can read either award's state from the same
    // record.
    Int8 SCMD107::*state;
    const char *button, *description, *picture, *pictureFolder;
    Face open, claimable, claimed, otherwise;
};

// clang-format off
constexpr Award rechargeAward{
    InviteAward::recharge, &SCMD107::i_chongZhiAwardState, "chongZhiBtn", "contentTxt2", "icon1", "Assets/ModelPic/Player/Head/",
    {502, true, Color::COLOR_WHITE}, {503, true}, {504}, {504}};
// The open face has no touch here, unlike that of the recharge award: this button has nothing to
// offer before the award is claimable.
constexpr Award codeAward{
    InviteAward::code, &SCMD107::j_inviteCodeAwardState, "lingQuBtn", "contentTxt3", "icon2", "Assets/GoodsIcon/",
    {507}, {505, true}, {506}, {507}};
// clang-format on

int stateOf(const Award& award) {
    const std::optional<SCMD107>& invites = InviteModel::getInstance().awardData;
    // Without a record the state counts as 0 and passes through the same choice of face as a
    // received one.
    return invites ? (*invites.*award.state).value : 0;
}

const Face& faceOf(const Award& award) {
    switch (stateOf(award)) {
    case InviteState::open: return award.open;
    case InviteState::claimable: return award.claimable;
    case InviteState::claimed: return award.claimed;
    default: return award.otherwise;
    }
}

void showAward(BaseView& page, const Award& award) {
    // Without a row the description and picture keep what they had, but the button still follows
    // the state.
    if (const InviteConfigVo* row = InviteModel::getInstance().getTypeCfg(award.type)) {
        page.setText(award.description, row->desc);
        page.bitmap(award.picture)->loadFitted(award.pictureFolder + std::to_string(row->iconid) + ".png");
    }
    const Face& face = faceOf(award);
    page.setText(award.button, LanguageConfig::Get(face.text));
    setUsable(*page.b(award.button), face.touchable, face.color);
}

void claim(const Award& award) {
    InviteRequest::lingQuReq(award.type, AccountInfo::id);
}

void onRechargeAwardTap() {
    // The order matters: a claimable award is claimed whatever the code's state. Otherwise an open
    // code award means the player is told about the code first, and only after that step does the
    // button lead to the storefront.
    if (stateOf(rechargeAward) == InviteState::claimable)
        claim(rechargeAward);
    else if (stateOf(codeAward) == InviteState::open)
        warn(codeFirstText);
    else
        openStorefront();
}

} // namespace

void OtherInviteCell::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("invite/otherIinviteView.ui");
}

void OtherInviteCell::onInitView() {
    input = HintedInput::over(*t("sendTxt"), LanguageConfig::Get(promptText));
    input->name = "codeInput";
    input->setFontSize(codeLetterSize);
    input->setHAlign(HAlign::center);
    bindTouchEvent("sendBtn", {this, &OtherInviteCell::sendCode});
    bindTouchEvent(rechargeAward.button, &onRechargeAwardTap);
    // No check of the state as in the recharge handler, since claimable is the one face of this
    // award that can be touched.
    bindTouchEvent(codeAward.button, {this, [] { claim(codeAward); }});
}

void OtherInviteCell::listen(Listening& on) {
    on.notification(InviteMessage::inviteDataUpdate, {this, &OtherInviteCell::onUpdateVew});
}

void OtherInviteCell::onActive() {
    ContentView::onActive();
    onUpdateVew();
}

void OtherInviteCell::onUpdateVew() {
    showAward(*this, rechargeAward);
    showAward(*this, codeAward);
}

void OtherInviteCell::sendCode() {
    // An empty field sends nothing and raises a modal alert; other input goes out without a check
    // of its form.
    if (const std::string code = input->typed(); code.empty())
        Alert::show(LanguageConfig::Get(noCodeText), {.modal = true});
    else
        InviteRequest::sendInviteCodeReq(code);
}
