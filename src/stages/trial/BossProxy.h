// The boss trial as the server last told it: the tries, the open bosses and the beaten ones. One for the run.
#pragma once

#include "core/tables/Table.h"
#include "net/records/bossTrial.h"
#include "stages/trial/trialRules.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <set>

namespace BossTestMessage {

constexpr std::string_view bossTestUpdateList = "bossTestUpdateList";
constexpr std::string_view addBossTest = "addBossTest";                     // its id
constexpr std::string_view bossTestWarInfoUpdate = "bossTestWarInfoUpdate"; // TrialTries

} // namespace BossTestMessage

// "boss_test.xml"
struct BossConstVo {
    int id = 0; // its place on the ladder
    int bossIconId = 0;
    int bossLevel = 0;
    int mapId = 0; // its copy
    int goodsId1 = 0, goodsId2 = 0, goodsId3 = 0, goodsId4 = 0;

    std::vector<int> drops() const { return {goodsId1, goodsId2, goodsId3, goodsId4}; }
};
BOOST_DESCRIBE_STRUCT(BossConstVo, (), (id, bossIconId, bossLevel, mapId, goodsId1, goodsId2, goodsId3, goodsId4))

class BossProxy : public Model<BossProxy> {
public:
    BossProxy();

    const TrialTries& tries() const { return tries_; }
    std::vector<const BossConstVo*> openBosses() const; // the highest first; those without a row are left out
    bool hasPassed(int bossId) const { return beaten.contains(bossId); }
    int badge() const { return open.empty() ? 0 : std::max(0, tries_.freeTimes); }
    void checkNewLabel() const; // marks the adventure's button while the trial or the boss tower has a free try

    void updateList(const SCMD2005& state); // it only adds bosses
    void addBoss(int bossId);
    void updateWarInfo(const SCMD2007& counters);
    void setHasPassBossTest(const SCMD2018& passed); // an empty list changes nothing

private:
    Table<std::map<int, BossConstVo>> rows;
    ForRole<TrialTries> tries_;
    ForLogin<std::set<int>> open;
    ForRole<std::set<int>> beaten;
};
