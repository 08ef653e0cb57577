// The rows of the stage tables. A copy is also called a scene: the two ids are the same number.
// `StageTables` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

// "area.xml"
struct AreaRow {
    int id = 0;
    std::string name;
    int bgId = 0;
};
BOOST_DESCRIBE_STRUCT(AreaRow, (), (id, name, bgId))

// "minorFight_scene.cfg"
struct CopyVo {
    static constexpr int CROWNED = 1, LIMITED = 2, TOWER = 3; // qualities; the second has limited tries
    static constexpr int FULL_RATE = 100;

    int id = 0;
    std::string name;
    int areaId = 0;
    int lev = 0;
    int type = 0;        // a `SceneType`
    int power = 0;       // the energy that an entry costs
    int actionPower = 0; // for the server, as is `dropId`
    int x = 0, y = 0;    // of its flag on the area's page
    int roleStartX = 0, roleStartY = 0;
    int bgRes = 0;
    int music = 0;
    int quality = 0;
    int dropId = 0;
    int weather = 0;
    int xmlId = 0; // its map file
};
BOOST_DESCRIBE_STRUCT(CopyVo, (),
                      (id, name, areaId, lev, type, power, actionPower, x, y, roleStartX, roleStartY, bgRes, music,
                       quality, dropId, weather, xmlId))

// "copy_monsterGroup.cfg"
struct MonsterGroupVo {
    int id = 0;
    int lev = 0;
    std::string desc, name;
    int type = 0;
    int resId = 0;
    std::string monsterList; // five ids with commas between them, 0 for an empty slot

    std::vector<int> monsters() const; // in slot order
};
BOOST_DESCRIBE_STRUCT(MonsterGroupVo, (), (id, lev, desc, name, type, resId, monsterList))

// "copy_monster.cfg"
struct MonsterVo {
    int id = 0;
    std::string name;
    int bossTag = 0; // 1 an elite, 2 and 4 a boss
    int career = 0;
    int lev = 0;
    int starLev = 0;
    int resId = 0;
    int headId = 0;
    int zhuanzhi = 0;
    int showLev = 0;
    int offend = 0, deffend = 0, hp = 0;
    int skill1 = 0, skill2 = 0, skill3 = 0, skill4 = 0;
    int exp = 0, gold = 0, good = 0;
};
BOOST_DESCRIBE_STRUCT(MonsterVo, (),
                      (id, name, bossTag, career, lev, starLev, resId, headId, zhuanzhi, showLev, offend, deffend, hp,
                       skill1, skill2, skill3, skill4, exp, gold, good))

// "minorFight_specialMG.cfg": a monster group placed in a copy.
struct SpecialMG {
    int id = 0; // the copy
    int mgId = 0;
    int x = 0, y = 0;
};
BOOST_DESCRIBE_STRUCT(SpecialMG, (), (id, mgId, x, y))

// "minorFight_collection.cfg": a gathering point or a box placed in a copy.
struct Collection {
    static constexpr int GATHERING = 1, BOX = 2;

    int id = 0;  // the copy
    int id2 = 0; // its own id
    int x = 0, y = 0;
    int type = 0;
    int lev = 0;
    int resId = 0; // its icon
};
BOOST_DESCRIBE_STRUCT(Collection, (), (id, id2, x, y, type, lev, resId))

// "minorFight_dropYL.xml"
struct CopyDrops {
    int id = 0;        // the copy
    std::string goods; // item ids with commas between them, 0 for none
    std::string merc;  // hero templates, likewise
    int recommendLev = 0;

    std::vector<int> goodsIds() const;
    std::vector<int> mercIds() const;
};
BOOST_DESCRIBE_STRUCT(CopyDrops, (), (id, goods, merc, recommendLev))
