#include "heroes/joinHeroes.h"

#include "core/tables/ClassChangeSource.h"
#include "engine/base/singleton.h"
#include "heroes/detail/YLZiLiaoCtrl.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/startup/startUpSlots.h"

namespace {

struct MainHeroClasses : ClassChangeSource {
    Rows classChanges() const override {
        Rows rows;
        for (const auto& [id, row] : YLStartManager::getInstance().getZhuanZhiVo())
            rows[id] = row.gvocations;
        return rows;
    }
};

} // namespace

void joinHeroes() {
    static auto& classes = forever(new MainHeroClasses);
    ClassChangeSource::provide(&classes);

    fillSlot(ControllerSlot::YLSelectCtrl, [] { YLSelectCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLZiLiaoCtrl, [] { YLZiLiaoCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLSeeOtherCtrl, [] { YLSeeOtherCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLMateCtrl, [] { YLMateCtrl::getInstance(); });
    fillSlot(ResetSlot::YLStartManager, [] { YLStartManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Heroes, [] { YLStartController::getInstance().initMercInfo(); });
}
