/*
 * Draws one reward as a row, with the name, picture and colours that `awardLook` finds for its
 * type and id. The entry and the layout may come in either order: both `setInfo` and `onInitView`
 * call `showEntry`, which draws once it has the two.
 */
#include "tips/awards/AwardItem.h"

#include "core/tables/LanguageConfig.h"
#include "engine/text/utf.h"
#include "tips/awards/AwardSource.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr double countSize = 28, descriptionSize = 24, smallestReadableSize = 18;
constexpr std::uint32_t countColor = 0xFECE02;

// A description may shrink to fit its label. One that would become unreadable loses its last words instead.
std::string shortenedFor(const TextField& label, std::string text) {
    TextFormat smallest = label.format();
    smallest.size = smallestReadableSize;
    smallest.autoScale = false;
    // Measures at the smallest size without auto-scaling, so the height tells whether the text
    // would still overflow when shrunk as far as allowed.
    const auto trial = make<TextField>(label.width(), label.height(), text, smallest);
    while (!text.empty() && trial->textHeight() > label.height()) {
        const std::size_t blank = text.find_last_of(" \n");
        // Each turn drops the last blank and what follows it: "a fine old sword" becomes "a fine
        // old...". Without a blank it drops one whole character, so every turn shortens the text
        // and the loop ends.
        text.resize(blank != text.npos ? blank : utf::first(text, utf::length(text) - 1).size());
        trial->setText(text + "...");
    }
    return trial->text();
}

} // namespace

void AwardItem::init() {
    ModuleBaseView::init();
    setUiRPath("welfare/welfare_award_item.ui");
}

void AwardItem::onInitView() {
    picture = bitmap("_itemPic");
    t("_txt4")->setFontSize(countSize);
    bindTouchEvent("_itemPic", {this, &AwardItem::onPictureTap});
    showEntry();
}

void AwardItem::setInfo(const SCMD1299Info& value) {
    entry = value;
    showEntry();
}

void AwardItem::showEntry() {
    if (!picture || !entry)
        return;
    const AwardLook look = awardLook(entry->a_type.value, entry->b_cfg.value);
    picture->loadFitted(look.picture);
    setText("_txt2", look.name);
    t("_txt2")->setColor(look.nameColor);

    const std::string count = LanguageConfig::phrase("x{0}", entry->c_num);
    if (look.description)
        showFirstLine(shortenedFor(*t("_txt3"), *look.description), descriptionSize, Color::COLOR_WHITE);
    else
        showFirstLine(count, countSize, countColor);
    // With a description the count moves here from the first line; without one this label is
    // emptied, so that no earlier count stays in it.
    setText("_txt4", look.description ? count : "");

    setShown("_jy", look.rank > 0);
    if (look.rank > 0)
        c("_jy")->setStyle(Color::rankStytle(look.rank));
}

void AwardItem::showFirstLine(std::string_view text, double size, std::uint32_t color) {
    const auto label = t("_txt3");
    label->setText(text);
    label->setFontSize(size);
    label->setColor(color);
}

void AwardItem::onPictureTap() {
    if (entry && entry->a_type.value == AwardType::hero)
        AwardSource::showHero(entry->b_cfg.value);
}
