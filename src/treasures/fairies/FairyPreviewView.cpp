/*
 * Shows one fairy's card, name and present level above a list of what it does at each level. The
 * fairy is taken from FairyMgr::_previewItem each time the page becomes active, so it has to be
 * set before the page opens. The card and the list are made once, in onInitView, and refilled on
 * later visits.
 */
#include "treasures/fairies/FairyPreviewView.h"

#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "items/bag/ItemManager.h"
#include "treasures/cards/FairyItem.h"
#include "treasures/cards/LevelPreviewList.h"
#include "treasures/fairies/FairyMgr.h"

namespace {

constexpr int presentLevelText = 1453;
constexpr std::string_view rowLayout = "fairy/fairy_viewitem.ui";
constexpr int rowWidth = 480, rowHeight = 78;

} // namespace

void FairyPreviewView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({rowLayout, FairyCard::LAYOUT}, {this, [this] { setUiRPath("fairy/fairy_view.ui"); }});
}

void FairyPreviewView::onInitView() {
    setText("_N_label_skilllv", LanguageConfig::Get(presentLevelText));
    card = make<FairyItem>();
    replaceElement(card, q("_N_mc"));
    list = make<LevelPreviewList>(rowLayout, rowWidth, rowHeight);
    replaceElement(list, q("_N_list"));
}

void FairyPreviewView::onActive() {
    ContentView::onActive();
    FairyMgr& fairies = FairyMgr::getInstance();
    const ItemRef fairy = fairies._previewItem;
    // Without a fairy the card and the list keep what they had.
    if (!fairy)
        return;
    const ItemCfg* row = ItemManager::getInstance().get_cfg(fairy->cfg_id);
    card->setInfo(fairy);
    pageControls::showName(*this, "_N_label_skillname", row);
    setText("_N_label_skilllv_1", "Lv." + std::to_string(fairy->strong));

    std::vector<LevelLine> lines;
    // The rows come in ascending order of level, and there is one line for each level in the
    // table, not just for those above the fairy's own. A fairy without rows gives an empty list.
    for (const FairyAttriVo& level : fairies.getAttriVos(fairy->cfg_id))
        lines.push_back({"Lv." + std::to_string(level.lv), level.des});
    list->setItems(std::move(lines));
}
