// The rows of the codex's two tables.
#pragma once

#include "core/fields/record.h"

#include <array>

// "tujian_zuhe.xml": three heroes that give a bonus once all of them have been collected.
struct TuJianZuHeVo {
    std::array<int, 3> members() const { return {yingLing1Id, yingLing2Id, yingLing3Id}; }
    std::array<int, 3> shownMembers() const { return {xianShiId1, xianShiId2, xianShiId3}; }

    int id = 0;
    int yingLing1Id = 0, yingLing2Id = 0, yingLing3Id = 0; // templates, of which any grade lights the picture
    int xianShiId1 = 0, xianShiId2 = 0, xianShiId3 = 0;    // the templates shown; exactly these bring the banner
    std::string attributeType;                             // the key word of the bonus
    int attributeValue = 0;
    int xiLieType = 0; // the series
    std::string zuHeName;
};
BOOST_DESCRIBE_STRUCT(TuJianZuHeVo, (),
                      (id, yingLing1Id, yingLing2Id, yingLing3Id, xianShiId1, xianShiId2, xianShiId3, attributeType,
                       attributeValue, xiLieType, zuHeName))

// "tujian_new.xml": a hero of the hero book.
struct TujianVo {
    bool operator==(const TujianVo&) const = default;

    int id = 0;       // of the chapter
    int sort = 0;     // the hero's number in it
    std::string name; // of the chapter
    int cfg = 0;      // the hero's template
    int quality = 0;
    std::string des, attri; // the bonus in words, and its key word
    int is_show = 0;

    int own = 0, tot = 0; // only in a row that stands for its chapter: the heroes collected, and those listed
};
BOOST_DESCRIBE_STRUCT(TujianVo, (), (id, sort, name, cfg, quality, des, attri, is_show))
