#include "tips/awards/AwardTip4.h"

#include "core/assets/ColorImageMgr.h"
#include "core/display/LayerMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/awards/awardRules.h"
#include "tips/tipDisplay.h"

namespace {

constexpr int closeWord = 634, ownedWords = 1353;

} // namespace

AwardTip4& AwardTip4::getInstance() {
    static auto& instance = forever(new Ref<AwardTip4>(make<AwardTip4>()));
    return *instance;
}

void AwardTip4::init() {
    ModuleBaseView::init();
    mask = makeVeil(ColorImageMgr::ALPHA_BLACK_88);
    setUiRPath("welfare/item_tip.ui");
}

void AwardTip4::onInitView() {
    picture = bitmap("_N_bitmap_icon");
    shrinkLongTexts(*this);
    setText("closeBtn", LanguageConfig::Get(closeWord));
    bindTouchEvent("closeBtn", {this, &AwardTip4::close});
    showTip();
}

void AwardTip4::showTip() {
    if (!picture || !itemCfg)
        return;
    setText("_N_label_itemname", itemCfg->name);
    t("_N_label_itemname")->setColor(Color::StarColor(itemCfg->quality));
    c("_N_item_tab")->setStyle(Color::StarHeadTab(itemCfg->quality));
    setText("_N_label_itemdes", withLineBreaks(itemCfg->describe));
    setText("_N_label_itemnum", LanguageConfig::Get(ownedWords) + std::to_string(AwardSource::owned(itemCfg->id)));
    picture->loadFitted(itemCfg->IconPath);

    centreOnStage(*this);
    LayerMgr::TipsLayer->addChild(mask);
    LayerMgr::TipsLayer->addChild(share(this));
}

void AwardTip4::close() {
    mask->removeFromParent();
    removeFromParent();
}
