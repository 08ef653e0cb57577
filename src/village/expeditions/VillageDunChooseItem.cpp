/*
 * Fills a hero's row from its template, with the exploring speed looked up by star and the tick
 * read from the current crew. The tick is not stored, so a hero sent or recalled shows it when the
 * row is filled again.
 */
#include "village/expeditions/VillageDunChooseItem.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "items/cards/CardFrame.h"
#include "village/VillageMgr.h"

#include <algorithm>

void VillageDunChooseItem::showItem(const MercInitCfgVo* const& hero) {
    const VillageMgr& model = VillageMgr::getInstance();
    const VillageDunRoleCfg* speeds = model.getDunRoleCfg(hero->star);
    name = "explorer" + std::to_string(hero->id);
    setText("_name", hero->name);
    t("_name")->setColor(Color::StarColor(hero->star));
    // A star without a speed row is shown with speed 0.
    setText("_speed", LanguageConfig::phrase("探索速度:{0}", speeds ? speeds->speed(hero->isElite()) : 0));
    CardFrame(*this, {.frame = "_tab", .picture = "_head"}).showPicture(heroPictures::head(hero->resId), hero->star);
    c("_rank_tab")->setStyle(Color::StarHeadTab(hero->star));
    setText("_cost", std::to_string(hero->cost));
    heroMarks::showElite(*c("_N_canvas_jy"), hero->rank);
    setShown("_gou", std::ranges::count(model.getCurDunRoles(), hero->id) > 0);
}
