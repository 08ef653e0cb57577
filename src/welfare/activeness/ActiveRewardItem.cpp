/*
 * Fills one mission row from its data.
 */
#include "welfare/activeness/ActiveRewardItem.h"

#include "core/color/ColorTxt.h"

void ActiveRewardItem::onInitView() {
    // showItem writes into this, so it must exist before a mission is shown.
    words = make<ColorTxt>(t("_N_Lbl_rwnr").get());
    ItemCell::onInitView();
}

void ActiveRewardItem::showItem(const ActiveRewardContentCfg& mission) {
    name = "mission" + std::to_string(mission.id);
    words->setTxt(mission.contenStr);
    setText("_N_Lbl_hydhd", std::to_string(mission.allActivePoints));
    setText("_N_Lbl_wcd", std::to_string(mission.hashFinishTimes) + "/" + std::to_string(mission.missionTimes));
    // Either the count or the tick is visible: 2/3 shows the count, 3/3 the tick.
    setShown("_N_Lbl_wcd", !mission.isDone());
    setShown("_N_cav_goubg", mission.isDone());
}
