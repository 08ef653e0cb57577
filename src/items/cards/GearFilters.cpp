/*
 * Runs two drop menus whose button captions are themselves the stored choice. A tap on an entry
 * copies its text to the button, plays a click and calls the page's handler, which can then read
 * the choice back. attach needs the page's controls to exist and comes before the other calls,
 * which work on what it found.
 */
#include "items/cards/GearFilters.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"

namespace {

constexpr int slotWord = 291, levelWord = 1521;

} // namespace

void GearFilters::attach(BaseView& page, Handler<> onChoice) {
    chosen = std::move(onChoice);
    setUp(slots, page, "1", slotWord);
    setUp(bands, page, "2", levelWord);
}

void GearFilters::setUp(Filter& filter, BaseView& page, const std::string& number, int firstFace) {
    filter.button = page.control<CaptionButton>("_N_btn_" + number);
    filter.button->setText(LanguageConfig::Get(firstFace));
    // The listeners keep references to this object and its filter, so it must not move in memory
    // once attached.
    filter.button->addEventListener(PushButton::TRIGGERED, {this, [this, &filter] { open(filter); }});

    filter.plate = page.q("_select" + number);
    filter.menu.attach(filter.plate);
    filter.entries = page.getClassChildren<CaptionButton>(filter.plate);
    for (const Ref<CaptionButton>& entry : filter.entries) {
        // The entry's own click is off because choose plays one.
        entry->playsClick = false;
        entry->addEventListener(PushButton::TRIGGERED,
                                {this, [this, &filter, tapped = entry.get()] { choose(filter, tapped->text()); }});
    }
}

void GearFilters::setLevelsEntry(int number, std::string_view face) {
    // Entries count from 0; at() throws for a number past the last.
    bands.entries.at(number)->setText(face);
}

void GearFilters::close() {
    slots.menu.close();
    bands.menu.close();
}

// While a menu is open, a touch on either button only closes it.
void GearFilters::open(Filter& filter) {
    if (!slots.plate->visible() && !bands.plate->visible())
        filter.menu.open();
}

void GearFilters::choose(Filter& filter, std::string_view face) {
    filter.button->setText(face);
    GameDispatcher::sendNotify(EffectMessage::PlaySoundEffect, SoundRequest{.soundName = "Mouse_Click"});
    chosen();
}
