/*
 * Shows one kind of building with its cost, time and needs, and builds it from its button. The
 * figures come from the row the cell is given; the number already built and the wood needed are
 * asked of the model.
 */
#include "village/town/VillageBuildSelectItem.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "village/VillageMgr.h"
#include "village/town/buildActions.h"
#include "village/villageDisplay.h"

namespace {

constexpr Point smallPictureFoot{40, 80};
constexpr double pictureScale = 0.8;

} // namespace

void VillageBuildSelectItem::onInitView() {
    picture = StandingPicture(bitmap("_N_bitmap_icon"), smallPictureFoot, pictureScale);
    // The kind is read at the tap, since a cell can be given another one after this is bound.
    bindTouchEvent("_N_btn_choose", {this, [this] { buildActions::build(**data()); }});
    ItemCell::onInitView();
}

void VillageBuildSelectItem::showItem(const VillageBuildCfg* const& kind) {
    const VillageMgr& model = VillageMgr::getInstance();
    name = "kind" + std::to_string(kind->type);
    picture.show(kind);
    setText("_N_label_name", kind->name);
    villageDisplay::showCount(*t("_N_label_limit"), model.getBuildNumByType(kind->type), kind->max_num);
    setText("_N_label_wood", std::to_string(model.WoodNeed(*kind)));
    setText("_N_label_time", LanguageConfig::phrase("cd:{0}", TimeUtil::secondToTimeStr(kind->build_time)));
    setText("_N_label_des", kind->des);
    setText("_N_label_govlv", std::to_string(kind->main_lv_need));
}
