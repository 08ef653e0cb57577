/*
 * Shows the next attribute's present and coming level, and either the time its training would take
 * or a running countdown with the price of finishing now. `show` keeps a copy of the talents, and
 * each `tick` works out the time and price from that copy. New talents therefore reach the panel
 * only through another `show`.
 */
#include "skills/talents/screen/AttributePanel.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "skills/talents/Talentmanager.h"
#include "skills/talents/sharedTexts.h"
#include "skills/talents/talentActions.h"
#include "skills/talents/talentTextRules.h"

namespace {

constexpr std::string_view panelName = "list3", timeField = "_N_label_time_2";
constexpr int levelText = 1637, finishText = 1638, trainText = 1639;
constexpr int timeLeftText = 1651, topLevelText = 1659;

std::string levelWords(int level) {
    return LanguageConfig::Get(levelText) + std::to_string(level);
}

} // namespace

void AttributePanel::show(const TalentAttr* attribute, const Talents& shown) {
    talents = shown;
    view.show(panelName);
    showLevels(attribute, talents.level(talentRules::nextAttribute(talents)));

    const bool isTraining = talents.trainingEnd != 0;
    setText("_N_label_time", LanguageConfig::Get(isTraining ? timeLeftText : trainingTimeText));
    view.setText("_N_btn_sj", LanguageConfig::Get(isTraining ? finishText : trainText));
    for (const char* part :
         {"_N_btn_speedup", "_N_label_cost", "_N_bitmap_diamondbg", "_N_canvas_diamond", "_N_label_diamondnum"})
        view.setShown(part, isTraining);
    // Must be set before `tick`, which otherwise returns at once. `tick` then replaces the
    // training duration that `showLevels` put in the time field.
    isCounting = isTraining;
    tick();
}

void AttributePanel::hide() {
    isCounting = false;
    view.hide(panelName);
}

void AttributePanel::tick() {
    if (!isCounting)
        return;
    // At 0 seconds left this run still writes "0" and the price; later runs return early until
    // `show` starts a new count.
    isCounting = talentActions::secondsLeft(talents) > 0;
    setText(timeField, isCounting ? TimeUtil::getTimeStr(talents.trainingEnd, TimeUtil::Format::AllUnits) : "0");
    setText("_N_label_diamondnum", std::to_string(talentActions::finishPrice(talents)));
}

void AttributePanel::showLevels(const TalentAttr* attribute, int level) {
    setText("_N_label_name", attribute ? attribute->attrName : "");
    setText("_N_label_lv_1", levelWords(level));
    setText("_N_label_att_1", attribute ? talentTextRules::bonusLine(*attribute, level) : "");

    // At the top level there is no next row, so all three fields say so. Below it they describe
    // `level + 1`: level 0 shows the bonus and duration of level 1.
    const bool isTop = level >= Talents::TOP_ATTRIBUTE_LEVEL;
    const std::string& top = LanguageConfig::Get(topLevelText);
    setText("_N_label_lv_2", isTop ? top : levelWords(level + 1));
    setText("_N_label_att_2", isTop       ? top
                              : attribute ? talentTextRules::percent(talentRules::bonus(*attribute, level + 1))
                                          : "");
    setText(timeField, isTop ? top : Talentmanager::getInstance().getCDStrByLevel(level + 1));
}

void AttributePanel::setText(std::string_view labelName, std::string_view text) {
    // The label is looked up inside this panel's own element, not in the whole view.
    view.t(labelName, view.q(panelName))->setText(text);
}
