/*
 * Shows the table data of the item in `itemCfg` together with the number owned. The item is looked
 * up twice, in `showTip` to decide whether to open and in `fill` to draw, so `itemCfg` must stay
 * as it is until the card has been filled.
 */
#include "tips/awards/AwardTip4.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/awards/AwardSource.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr int closeWord = 634, ownedWords = 1353;

} // namespace

AwardTip4& AwardTip4::getInstance() {
    static auto& instance = forever(new Ref<AwardTip4>(make<AwardTip4>()));
    return *instance;
}

void AwardTip4::init() {
    PopWindow::init();
    setUp({.layout = "welfare/item_tip.ui",
           .layer = PopLayer::tips,
           .centred = true,
           .closeButton = "closeBtn",
           .closeText = closeWord});
}

void AwardTip4::onInitView() {
    picture = bitmap("_N_bitmap_icon");
}

void AwardTip4::showTip() {
    // An unknown id opens nothing, and a card already open stays as it was.
    if (AwardSource::item(itemCfg))
        open();
}

void AwardTip4::fill() {
    const std::optional<AwardSource::Item> item = AwardSource::item(itemCfg);
    if (!item)
        return;
    setText("_N_label_itemname", item->name);
    // Name colour and header style both come from the quality, so they change together.
    t("_N_label_itemname")->setColor(Color::StarColor(item->quality));
    c("_N_item_tab")->setStyle(Color::StarHeadTab(item->quality));
    setText("_N_label_itemdes", withLineBreaks(item->describe));
    // Asked anew at each fill, so the number is that of the moment of drawing.
    setText("_N_label_itemnum", LanguageConfig::Get(ownedWords) + std::to_string(AwardSource::owned(item->id)));
    picture->loadFitted(item->IconPath);
}
