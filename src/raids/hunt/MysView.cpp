/*
 * Paints the hunt record that the model holds. Each MYS_INFO_CHANGE and each activation runs
 * showHunt, which hands the record on to the guardian, the times and the ten places; without a
 * record the page stays as it is. Taps go to MysCtrl or to the two local handlers, which read the
 * model afresh at the tap. The two countdowns outlast a single painting, so showTimes stops them
 * before it decides anew what their labels say.
 */
#include "raids/hunt/MysView.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "engine/base/fraction.h"
#include "guild/GuildController.h"
#include "raids/bossFaceRules.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/hunt/MysInstance.h"
#include "raids/hunt/MysMgr.h"
#include "tips/priceQuestion.h"
#include "tips/warn.h"

namespace {

constexpr int huntPicture = 26, placeCount = 10, clearPriceValue = 213;
constexpr std::string_view flightLine = "_L_label_timer1", coolDownLine = "_L_label_fight_time";

std::string placeName(int number) {
    return "_N_bitmap_player" + std::to_string(number);
}

// A missing hunt and a hunt found by somebody else get the same warning. For the finder with 3
// members, places 1 to 3 do nothing, and a tap on place 4 asks for the invitation view.
void onPlaceTapped(int number) {
    const std::optional<SCMD5400>& hunt = MysMgr::getInstance()._scmd;
    if (!hunt || hunt->e_own_name != AccountInfo::nickName)
        warn(LanguageConfig::phrase("只有发现者才能邀请朋友哦"));
    else if (number > std::ssize(hunt->i_memeber))
        GameDispatcher::sendNotify(MysInstance::SHOW_INVITE_VIEW);
}

void offerClearing() {
    const std::optional<SCMD5400>& hunt = MysMgr::getInstance()._scmd;
    if (!hunt)
        return;
    // A cool-down that ends in this very second counts as over, so no price is asked for it.
    if (hunt->g_cd_time > TimeMgr::getInstance().serverTimeSec())
        askDiamondPrice(EntryMgr::getInstance().getSysInt(clearPriceValue),
                        {&MysCtrl::getInstance(), &MysCtrl::clear_cd});
    else
        warn(LanguageConfig::phrase("不需要清除cd"));
}

} // namespace

void MysView::init() {
    ContentView::init();
    setBackgroundKey(huntPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("mys/mys_dun_room.ui");
}

void MysView::onInitView() {
    healthBar = q("_bar", q("guardian"));
    bindTouchEvent("_btn_fight", {&MysCtrl::getInstance(), &MysCtrl::fight});
    bindTouchEvent("_btn_cleanup", &offerClearing);
    for (int number = 1; number <= placeCount; ++number) {
        // The number is captured by value, since the loop variable is gone when the tap comes.
        bindTouchEvent(placeName(number), {this, [number] { onPlaceTapped(number); }});
        hide(placeName(number));
    }
}

void MysView::listen(Listening& on) {
    on.notification(MysInstance::MYS_INFO_CHANGE, {this, &MysView::showHunt});
}

void MysView::askServer() {
    GuildController::getInstance().requestMembers(); // for an invitation
}

void MysView::showHunt() {
    const std::optional<SCMD5400>& hunt = MysMgr::getInstance()._scmd;
    if (!hunt)
        return;
    showGuardian(*hunt);
    showTimes(*hunt);

    const List<SCMD5400Member>& members = hunt->i_memeber;
    setText("_L_label_faxianzhe", LanguageConfig::phrase("发现者:{0}", hunt->e_own_name));
    setText("_L_label_cyrs", LanguageConfig::phrase("参与人数:{0}/{1}", members.size(), hunt->h_max_member.value));
    for (int number = 1; number <= placeCount; ++number) {
        const Ref<Sprite> place = container(placeName(number));
        const bool isTaken = number <= std::ssize(members);
        // With 3 members and a maximum of 5, places 1 to 3 are taken, 4 and 5 stand free, and 6 to
        // 10 are hidden.
        place->setVisible(isTaken || number <= hunt->h_max_member.value);
        showPlace(place, isTaken ? &members[number - 1] : nullptr);
    }
}

void MysView::showGuardian(const SCMD5400& hunt) {
    const BossFace face = BossFace::ofGroup(hunt.b_monster_group_id);
    setText("_L_label_bossname", face.name);
    setText("_L_label_bosslv", face.levelAfter("Lv."));
    bitmap("_N_bitmap_monster")->load(face.head);
    setText("_L_label_zongxuezhi", healthText(hunt.c_hp, hunt.d_max_hp));
    healthBar->setScaleX(fraction(hunt.c_hp, hunt.d_max_hp));
}

void MysView::showTimes(const SCMD5400& hunt) {
    const double now = TimeMgr::getInstance().serverTimeSec();
    // Serves both a guardian who has fled already and one whose time runs out while the page shows
    // it.
    const Handler<> fled{this, [this] { setText(flightLine, LanguageConfig::phrase("已逃走")); }};
    flight.stop();
    t(flightLine)->setColor(hunt.c_hp == 0 ? Color::COLOR_RED : Color::COLOR_GREEN);
    // Death is tested before time, so a slain guardian still reads as slain after his end time has
    // passed.
    if (hunt.c_hp == 0)
        setText(flightLine, LanguageConfig::phrase("已击杀"));
    else if (hunt.f_end_time < now)
        fled();
    else
        flight.start(t(flightLine), hunt.f_end_time,
                     {.wording = [](const std::string& time) { return LanguageConfig::phrase("{0} 逃走", time); },
                      .ended = fled});

    const Handler<> rested{this, [this] { setText(coolDownLine, TimeUtil::secondToTimeStr(0)); }};
    coolDown.stop();
    if (hunt.g_cd_time < now)
        rested();
    else
        coolDown.start(t(coolDownLine), hunt.g_cd_time, {.ended = rested});
}

// A null member means a free place. Picture, level, name and bar are then emptied, so nothing
// remains of a member painted there before.
void MysView::showPlace(const Ref<Sprite>& place, const SCMD5400Member* member) {
    for (const char* part : {"_N_bitmap_player", "_bar_bg", "_N_canvas_bg_lv"})
        setShown(q(part, place), member != nullptr);
    setShown(q("_btn_add", place), !member);
    bitmap("_N_bitmap_player", place)->load(member ? heroPictures::headOfAnother(member->b_pic.value) : "");
    t("_N_lbl_lv", place)->setText(member ? "Lv." + std::to_string(member->c_lv.unsignedValue()) : "");
    t("_N_lbl_name", place)->setText(member ? member->a_name : "");
    q("_bar", place)->setScaleX(member ? fraction(member->d_rate.value, 100) : 0);
}
