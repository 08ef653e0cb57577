/*
 * Registers one lasting source that builds its rows afresh from `YLStartManager` on each request,
 * copying each row's `gvocations` under its id.
 */
#include "heroes/joinHeroes.h"

#include "core/tables/ClassChangeSource.h"
#include "engine/base/singleton.h"
#include "heroes/roster/YLStartManager.h"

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
}
