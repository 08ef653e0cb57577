#include "tips/awards/AwardTip4.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/awards/awardRules.h"
#include "ui/view/fitTexts.h"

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
    fitAllTexts(*this);
}

void AwardTip4::showTip() {
    if (itemCfg)
        open();
}

void AwardTip4::fill() {
    if (!itemCfg)
        return;
    setText("_N_label_itemname", itemCfg->name);
    t("_N_label_itemname")->setColor(Color::StarColor(itemCfg->quality));
    c("_N_item_tab")->setStyle(Color::StarHeadTab(itemCfg->quality));
    setText("_N_label_itemdes", withLineBreaks(itemCfg->describe));
    setText("_N_label_itemnum", LanguageConfig::Get(ownedWords) + std::to_string(AwardSource::owned(itemCfg->id)));
    picture->loadFitted(itemCfg->IconPath);
}
