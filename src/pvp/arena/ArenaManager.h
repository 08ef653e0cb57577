// The ladder that many servers share, as the server last told it: my standing, my targets, my records and the two
// rankings. It announces changes on itself (`ArenaEvent`).
#pragma once

#include "core/tables/Table.h"
#include "net/records/arena.h"
#include "pages/sources/ArenaSource.h"
#include "pvp/arena/ArenaEvent.h"
#include "pvp/arena/arenaRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class ArenaManager : public Model<ArenaManager>, public ArenaSource {
public:
    static constexpr int RANK_REWARD_TYPE_PERSON = 1, RANK_REWARD_TYPE_SERVER = 2;
    static constexpr int UPDATE_TYPE_PERSON_RANK = 1, UPDATE_TYPE_SERVER_RANK = 2;
    static constexpr int UPDATE_TYPE_BEEN_SUPPORT_NUMS = 3, UPDATE_TYPE_CHALLENGE_CD = 4;

    ArenaManager();

    const std::optional<SCMD5100>& baseInfo() const { return base; }
    int rankLimit() const;                       // how many players of my server group the ladder takes
    int challengeCD() const { return coolDown; } // in seconds, as it stood when it was last told
    int coolDownLeft() const;
    int supportsLeft() const;

    // The records come oldest first, the others by rank.
    const std::vector<SCMD5101Node>& challengeList() const { return targets; }
    const std::vector<SCMD5104Node>& reportList() const { return records; }
    const std::vector<SCMD5102Node>& personRankList() const { return players; }
    const std::vector<SCMD5103Node>& serverRankList() const { return groups; }
    std::vector<SCMD5102Node> getPersonListBySearch(std::string_view text) const;

    int newReportNum() const { return newRecords; }
    void setNewReportNum(int count); // the tab's badge and the main button's mark follow

    // A refusal is shown as a warning.
    bool canChallenge(bool isUseDiamond) const;
    bool canSupport() const;

    // Null for a rank that no row covers.
    const ArenaRankRewardCfg* getRewardCfg(int type, int rank) const;
    const ArenaRankPointCfg* getPointCfg(int rank) const;

    void setBaseInfo(const SCMD5100& standing);
    void setChallengeList(const SCMD5101& list);
    void setPersonRankList(const SCMD5102& list);
    void setServerRankList(const SCMD5103& list);
    void applyReports(const SCMD5104& list);
    void applySupport(const SCMD5106& support);
    void applyUpdate(const SCMD5107& update);

private:
    bool hasStarted() const override;
    bool isRanked() const override { return base && base->a_rank.value > 0; }
    void showWhatMyRankOpens() const;
    void setTimesSupported(Int32 count);

    ForLogin<std::optional<SCMD5100>> base;
    ForLogin<std::vector<SCMD5101Node>> targets;
    ForLogin<std::vector<SCMD5102Node>> players;
    ForLogin<std::vector<SCMD5103Node>> groups;
    ForLogin<std::vector<SCMD5104Node>> records;
    int newRecords = 0; // which the same role finds again at its next login
    ForRole<int> coolDown;
    Table<std::vector<ArenaRankRewardCfg>> rewardRows;
    Table<std::vector<ArenaRankPointCfg>> pointRows;
};
