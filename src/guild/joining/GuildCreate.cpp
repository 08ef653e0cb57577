/*
 * Runs the form for founding a guild: a way to pay, an icon and a name. `choosePayment` decides
 * which icons are free and then moves the choice to the first icon of that option, so `payment`
 * and `icon` fit together whenever `create` sends them.
 */
#include "guild/joining/GuildCreate.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/guildRules.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr int nameHintText = 585, goldOptionText = 1341, diamondOptionText = 1344, createText = 1343;
constexpr int upToText = 1342, membersText = 1345, costText = 216, tenThousandText = 996;
constexpr int goldPriceValue = 16, diamondPriceValue = 17, goldLimitValue = 57, diamondLimitValue = 58;
// Icons 1 to 3 go with either payment; 4 and 5 need diamonds.
constexpr int icons = 5, iconsForGold = 3;
constexpr std::size_t longestName = 7;

std::string numbered(const char* control, int number) {
    return control + std::to_string(number);
}

} // namespace

void GuildCreate::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_create.ui");
}

void GuildCreate::onInitView() {
    writeCaptions();
    nameInput = HintedInput::over(*t("_N_label_createname_1"), LanguageConfig::Get(nameHintText));
    nameInput->name = "guildName";
    nameInput->maxChars = longestName;
    for (const int option : {CCMD1134::GOLD, CCMD1134::DIAMONDS})
        bindTouchEvent(numbered("_hitArea", option), {this, [this, option] { choosePayment(option); }});
    for (int each = 1; each <= icons; ++each)
        bindTouchEvent(numbered("_N_bitmapex_totem_", each), {this, [this, each] { chooseIcon(each); }});
    bindTouchEvent("_N_btn_creat_1", {this, &GuildCreate::create});
    // Draws the first state. `payment` must start with a value other than gold, or `choosePayment`
    // would return early and leave the form unmarked.
    choosePayment(CCMD1134::GOLD);
}

void GuildCreate::writeCaptions() {
    const EntryMgr& values = EntryMgr::getInstance();
    const auto limit = [&](int value) {
        return LanguageConfig::Get(upToText) + std::to_string(values.getSysInt(value)) +
               LanguageConfig::Get(membersText);
    };
    const std::string& cost = LanguageConfig::Get(costText);
    // The label numbers do not follow the options: 1 and 3 are the caption and price for gold, 2
    // and 4 those for diamonds.
    setText("_N_label_bg_1", LanguageConfig::Get(goldOptionText));
    setText("_N_label_membernum_1", limit(goldLimitValue));
    // Divides by a decimal number to keep parts of ten thousand: a price of 25000 becomes 2.5, not
    // 2.
    setText("_N_label_bg_3",
            cost + numberText(values.getSysInt(goldPriceValue) / 10'000.0) + LanguageConfig::Get(tenThousandText));
    setText("_N_label_bg_2", LanguageConfig::Get(diamondOptionText));
    setText("_N_label_membernum_2", limit(diamondLimitValue));
    setText("_N_label_bg_4", cost + std::to_string(values.getSysInt(diamondPriceValue)));
    setText("_N_btn_creat_1", LanguageConfig::Get(createText));
}

// Resets only the name field; payment and icon stay as the player left them.
void GuildCreate::onActive() {
    nameInput->showHint();
}

void GuildCreate::choosePayment(int option) {
    // Stores the new option and compares the old one in a single step. A tap on the present option
    // ends here, so the chosen icon is not reset.
    if (std::exchange(payment, option) == option)
        return;
    for (const int each : {CCMD1134::GOLD, CCMD1134::DIAMONDS}) {
        setShown(numbered("_N_canvas_creategou_", each), each == payment);
        c(numbered("_option", each))->setStyle(each == payment ? "RowGold" : "Row");
    }
    for (int each = 1; each <= icons; ++each)
        q(numbered("_N_bitmapex_totem_", each))->setGrey(!isFree(each));
    // Must follow the change of `payment`, since `chooseIcon` checks against it. Gold starts at
    // icon 1, diamonds at 4. Without this step, icon 5 would stay chosen after a change from
    // diamonds to gold.
    chooseIcon(payment == CCMD1134::GOLD ? 1 : iconsForGold + 1);
}

bool GuildCreate::isFree(int wanted) const {
    return wanted <= iconsForGold || payment == CCMD1134::DIAMONDS;
}

void GuildCreate::chooseIcon(int wanted) {
    // Grey icons still receive taps, and those end here.
    if (!isFree(wanted))
        return;
    icon = wanted;
    for (int each = 1; each <= icons; ++each)
        setShown(numbered("_N_canvas_logogou_", each), each == icon);
}

void GuildCreate::create() {
    const std::string guildName = nameInput->typed();
    // An empty name ends quietly, while one that fails `checkName` brings up its alert.
    if (!guildName.empty() && guildRules::checkName(guildName))
        GuildController::getInstance().foundGuild(payment, guildName, icon);
}
