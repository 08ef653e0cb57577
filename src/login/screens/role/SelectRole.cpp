/*
 * Arranges the three cards on a carousel and supplies what this pick adds to `RoleScreen`: the
 * card turn, the delayed effect, the caption colour and the filtering of the typed name.
 * `placeCards` has to come before `showChosen`, which turns the carousel made there.
 */
#include "login/screens/role/SelectRole.h"

#include "core/color/Color.h"
#include "core/display/RotateHelper.h"
#include "core/tables/LanguageConfig.h"
#include "engine/text/TextInput.h"
#include "heroes/roster/YLStartManager.h"
#include "login/nameRules.h"
#include "login/screens/role/SelectRolePic.h"

namespace {

constexpr int startText = 1400;
constexpr std::uint32_t idleCaption = 0x999999;
constexpr double cardLefts[SelectRole::slotCount] = {30, 190, 390}, cardTop = 100;
constexpr Millis effectWait = 15;

} // namespace

void SelectRole::onInitView() {
    setText("_N_btn_ksmx", LanguageConfig::Get(startText));
    RoleScreen::onInitView();
    // Taken after the base's set-up, so that the first edit is compared with the text the field
    // starts with.
    lastName = nameField->text();
}

void SelectRole::placeCards() {
    for (std::size_t slot = 0; slot < cards.size(); ++slot) {
        // Slots count from 0 but the names from 1: slot 0 is "pmerc1" at x 30, slot 2 is "pmerc3"
        // at x 390.
        cards[slot]->name = "pmerc" + std::to_string(slot + 1);
        cards[slot]->setPosition(cardLefts[slot], cardTop);
        chooseOnTouch(*cards[slot], slot);
        addChild(cards[slot]);
    }
    carousel = make<RotateHelper>(this, std::vector<Ref<DisplayObject>>(cards.begin(), cards.end()));
    carousel->setCenter(cards.front().get());
}

void SelectRole::showChosen(std::size_t slot) {
    // A hero missing from the table leaves the name as it was; the card still turns to the centre.
    if (const MercInitCfgVo* hero = YLStartManager::getInstance().getMercInitCfgVo(rows[slot].cfg))
        setText("_N_jsjs", hero->name);
    carousel->setCenter(cards[slot].get());
    effectDelay.start(effectWait, {this, [this, slot] { moveEffectTo(slot); }});
}

void SelectRole::moveEffectTo(std::size_t slot) {
    // Nothing records which card has the effect, so all are told to end it; a card without one
    // ignores that.
    for (const Ref<SelectRolePic>& card : cards)
        card->OnCircleEffEnd();
    cards[slot]->playEffect();
}

void SelectRole::allowStart(bool allowed) {
    RoleScreen::allowStart(allowed);
    control<CaptionButton>("_N_btn_ksmx")->setFontColor(allowed ? Color::COLOR_WHITE : idleCaption);
}

void SelectRole::onNameChanged() {
    lastName = nameRules::withoutEcho(lastName, nameField->text());
    // Writes back only a text that the rule has changed.
    if (lastName != nameField->text())
        nameField->setText(lastName);
}
