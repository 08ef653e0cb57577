#include "treasures/runes/RuneView.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/color/ColorTxt2.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "treasures/runes/RuneCtrl.h"
#include "treasures/runes/RuneManager.h"

namespace {

constexpr int appraisalItemValue = 206, appraisalPriceValue = 207;
constexpr int diamondGrade = 4;

template <class Block>
Ref<Block> blockInPlaceOf(const Control<TextField>& label) {
    const auto block = make<Block>(&*label);
    block->name = std::exchange(label->name, {});
    return block;
}

} // namespace

void RuneView::onInitView() {
    RunePage::onInitView();
    effects = blockInPlaceOf<ColorTxt2>(t("_N_lbl_buff"));
    progress = blockInPlaceOf<ColorTxt2>(t("_N_lbl_fuwen"));
    itemCost = blockInPlaceOf<ColorTxt>(t("_N_label_good"));
    diamondCost = blockInPlaceOf<ColorTxt>(t("_N_lbl_buy"));
    // The tick, its box and the price lie in one row, which takes the taps of all three.
    bindTouchEvent("autoBuy", {this, [this] { setShown("_N_canvas_gou", !buysAutomatically()); }});
    bindTouchEvent("_N_btn_jd",
                   {this, [this] { RuneCtrl::getInstance().req_get_rune(chosenId(), buysAutomatically()); }});
    bindTouchEvent("_N_btn_fwxq", {this, [] { ShowContentEvent::send(ContentType::TYPE_RUNE, PopKey::RUNE_WEAR); }});
}

void RuneView::showWork(const ItemRef& gear) {
    RunePage::showWork(gear);
    const bool hasSlots = gear && !gear->runes.empty();
    setShown("noGear", !gear);
    setShown("_N_sprite_des", hasSlots);
    setShown("_N_btn_fwxq", hasSlots);
    setShown("_N_sprite_jd", gear && !hasSlots);
    if (hasSlots)
        showWord(*gear);
    else if (gear)
        showAppraisalCost();
}

void RuneView::showWord(const ItemBase& gear) {
    const RuneManager& words = RuneManager::getInstance();
    const RuneCfg* word = words.getRune(gear.runes_combo);
    const bool isActive = word && RuneManager::isActive(gear, word->lv);
    setText("_N_lbl_hyzy", word ? word->name : "");
    setText("_N_lbl_jh", word ? LanguageConfig::phrase(isActive ? "已激活" : "未激活") : "");
    t("_N_lbl_jh")->setColor(isActive ? Color::COLOR_GREEN : Color::COLOR_RED);
    effects->setTxtArr(words.getRuneDes(gear.runes_combo));
    progress->setTxtArr(word ? RuneManager::getItemDes(gear, word->lv) : std::vector<TextSegment>());
}

void RuneView::showAppraisalCost() {
    const EntryMgr& values = EntryMgr::getInstance();
    ItemManager& bag = ItemManager::getInstance();
    if (const ItemCfg* row = bag.get_cfg(values.getSysInt(appraisalItemValue))) {
        const int owned = bag.get_num_by_cfg_id(row->id);
        itemCost->setTxtArr(
            colorPhrase("消耗:{0}{1}", Color::COLOR_WHITE,
                        {{row->name, Color::StarColor(row->quality)},
                         {"(1/" + std::to_string(owned) + ")", owned >= 1 ? Color::COLOR_GREEN : Color::COLOR_RED}}));
    }
    diamondCost->setTxtArr(colorPhrase(
        "花费{0}自动购买", Color::COLOR_WHITE,
        {{LanguageConfig::phrase("{0}钻石", values.getSysInt(appraisalPriceValue)), Color::StarColor(diamondGrade)}}));
}
