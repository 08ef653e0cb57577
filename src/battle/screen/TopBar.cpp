#include "battle/screen/TopBar.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/SceneType.h"
#include "battle/screen/playOnce.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"

namespace {

constexpr int exploredText = 944, movesText = 945, enemyText = 948;
constexpr int fewActionPoints = 15;
constexpr std::uint32_t completeColor = 0xFFFE36;

constexpr auto reminderPath = "Assets/Effects/ui/explore/tixing.atf";
constexpr Point reminderOffset{60, 5};
constexpr double reminderFrameRate = 25;

} // namespace

void TopBar::setType(int copyType) {
    namesEnemy = copyType == SceneType::PVP || copyType == SceneType::GUILD_BATTLE;
    screen.hide("_N_canvas_namebg", "_N_label_name");
    if (!namesEnemy)
        showProgress(copyType != SceneType::BOSS_ATTACK && copyType != SceneType::WORLD_BOSS);
    isIntroduction = copyType == SceneType::FALSE_BATTLE;
    showWayOut();
}

// From the introduction there is nothing to return to yet.
void TopBar::showWayOut() {
    screen.setShown("_btnReturn", !isIntroduction || MinorController::getInstance().isStuck());
}

void TopBar::showProgress(bool shown) {
    screen.setShown("_N_label_disrate", shown);
    screen.setShown("_N_label_move", shown);
}

void TopBar::update(int explorationRate) {
    const MSSceneManger& stages = MSSceneManger::getInstance();
    const CopyVo* copy = stages.getCopyVo(stages.sceneId);
    const int ownRate = stages.explorationRate(), rate = explorationRate >= 0 ? explorationRate : ownRate;

    showWayOut();
    screen.setText("_N_label_mapname", copy ? copy->name : "");
    screen.setText("_N_label_disrate", LanguageConfig::Get(exploredText) + std::to_string(rate) + '%');
    screen.t("_N_label_disrate")->setColor(ownRate == 100 ? completeColor : Color::COLOR_GREEN);
    screen.setText("_N_label_move", LanguageConfig::Get(movesText) + std::to_string(stages.actionPower));
    screen.t("_N_label_move")->setColor(stages.actionPower <= fewActionPoints ? Color::COLOR_RED : Color::COLOR_GREEN);
    remindOf(rate);
}

void TopBar::remindOf(int rate) {
    const auto label = screen.t("_N_label_disrate");
    if (rate % 10 != 0 || rate == 0 || rate > 100 || rate == remindedRate || !label->visible())
        return;
    remindedRate = rate;
    if (reminder.expired())
        reminder = playOnce(*label->parent(), reminderPath,
                            {label->x() + reminderOffset.x, label->y() + reminderOffset.y}, reminderFrameRate);
}

void TopBar::showEnemy(const std::string& name) {
    if (!namesEnemy || name.empty())
        return;
    showProgress(false);
    screen.show("_N_canvas_namebg", "_N_label_name");
    screen.setText("_N_label_name", name + LanguageConfig::Get(enemyText));
}
