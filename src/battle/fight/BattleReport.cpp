/*
 * Builds the battle's text as finished lines and writes them out as one file. Each add method
 * looks up names and wordings at the moment of its call and appends to the shared list, so the
 * order of calls is the order of the report. Sentences are put together from language fragments
 * around a name and a number. Saving only reads the list, so the lines are still there afterwards.
 */
#include "battle/fight/BattleReport.h"

#include "battle/fight/BattleConditionMgr.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileUtil.h"
#include "core/log/LogFile.h"
#include "core/log/SLOG.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/skills/SkillMgr.h"

#include <filesystem>

namespace {

// The texts that stand before and after an amount of hit points.
struct Wording {
    int beforeLoss, afterLoss, beforeGain, afterGain;
};

// The ids stand in the order of the struct's fields. In tickChange 956 is left out because it is
// healedByText, which addTick puts before the buff's description.
constexpr Wording ownChange{960, 961, 962, 963}, hitChange{969, 970, 971, 972}, tickChange{954, 955, 957, 958};
constexpr int usesText = 965, criticalText = 966, dodgedText = 967, blockedText = 968;
constexpr int downByOwnSkillText = 964, downByHitText = 973, downByTickText = 959;
constexpr int buffEndsText = 974, afterBuffText = 976;
constexpr int maximumUpText = 951, maximumDownText = 952, harmedByText = 953, healedByText = 956;

const std::string& text(int id) {
    return LanguageConfig::Get(id);
}

std::string nameOf(int battleId) {
    return BattleConditionMgr::getInstance().getName(battleId);
}

// The sign chooses the wording and the number is printed without it: -250 becomes the two loss
// texts around "250". Zero would read as a gain, so callers that may have one test for it first.
// Widening to 64 bits keeps std::abs defined for the lowest int.
std::string amount(int change, const Wording& words) {
    const std::string size = std::to_string(std::abs(std::int64_t(change)));
    return change < 0 ? text(words.beforeLoss) + size + text(words.afterLoss)
                      : text(words.beforeGain) + size + text(words.afterGain);
}

// A buff without configuration still gets an entry, its bare id in brackets, such as "(12)".
std::string describe(int buffId) {
    const SkillBuffInfo* buff = SkillMgr::getInstance().getBuffCfg(buffId);
    return "(" + (buff ? buff->buffName + ":" + buff->describe : std::to_string(buffId)) + ")";
}

} // namespace

void BattleReport::addSkill(const BattleAction& action) {
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(action.skillId);
    lines.push_back(nameOf(action.shotId) + text(usesText) +
                    (skill ? skill->skillName : std::to_string(action.skillId)));
}

void BattleReport::addOwnChange(const BattleAction& action, bool isDown) {
    const std::string name = nameOf(action.shotId);
    lines.push_back(name + amount(action.damageHp, ownChange));
    if (isDown)
        lines.push_back(name + text(downByOwnSkillText));
}

void BattleReport::addHit(const HitInfo& hit, bool isDown) {
    const std::string name = nameOf(hit.hitId);
    // The reference points into the vector, so the line has to be finished before the next
    // push_back, which may move the elements. The clauses share this one line: a critical hit that
    // is blocked names the unit for each of them and again for the amount. A hit with no flag and
    // no damage leaves the line empty.
    std::string& line = lines.emplace_back();
    if (hit.isBaoJi)
        line += name + text(criticalText);
    if (hit.isShanBi)
        line += name + text(dodgedText);
    if (hit.isGeDang)
        line += name + text(blockedText);
    if (hit.damageHp != 0)
        line += name + amount(hit.damageHp, hitChange);
    if (isDown)
        lines.push_back(name + text(downByHitText));
}

void BattleReport::addBuff(const BuffInfo& buff) {
    lines.push_back(nameOf(buff.owner) + " " + (buff.remainTime <= 0 ? text(buffEndsText) : "") +
                    describe(buff.buffId) + text(afterBuffText));
}

void BattleReport::addTick(const BuffDamage& tick, bool isDown) {
    // A tick may change the maximum, the hit points, both or neither, which gives one line, one
    // line, two lines or an empty one. The maximum's number keeps its sign here, unlike those that
    // pass through amount.
    if (tick.maxHpChange != 0)
        lines.push_back(text(tick.maxHpChange > 0 ? maximumUpText : maximumDownText) +
                        std::to_string(tick.maxHpChange));
    else if (tick.damageHp == 0)
        lines.emplace_back();
    if (tick.damageHp == 0)
        return;

    const std::string name = nameOf(tick.ownerId);
    lines.push_back(name + text(tick.damageHp < 0 ? harmedByText : healedByText) + describe(tick.buffId) +
                    amount(tick.damageHp, tickChange));
    if (isDown)
        lines.push_back(name + text(downByTickText));
}

void BattleReport::save(int battleId) const {
    if (ConfigManager::OSType != OS_WINDOWS)
        return;
    std::string whole;
    for (const std::string& line : lines) {
        // Comparing addresses finds the first line even when its text equals another's, so breaks
        // stand only between lines: three lines get two.
        whole += &line == lines.data() ? "" : "\r\n";
        // Dropping each "\r" and widening each "\n" gives one kind of break: "a\nb" and "a\r\nb"
        // both come out as "a\r\nb".
        for (const char character : line) // a description may have breaks of its own
            if (character == '\n')
                whole += "\r\n";
            else if (character != '\r')
                whole += character;
    }
    try {
        // A standard exception ends here as a debug message, so a full or read-only disk can't
        // interrupt the battle's end.
        FileUtil::quietSaveString(whole, "UTF-8", path(battleId));
    } catch (const std::exception& error) {
        SLOG::DEBUG(std::string("the battle's report is not kept: ") + error.what());
    }
}

// Every desktop counts as Windows, but only a real one has drives.
std::string BattleReport::path(int battleId) {
    std::filesystem::path folder = "c:/battlelog";
    // Without drive letters "c:/battlelog" is a relative path, and the folder then goes beside the
    // log file instead.
    if (!folder.is_absolute())
        folder = std::filesystem::path(LogFile::path()).replace_filename("battlelog");
    return (folder / ("battle" + std::to_string(battleId) + ".txt")).string();
}
