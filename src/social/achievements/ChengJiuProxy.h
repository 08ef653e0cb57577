// The state of every achievement as the server last told it, and the table of their levels.
#pragma once

#include "net/records/achievements.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "welfare/centre/AchievementSource.h"

#include <map>
#include <optional>

namespace ChengJiuMessage {

constexpr std::string_view chengJiuAddItem = "chengJiuAddItem";       // the achievement's id
constexpr std::string_view chengJiuItemUpdate = "chengJiuItemUpdate"; // likewise
constexpr std::string_view chengJiuUpdateList = "chengJiuUpdateList";
constexpr std::string_view chengJiuUpdateCount = "chengJiuUpdateCount";

} // namespace ChengJiuMessage

// One level of an achievement: a row of "chengjiu.xml".
struct ConstVo {
    int id = 0;
    int index = 0; // the level, from 1
    std::string des;
    int stone = 0; // the reward
};
BOOST_DESCRIBE_STRUCT(ConstVo, (), (id, index, des, stone))

class ChengJiuProxy : public Model<ChengJiuProxy>, public AchievementSource {
public:
    static constexpr int CHENGJIU_ID = 17; // the welfare activity that counts the claimable ones

    struct Claim {
        int id = 0, level = 0;
    };

    const SCMD2902* getItem(int id) const;
    std::vector<SCMD2902> getList() const;
    int claimableCount() const override;

    // Of two records with one id in a list, the first stays.
    void addList(const std::vector<SCMD2902>& records);
    void updateList(const std::vector<SCMD2902>& records);
    void updateItem(const SCMD2902& record);

    void loadConstXml();
    const ConstVo* getConstVo(int id, int level) const; // null until the table has been loaded

    ForLogin<int> totalCount, currCount;
    ForLogin<std::optional<Claim>> currentSelected; // the reward that was asked for last, until it is paid

private:
    ForLogin<std::map<int, SCMD2902>> states;
    std::map<std::pair<int, int>, ConstVo> levels;
};
