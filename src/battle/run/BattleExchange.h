// The run controller's dealings with the server over battles: it asks for their records, keeps those of the automatic
// ones, and hands each to the battle state and the playback when its time has come.
#pragma once

#include "engine/base/Event.h"
#include "net/AwaitedAnswer.h"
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
    static void requestBattleInfo(int type, int battleId, int turn = 0);

    bool isStuck() const { return nextRecord.isRefused(); }
    int lastBattleId() const { return lastAutomatic; }

private:
    void onBattleDue(Event& event);
    void onRecord(const SCMD2100& record);
    bool playAwaited();
    void play(const SCMD2100& record);

    void onRefused();

    AwaitedAnswer nextRecord{{this, &BattleExchange::onRefused}}; // until then the battle stands still
    std::map<int, SCMD2100> records;
    std::optional<int> awaited;
    int lastAutomatic = 0;
    int fightId = 0;
};
