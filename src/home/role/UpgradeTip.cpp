#include "home/role/UpgradeTip.h"

#include "core/assets/heroPictures.h"
#include "core/config/AccountInfo.h"
#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/base/singleton.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "login/LoginController.h"
#include "net/CustomSocket.h"
#include "net/records/rating.h"
#include "tips/awards/AwardPicture.h"
#include "tips/tipDisplay.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

namespace {

constexpr int invitationText = 1479, rateText = 1264, laterText = 1265, thanksText = 1268;
constexpr int invitationWidth = 470, invitationHeight = 250;

bool isAppStoreBuild() {
    return ChannelFolders::PLATFORM_NAME == PlatformName::PLATFORM_APPSTORE;
}

bool isLoggedIn() {
    return LoginController::LoginProgress() == LoginController::LOGIN_STAT_MAIN_UI;
}

int costGain(const LevelRise& rise) {
    const YLChuzhanManager& levels = YLChuzhanManager::getInstance();
    const UpgradeVo *before = levels.getUpgradeVo(rise.oldLevel), *after = levels.getUpgradeVo(rise.newLevel);
    return before && after ? after->cost - before->cost : 0;
}

} // namespace

bool UpgradeTip::hasCommented = false;
bool UpgradeTip::showCommentAlert = false;

UpgradeTip& UpgradeTip::getInstance() {
    static auto& instance = forever(new Ref<UpgradeTip>(make<UpgradeTip>()));
    return *instance;
}

void UpgradeTip::init() {
    ModuleBaseView::init();
    if (isAppStoreBuild()) {
        CustomSocket::getInstance().addCmdListener(4206, {this, &UpgradeTip::onCommentStateHandle});
        Application::getInstance().invoked.add({this, &UpgradeTip::onInvoked});
        GameDispatcher::addNotify(MGEvents::EVENT_GAME_LOGINED_IN, {this, &UpgradeTip::onLogin});
        ratingAccount = AccountInfo::id;
    }
    setUiRPath("role/Role_Lvup.ui");
}

void UpgradeTip::onInitView() {
    head = add<AwardPicture>(bitmap("_N_BitmapEx_img_1"));
    shrinkLongTexts(*this);
    setText("_N_Label_gx_1", LanguageConfig::Get(1436));     // congratulations
    setText("_N_Label_sj_1", LanguageConfig::Get(1437));     // the cost cap
    setText("_N_Canvas_energy_1", LanguageConfig::Get(230)); // energy
    setText("_N_Button_ok_1", LanguageConfig::Get(305));
    bindTouchEvent("_N_Button_ok_1", {this, &UpgradeTip::onOk});
    showRise();
}

void UpgradeTip::setData(const LevelRise& value) {
    rise = value;
    showRise();
}

void UpgradeTip::showRise() {
    if (!rise || !head)
        return;
    head->setPath(heroPictures::head(AccountInfo::headIcon));
    setText("_N_Label_name_1", rise->roleName);
    setText("_N_Label_lv_1", "Lv." + std::to_string(rise->oldLevel));
    setText("_N_Label_lv_2", "Lv." + std::to_string(rise->newLevel));
    setText("_N_Label_cost_2", '+' + std::to_string(costGain(*rise)));
    const int energy = YLChuzhanManager::getInstance().getPower(rise->oldLevel, rise->newLevel);
    setText("_N_Label_cost_3", '+' + std::to_string(energy));
}

void UpgradeTip::onOk(TouchEvent& event) {
    event.stopImmediatePropagation();
    confirmed.send();
    if (!isAppStoreBuild() || !rise)
        return;
    showCommentAlert = true;
    const EntryMgr& values = EntryMgr::getInstance();
    if (rise->reaches(values.getSysInt(ACCOUNT_LEVEL)) || rise->reaches(values.getSysInt(ACCOUNT_NEXT_LEVEL)))
        getCommentState();
}

void UpgradeTip::getCommentState() {
    CustomSocket::getInstance().sendMessage(4206, CCMD4206{});
}

void UpgradeTip::onCommentStateHandle(const SCMD4206& answer) {
    Log::Add("onCommentStateHandle : " + answer.ret.toString());
    hasCommented = answer.ret.value != SCMD4206::NOT_RATED;
    Log::Add(hasCommented ? "onCommentStateHandle : 不是第一次评论" : "onCommentStateHandle : 该账号第一次评论");
    if (hasCommented || !showCommentAlert)
        return;
    Alert::show(LanguageConfig::Get(invitationText),
                {.flags = Alert::OK | Alert::CANCEL,
                 .modal = true,
                 .width = invitationWidth,
                 .height = invitationHeight,
                 .para = {.OKLabel = LanguageConfig::Get(rateText), .CancelLabel = LanguageConfig::Get(laterText)},
                 .closeHandler = {this, &UpgradeTip::rateUs}});
}

void UpgradeTip::rateUs(const CloseEvent& answer) {
    Log::Add("rate us ...");
    if (answer.detail == Alert::OK)
        reportIsDue = true;
}

void UpgradeTip::onLogin() {
    if (std::exchange(ratingAccount, AccountInfo::id) != AccountInfo::id)
        hasCommented = reportIsDue = false;
}

// A channel's own login invokes the program too, when there is no server to tell: the report then waits.
void UpgradeTip::onInvoked() {
    Log::Add(reportIsDue ? "testFlag():true" : "testFlag():false");
    if (!reportIsDue || !isLoggedIn())
        return;
    reportIsDue = false;
    send4205();
    TipsManager::show("WarnTip", LanguageConfig::Get(thanksText));
    hasCommented = true;
    Log::Add(LanguageConfig::Get(thanksText));
}

void UpgradeTip::send4205() {
    CustomSocket::getInstance().sendMessage(4205, CCMD4205{CCMD4205::RATED});
}
