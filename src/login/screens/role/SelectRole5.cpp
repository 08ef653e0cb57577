/*
 * Shows the five cards in a horizontal strip that `showChosen` moves to the chosen slot, while
 * `markSlot` gives that slot's head its name and second description. The strip is built in
 * `placeCards`, so that has to run first.
 */
#include "login/screens/role/SelectRole5.h"

#include "login/screens/role/SelectRolePic.h"

namespace {

constexpr ListSetup stripSetup{.grid = {.rowSide = 679, .colSide = 640, .rowGap = 5},
                               .direction = ScrollDirection::horizontal,
                               .isTween = true,
                               .isShowScrollBar = false};

} // namespace

// A pivot of half the difference centres a card in its cell: at a width of 440 it is (440 - 640) /
// 2 = -100, which shifts the card 100 to the right.
void SelectRole5::placeCards() {
    strip = make<SelectRolePicList>(stripSetup, q("_N_bitmap_bigheadlist"));
    strip->name = "cardStrip";
    strip->touchable = false;
    // The card is the carousel's too, and narrower than a cell.
    for (const Ref<SelectRolePic>& card : cards)
        card->setPivotX((card->width() - stripSetup.grid.colSide) / 2);
    strip->data().addItems(cards);
}

void SelectRole5::markSlot(std::size_t slot, bool chosen) {
    const Control<Sprite> holder = head(slot);
    q("_N_bitmap_namebg", holder)->setVisible(chosen);
    t("_N_label_name", holder)->setText(chosen ? rows[slot].name : "");
    t("_N_label_cardes", holder)->setText(chosen ? rows[slot].des2 : "");
}

void SelectRole5::showChosen(std::size_t slot) {
    setText("_N_jsjs", rows[slot].name);
    strip->moveTo(static_cast<int>(slot));
}
