// The run controller. Every battle of the game is a stage run: this enters it, takes the server's script and ends the
// run in the way of its copy type. It also sends the requests of the stage pages, and feeds the stage model.
#pragma once

#include "battle/fight/MinorViewEventCenter.h"
#include "battle/run/BattleExchange.h"
#include "battle/run/PreLoadRes.h"
#include "battle/run/StageRequests.h"
#include "battle/run/copyRules.h"
#include "net/AwaitedAnswer.h"
#include "net/Message.h"
#include "tips/News.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"

struct CopyVo;

class MinorController : public Controller<MinorController>, public StageRequests, public Attention {
public:
    static constexpr int SCENE_ID_1_FALSE_BATTLE = 10000, SCENE_ID_2_FALSE_BATTLE = 10001; // the introduction

    MinorController();

    bool switchScene(int sceneId); // false when it has refused

    // Into a fight that the server begins. Its answer leads there, and it may take the try or the money at once. What
    // else may answer, beside a notice, is named. False when another fight bars the way. An impatient second time
    // counts as sent.
    bool askForFight(int cmd, const Message& value = {}, std::vector<int> otherAnswers = {});
    bool enterPushedScene(int sceneId); // a run that plays on unseen makes way

    void exitScene();     // what still comes or plays goes on unseen; the introduction leads on, if it is stuck
    bool isStuck() const; // nothing comes with which the run could go on
    void requestGetAwardAndShowUI(bool toCopy = true);
    void setFree(); // ends what is left of a run behind a closed screen; one that is watched goes on

    bool isFree() const { return !request.isComing() && (!run || run->isOver()); } // for another run, seen or unseen
    [[nodiscard]] bool isFreeOrWarns(int leftText = leftRunText) const; // silent while a fight is asked for or loads
    bool isLeft() const; // a run plays on unseen, or has ended so: the home page will end it
    bool hasAward() const { return run && run->phase == Run::unpaid; }
    bool isInFight(int copyType) const;                       // of that type, also when it plays on unseen
    bool isResultShown() const { return result.has_value(); } // and its award not taken
    static bool isSceneShown();                               // asking makes neither controller nor screen
    const std::string& getEnemyName() const { return enemyName; }

    void setCmd(std::vector<CCMD2101Info> orders) { battles.setCmd(std::move(orders)); } // a hand battle's next turn
    int lastBattleId() const { return battles.lastBattleId(); }
    ForRole<bool> _isAutoHand; // the skill bar picks by itself

    void disposeViewResource() override;
    void dispose() override;

private:
    static constexpr int leftRunText = 992; // advice for a player who has left a run

    struct Run {
        enum Phase {
            loading, // its pictures
            awaited, // its script
            refused, // he stands before an empty battle
            playing,
            unpaid, // it has ended unseen, and nobody asks how
            over,
        };
        const CopyVo* copy;
        CopyRule rule;
        Phase phase = loading;
        std::vector<SCMD20000> earlyScripts{}; // pushed before the pictures were in

        bool isComing() const { return phase == awaited || (phase == loading && !rule.asksForScript); }
        bool isOver() const { return phase == refused || phase == over; }
    };

    void feedStageModel();
    bool takesAttention() const override;
    bool mayEnter(const CopyVo* copy);
    void switchSceneNext();
    void askForScript();
    void onRefused(bool isTold);
    void initScene();
    void showAnger();
    void stepHandler(const SCMD20000& script);
    void play(const SCMD20000& script);
    void begin(const SCMD20000& script);
    void playOnUnseen();
    void copyStepCompleted();
    void endUnseen();
    void endRun(const CopyVo& copy);
    void awaitResult(const Asked& request);
    void onResult(const SCMD2003& record);
    void showResult(const SCMD2003& record);
    void coverResult();
    void continueIntroduction(int finishedScene);
    void askNoMore();
    void hideScreen();
    void tellScreenIsOff();
    void stopPlaying();
    void clearRun();
    void clearUntoldRun();
    void onLogout();
    void onEnemyName(Event& event);

    AwaitedAnswer request;  // for a fight, until its answer leads there
    Bytes requested;        // its frame
    std::optional<Run> run; // from the entry until its screen is left in full
    AwaitedAnswer awaitedScript;
    Asked awaitedResult;            // while he watches
    std::optional<SCMD2003> result; // on show, until the player closes it and so takes its award

    MinorViewEventCenter playback;
    BattleExchange battles;
    PreLoadRes preload;
    Timer endDelay;
    bool commonPicturesQueued = false;
    std::string enemyName;
};
