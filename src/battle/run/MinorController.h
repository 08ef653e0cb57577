// The run controller. Every battle of the game is a stage run: this enters it, takes the server's script and ends the
// run in the way of its copy type. It also sends the requests of the stage pages, and feeds the stage model.
#pragma once

#include "battle/fight/MinorViewEventCenter.h"
#include "battle/run/BattleExchange.h"
#include "battle/run/PreLoadRes.h"
#include "battle/run/StageRequests.h"
#include "net/CustomSocket.h"
#include "tips/News.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"

struct CopyVo;

class MinorController : public Controller<MinorController>, public StageRequests, public Attention {
public:
    static constexpr int SCENE_ID_1_FALSE_BATTLE = 10000, SCENE_ID_2_FALSE_BATTLE = 10001; // the introduction

    MinorController();

    bool switchScene(int sceneId); // false when it has refused

    // Into a fight that the server begins. It takes the try or the money at once, and its answer leads there. False
    // when another fight bars the way; he is warned, unless that one is only asked for. An impatient second time counts
    // as sent.
    bool askForFight(int cmd, const Message& value = {});
    bool isAskedFor() const { return request.has_value(); }
    void endRequest() { request.reset(); } // the answer doesn't lead there yet
    bool enterPushedScene(int sceneId);    // a run that plays on unseen makes way

    void exitScene(); // a run under way plays on unseen
    void requestGetAwardAndShowUI(bool toCopy = true);
    void setFree(); // ends what is left of a run behind a closed screen; one that is watched goes on

    bool isFree() const; // for another run: no while a fight is asked for, loads, awaits its script or plays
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
    struct Run {
        enum Phase {
            loading, // its pictures
            awaited, // its script
            refused, // all is answered, and there was none: he stands before an empty battle
            playing,
            unpaid, // it has ended unseen, and nobody asks how
            over,
        };
        const CopyVo* copy;
        Phase phase = loading;
        std::vector<SCMD20000> earlyScripts{}; // pushed before the pictures were in
        CustomSocket::Mark asked{};            // behind the request for its script
        bool isRefusalTold = false;            // by any notice since then
    };

    struct Request {
        Bytes frame;
        CustomSocket::Mark asked; // behind it
    };

    void feedStageModel();
    bool takesAttention() const override;
    bool isScriptOnItsWay() const;
    bool mayEnter(const CopyVo* copy);
    void switchSceneNext();
    void askForScript();
    void onNotice();
    void onAnswered();
    void initScene();
    void showAnger();
    void onSceneState(const SCMD2002& state);
    void stepHandler(const SCMD20000& script);
    void play(const SCMD20000& script);
    void begin(const SCMD20000& script);
    void leaveToItself();
    void copyStepCompleted();
    void endUnseen();
    void endRun(const CopyVo& copy);
    void askForResult(const Handler<>& question, int answeredBy);
    void onResult(const SCMD2003& record);
    void showResult(const SCMD2003& record);
    void coverResult();
    void continueIntroduction(int finishedScene);
    void hideScreen();
    void tellScreenIsOff();
    void stopPlaying();
    void leave();
    void leaveForTheNext(); // its feature soon leads there
    void leaveInFull();
    void onLogout();
    void onEnemyName(Event& event);

    std::optional<Request> request; // for a fight, until its answer leads there
    std::optional<Run> run;         // from the entry until its screen is left in full
    std::optional<SCMD2003> result; // on show, until the player closes it and so takes its award
    std::optional<int> stateAhead;  // the scene whose state has come, and its script not yet

    MinorViewEventCenter playback;
    BattleExchange battles;
    PreLoadRes preload;
    AwaitedAnswer answer; // with the script, and later with the result
    Timer endDelay;
    bool commonPicturesQueued = false;
    std::string enemyName;
};
