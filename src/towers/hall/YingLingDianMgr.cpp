/*
 * Answers the pages' questions from the server's last records: difficulties, pair prizes, the room
 * list and the player's own room. Enemies arrive as ids and are turned into table rows through
 * `firstOf`, whereas prizes are handed on as lists. Room data is optional, so the methods about
 * seats, captain and enemy cope with having no room.
 */
#include "towers/hall/YingLingDianMgr.h"

#include "battle/run/MinorController.h"
#include "battle/run/SceneType.h"
#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/saturated.h"
#include "pvp/roomRules.h"

namespace {

// An empty one for a difficulty that is not listed.
template <class Entry>
Entry entryOf(const List<Entry>& entries, int difficulty) {
    const auto found = std::ranges::find(entries, difficulty, [](const Entry& entry) { return entry.a_type.value; });
    // A copy is returned, so callers can read its fields without a check and a missing difficulty
    // ends in an empty list of prizes or monsters.
    return found == entries.end() ? Entry() : *found;
}

} // namespace

List<SCMD4901GoodsInfo> YingLingDianMgr::getGoodsArrByType(int difficulty) const {
    return entryOf(difficulties.a_yingLingDianInfo, difficulty).b_goodsArr;
}

int YingLingDianMgr::getMonsterTypeByDifficutType(int difficulty) const {
    return entryOf(difficulties.a_yingLingDianInfo, difficulty).c_monsterTypeId.value;
}

const YLDRandomMonsterVo* YingLingDianMgr::getMonsterVoByType(int difficulty) const {
    const SCMD4901Info entry = entryOf(difficulties.a_yingLingDianInfo, difficulty);
    // `entry` is a local copy, but the result points to a row of the tables and so outlives it.
    return firstOf(entry.c_monsterTypeId.value, entry.d_monsterArr);
}

void YingLingDianMgr::updateEnemy(const SCMD4902& refreshed) {
    // Theme and monsters are replaced together, since the monster is looked up under its theme.
    // The prizes stay as they were, and a difficulty not in the list changes nothing.
    for (SCMD4901Info& entry : difficulties.a_yingLingDianInfo)
        if (entry.a_type.value == refreshed.a_type.value) {
            entry.c_monsterTypeId = refreshed.b_monsterTypeId;
            entry.d_monsterArr = refreshed.c_monsterArr;
        }
}

List<SCMD4901GoodsInfo> YingLingDianMgr::getTwoGoodsArrByType(int difficulty) const {
    return entryOf(teamPrizes.a_goodsList, difficulty).b_goodsArr;
}

const YLDRandomMonsterVo* YingLingDianMgr::getTwoMonsterVo() const {
    return roomEnemy ? firstOf(roomEnemy->a_monsterTypeId.value, roomEnemy->b_monsterArr) : nullptr;
}

int YingLingDianMgr::getTwoLeftTime() const {
    constexpr int teamRunsValue = 199;
    // Subtracts in 64 bits, so that extreme counts cannot overflow, and then stops at 0: a limit
    // of 2 with 3 runs used gives 0, not -1.
    return std::max(0, saturated(std::int64_t{EntryMgr::getInstance().getSysInt(teamRunsValue)} - twoHasPassTimes));
}

std::vector<SCMD4910Info> YingLingDianMgr::getRoomListByName(std::string_view partOfName) const {
    return roomRules::withCaptain(roomList, &SCMD4910Info::e_captainName, partOfName);
}

const SCMD4907Info* YingLingDianMgr::playerAt(std::size_t seat) const {
    // The pointer leads into `myRoom` and is good until the room is replaced or forgotten, so it
    // should not be kept.
    return myRoom && seat < myRoom->c_playerArr.size() ? &myRoom->c_playerArr[seat] : nullptr;
}

bool YingLingDianMgr::isCaptain() const {
    // Seat 0 belongs to the captain. Without a room, or with no players in it, the answer is no.
    return playerAt(0) && playerAt(0)->a_accountId == AccountInfo::id;
}

void YingLingDianMgr::forgetRoom() {
    // The three go together, so that a new room does not start with the former one's enemy or
    // countdown.
    myRoom.reset();
    roomEnemy.reset();
    twoCdTime = 0;
}

bool YingLingDianMgr::isInFight() const {
    return Attention::isTaken() && MinorController::getInstance().isInFight(SceneType::YING_LING_DIAN);
}

const YLDRandomMonsterVo* YingLingDianMgr::firstOf(int theme, const List<SCMD4901MonsterInfo>& monsters) const {
    // The first monster stands for the whole group; an empty list or an id without a table row
    // gives null.
    return monsters.empty() ? nullptr : getYLDRandomMonsterByIdAndModelId(theme, monsters.front().a_monsterId);
}
