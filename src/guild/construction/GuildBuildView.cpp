/*
 * Offers the kinds of donation and shows the guild's level, its progress and the donation log.
 * `onInitView` builds the fixed parts; the three show methods then redraw from what `GuildManager`
 * holds, each on its own event and all together in `onActive`. `askServer` only sends requests, so
 * new data reaches the page through those events.
 */
#include "guild/construction/GuildBuildView.h"

#include "core/color/ColorTxt.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/guildRules.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "tips/warn.h"

namespace {

constexpr int donatedAlreadyText = 1735, giveText = 1736, goldText = 1737, diamondsText = 1738, gainText = 1739;
constexpr int goldItem = 530, diamondItem = 532;
constexpr std::uint32_t goldColor = 0xFFD569, diamondColor = 0x00FFFF;
constexpr QVLayout logRows{.ItemWidth = 280, .ItemHeight = 40, .PageSize = 5, .RowSpace = 0};

struct DonationLook {
    int GuildBuildCostVo::*price;
    std::uint32_t priceColor;
    int currencyText, item;
    std::string_view picture{}; // in place of the item's
};
// The order matters: entry 0 dresses the first row of the cost table and the controls whose names
// end in 1. The third is paid in diamonds like the second and differs only in its picture.
constexpr DonationLook looks[] = {
    {&GuildBuildCostVo::gold, goldColor, goldText, goldItem},
    {&GuildBuildCostVo::diamond, diamondColor, diamondsText, diamondItem},
    {&GuildBuildCostVo::diamond, diamondColor, diamondsText, diamondItem, "Assets/GoodsIcon/81.png"},
};

// An unknown membership counts as not having donated.
bool hasDonatedToday() {
    const std::optional<SCMD1100>& membership = GuildManager::getInstance().helpInfo();
    return membership && membership->j_hasBuildGuild.value == 1;
}

// Asks at the moment of the tap, not when the button is bound, so a donation made in between is
// noticed.
void donate(int kind) {
    if (hasDonatedToday())
        warn(donatedAlreadyText);
    else
        GuildController::getInstance().toBuild(kind);
}

} // namespace

void GuildBuildView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_build.ui");
}

void GuildBuildView::onInitView() {
    // Must be read before `showProgress` first changes the bar, since later the width would
    // already be a scaled one.
    fullBarWidth = q("_N_bitmap_pro")->width();
    donations = make<GuildNoticList>(logRows);
    donations->IsResetScrollPos = false;
    replaceElement(donations, q("_N_label_note"));
    bitmap("_N_bitmap_bg_build")->load("Assets/GoodsIcon/guildbuild/1.png");
    const std::vector<GuildBuildCostVo> kinds = GuildManager::getInstance().getBuildCosts();
    // Stops at the shorter of the two: a cost row without a look is not offered, and a look
    // without a cost row leaves its button unbound.
    for (std::size_t index = 0; index < std::min(kinds.size(), std::size(looks)); ++index)
        offerDonation(index, kinds[index]);
}

void GuildBuildView::offerDonation(std::size_t index, const GuildBuildCostVo& kind) {
    const DonationLook& look = looks[index];
    const std::string number = std::to_string(index + 1);
    TextField& label = *t("_N_label_cost" + number);
    const Ref<ColorTxt> cost = make<ColorTxt>(&label);
    cost->setTxtArr({{LanguageConfig::Get(giveText)},
                     {std::to_string(kind.*look.price), look.priceColor},
                     {LanguageConfig::Get(look.currencyText)}});
    // Centres the text by its measured width, so the phrases must be set first. On a label at 100
    // that is 120 wide, a text of 80 starts at 120.
    cost->setX(label.x() + (label.width() - cost->_width) / 2);
    setText("_N_label_add" + number, LanguageConfig::substitute(gainText, kind.devote));
    // The quality comes from the item even where another picture replaces its icon. Without the
    // item the frame is left as it is.
    if (const ItemCfg* item = ItemManager::getInstance().get_cfg(look.item))
        CardFrame(*this, {"_N_canvas_bg_icon" + number, "_N_bitmap_icon" + number})
            .showPicture(look.picture.empty() ? item->IconPath() : std::string(look.picture), item->quality);
    // Copies the id, because `kind` refers to a list that lives only as long as `onInitView` runs.
    bindTouchEvent("_N_btn_build" + number, {this, [id = kind.id] { donate(id); }});
}

void GuildBuildView::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, &GuildBuildView::showWhetherDonated});
    on.notification(GuildEvent::GUILD_INFO_CHANGE, {this, &GuildBuildView::showProgress});
    on.notification(GuildEvent::GUILD_BUILD_NOTIC_CHANGE, {this, &GuildBuildView::showDonations});
}

void GuildBuildView::onActive() {
    showWhetherDonated();
    showProgress();
    showDonations();
}

void GuildBuildView::askServer() {
    // Keeps the note about an empty log away until `showDonations` runs again and decides.
    hide("noDonations");
    GuildController::getInstance().requestDetails();
    GuildController::getInstance().toGetBuildNotic();
}

// A tap on a button that is switched off tells why.
void GuildBuildView::showWhetherDonated() {
    for (int number = 1; number <= std::ssize(looks); ++number)
        b("_N_btn_build" + std::to_string(number))->setGreyedOut(hasDonatedToday());
}

void GuildBuildView::showProgress() {
    const std::optional<SCMD1110>& guild = GuildManager::getInstance().myGuildInfo();
    // Without a guild the default state gives an empty label and a bar of width 0.
    const guildRules::Construction state =
        guild ? guildRules::construction(guild->l_guildLv.value, guild->k_guildDevote.value)
              : guildRules::Construction();
    setText("_N_label_Lv", guild ? LanguageConfig::phrase("LV.{0}", guild->l_guildLv.toString()) : "");
    setText("_N_label_devote", state.label);
    q("_N_bitmap_pro")->setWidth(fullBarWidth * state.share);
}

void GuildBuildView::showDonations() {
    const SCMD1155 log = GuildManager::getInstance().noticInfo().value_or(SCMD1155());
    setShown("noDonations", log.a_guildNoticList.empty());
    donations->setItems(log.a_guildNoticList);
}
