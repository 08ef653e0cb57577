/*
 * Adds the floors of a key-maze to the shared copy page. Fixed captions are set once, when the
 * layout is ready, while showCopy renews the level limit, the current floor and the list of
 * cleared floors from the stage model. The current floor is the one input for that list, which
 * keyMazeRules works out.
 */
#include "stages/info/YSCopyInfoView.h"

#include "battle/run/MSSceneManger.h"
#include "core/tables/LanguageConfig.h"
#include "stages/info/keyMazeRules.h"

namespace {

constexpr std::string_view fightButton = "_N_btn_zhandou";
constexpr int currentFloorText = 775, afterMazeLevelText = 776, clearedFloorText = 777;
constexpr std::pair<std::string_view, int> captions[] = {
    {"_N_label_yingling_1", 1375}, {"_N_label_tansuolv_1", 1376}, {"_N_tzjl", 1378},   {"_N_name", 1379},
    {"_N_jieshao", 773},           {"_N_jieshao_3", 1380},        {fightButton, 1381},
};

} // namespace

void YSCopyInfoView::init() {
    CopyPanel::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("copy/copy_key_maze.ui");
}

void YSCopyInfoView::onInitView() {
    CopyPanel::onInitView();
    for (const auto& [label, text] : captions)
        setText(label, LanguageConfig::Get(text));
    // Saved before showCopy first writes over the label, since it is shown again whenever no limit
    // is known.
    textWithoutLimit = t("_N_jieshao_2")->text();
    bitmap("_N_icon_key")->load("Assets/GoodsIcon/2022.png");
    bindTouchEvent(fightButton, {this, [this] { enterAndLock(fightButton); }});
}

void YSCopyInfoView::showCopy() {
    CopyPanel::showCopy();
    const MSSceneManger& stages = MSSceneManger::getInstance();
    const std::optional<SCMD2011> limit = stages.copyLevLimit();
    setText("_N_jieshao_2", limit ? std::to_string(limit->b_limitLev.value) + LanguageConfig::Get(afterMazeLevelText)
                                  : textWithoutLimit);

    // Progress is looked up by the area of the copy, not by its id. Without any, floor 1 counts as
    // current and no cleared floor is listed.
    const SCMD2012YCInfo* progress = stages.getYSCopyInfo(copy->areaId);
    const int current = progress ? progress->c_copyLev.value : 1;
    setText("_N_label_migongname_1", floorName(current, currentFloorText));
    showClearedFloors(current);
}

// The ending tells a current floor from a cleared one; the rest of the name is the same for both.
std::string YSCopyInfoView::floorName(int floor, int endingText) const {
    return copy->name + " " + std::to_string(floor) + LanguageConfig::Get(endingText);
}

void YSCopyInfoView::showClearedFloors(int current) {
    const std::vector<int> floors = keyMazeRules::floorsBelow(current);
    // Goes through the slots, not the floors, so that unused ones are hidden. With current at 4,
    // floors 1 to 3 fill the labels numbered 1 to 3, and 4 to 7 are hidden.
    for (int slot = 0; slot < keyMazeRules::listedFloors; ++slot) {
        const bool isUsed = slot < std::ssize(floors);
        const auto label = t("_N_cengshu" + std::to_string(slot + 1));
        setShown(label, isUsed);
        setShown("_N_biaoqian" + std::to_string(slot + 1), isUsed);
        if (isUsed) {
            label->setText(floorName(floors[slot], clearedFloorText));
            label->setColor(keyMazeRules::colourOf(floors[slot]));
        }
    }
}
