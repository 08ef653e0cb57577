// Draws the enemy of a single run or of a room into the fragment "hall-enemy".
#pragma once

class BaseView;
struct MonsterVo;
struct YLDRandomMonsterVo;

namespace enemyCard {

void showTheme(BaseView& page, const YLDRandomMonsterVo* enemy);             // null empties name and picture
void showStrength(BaseView& page, const MonsterVo* monster, int difficulty); // what is unknown stays as it is

} // namespace enemyCard
