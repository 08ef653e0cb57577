// The run controller. Every battle of the game is a stage run: this enters it, takes the server's script and ends the
// run in the way of its copy type. It also sends the requests of the stage pages, and feeds the stage model.
#pragma once

#include "battle/fight/MinorViewEventCenter.h"
#include "battle/run/AwaitedScripts.h"
#include "battle/run/BattleExchange.h"
#include "battle/run/PreLoadRes.h"
#include "battle/run/StageRequests.h"
#include "tips/News.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"

struct CopyVo;

class MinorController : public Controller<MinorController>, public StageRequests, public Attention {
public:
    static constexpr int SCENE_ID_1_FALSE_BATTLE = 10000, SCENE_ID_2_FALSE_BATTLE = 10001; // the introduction

    MinorController();

    bool switchScene(int sceneId);      // false when it has refused
    bool enterPushedScene(int sceneId); // of a fight that the server has begun: a run that plays on unseen makes way
    void exitScene();                   // a run under way plays on unseen
    void requestGetAwardAndShowUI(bool toCopy = true);
    void setFree(); // ends what is left of a run behind a closed screen; one that is watched goes on

    bool isFree() const { return status == FREE && !isAboutToPlay(); }
    bool hasAward() const { return status == AWARD; }
    static bool isSceneShown();             // asking makes neither controller nor screen
    bool hasGoneOnFrom(int copyType) const; // to a run of another type, whose screen is not that feature's to leave
    const std::string& getEnemyName() const { return enemyName; }

    void setCmd(std::vector<CCMD2101Info> orders) { battles.setCmd(std::move(orders)); } // a hand battle's next turn
    int lastBattleId() const { return battles.lastBattleId(); }
    ForRole<bool> _isAutoHand; // the skill bar picks by itself

    void disposeViewResource() override;
    void dispose() override;

private:
    enum Status { FREE, STEP, AWARD };                // AWARD: the run has ended unseen
    enum class Scene { none, loadingMap, populated }; // what the copy screen holds of the run

    void feedStageModel();
    bool isAboutToPlay() const { return runCopy && isSceneShown() && !scripts.empty(); }
    bool isWatched() const; // from the entry until all its steps are played
    bool mayEnter(const CopyVo* copy);
    void switchSceneNext();
    void initScene();
    void showAnger();
    void stepHandler(const SCMD20000& script);
    void copyStepCompleted();
    void endRun(const CopyVo& copy);
    bool takesAttention() const override { return isWatched() || isSceneShown() || awardIsDue; }
    bool mayShowResult() const { return !awardIsDue && !isWatched(); }
    void onResult(const SCMD2003& result);
    void showWithheldResult();
    void continueIntroduction(int finishedScene);
    void hideScreen();
    void tellScreenIsOff();
    void stopPlaying();
    void leaveInFull();
    void onLogout();
    void onEnemyName(Event& event);

    MinorViewEventCenter playback;
    BattleExchange battles;
    PreLoadRes preload;
    Timer endDelay;

    Status status = FREE;
    Scene scene = Scene::none;
    const CopyVo* runCopy = nullptr; // from the entry until the screen is left in full; a sweep doesn't change it
    AwaitedScripts scripts;
    std::vector<SCMD2003> withheldResults;
    Timer nextResult;
    bool resultIsOfSweep = false; // the last shown
    bool awardIsDue = false;      // that result's, until the player closes it
    bool commonPicturesQueued = false;
    std::string enemyName;
};
