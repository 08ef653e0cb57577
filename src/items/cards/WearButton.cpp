/*
 * Places a floating button beside an item and words it by the item's wearer. An attach must come
 * before offer, which uses the button and panel directly.
 */
#include "items/cards/WearButton.h"

#include "ui/widgets/CaptionButton.h"

void WearButton::attach(Ref<CaptionButton> itself, Words faces) {
    attach(itself, itself, std::move(faces));
}

void WearButton::attach(Ref<CaptionButton> wearButton, Ref<DisplayObject> holder, Words faces) {
    button = std::move(wearButton);
    panel = std::move(holder);
    words = std::move(faces);
    menu.attach(panel);
}

void WearButton::offer(Point place, int wearer) {
    offeredWearer = wearer;
    button->setText(takesOff() ? words.takeOff : words.putOn);
    panel->setPosition(place.x, place.y);
    menu.open();
}

void WearButton::closeUnlessWornBy(int wearer) {
    // An offer for an unworn item stays open only for wearer 0.
    if (wearer != offeredWearer)
        close();
}

void WearButton::setHero(int mercId) {
    // Setting the same hero again leaves the menu as it is.
    if (std::exchange(hero, mercId) != mercId)
        close();
}
