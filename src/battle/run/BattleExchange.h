// The run controller's dealings with the server over battles: it asks for their records, keeps those of the automatic
// ones, and hands each to the battle state and the playback when its time has come.
#pragma once

#include "engine/base/Event.h"
#include "net/Asked.h"
#include "net/Message.h"
#include "net/records/run.h"

#include <map>
#include <optional>

class BattleExchange : public Owner {
public:
    BattleExchange();

    void requestBattlesOf(const SCMD20000& script); // in place of those kept so far
    void forget();                                  // the records, and the battle that is waited for

    void startBattle(int battleId);
    void startFight(int id);
    void setCmd(const std::vector<CCMD2101Info>& orders);

    bool isStuck() const { return isRefused; }
    int lastBattleId() const { return lastAutomatic; }

private:
    void onBattleDue(Event& event);
    void onRecord(const SCMD2100& record);
    bool playAwaited();
    void play(const SCMD2100& record);

    void askForNext(int cmd, const Message& question);

    Asked nextRecord; // until it comes the battle stands still
    bool isRefused = false;
    std::map<int, SCMD2100> records;
    std::optional<int> awaited;
    int lastAutomatic = 0;
    int fightId = 0;
};
