/*
 * Supplies the battle with the costume for a career by looking up the row of the current theme.
 * Theme, mode and difficulty are read from the model at each call, so they must be set before the
 * foes are dressed. A career without a row gets no costume.
 */
#include "towers/hall/joinHeroHall.h"

#include "battle/screen/HallCostumeSource.h"
#include "engine/base/singleton.h"
#include "towers/hall/YingLingDianMgr.h"

namespace {

struct Wardrobe : HallCostumeSource {
    std::optional<Costume> findCostume(int career) const override {
        YingLingDianMgr& hall = YingLingDianMgr::getInstance();
        const YLDRandomMonsterVo* row = hall.getMonsterVoByTypeAndZhuanzhi(hall.selectType, career);
        if (!row)
            return std::nullopt;
        const bool isSingle = hall.selectOneOrTwo == YingLingDianMgr::SINGLE;
        return Costume{row->monsterName, row->monsterModelId, isSingle ? hall.difficuleType : hall.twoDifficultType};
    }
};

} // namespace

void joinHeroHall() {
    static auto& wardrobe = forever(new Wardrobe);
    HallCostumeSource::provide(&wardrobe);
}
