// A kind of item: a row of the item table with its fixed attributes spelled out.
// `ItemManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include <string>

struct ItemOriCfg;

// The categories of `type_1`. For the worn ones `type_2` is the slot.
namespace ItemType {

constexpr int EQUIPMENT = 1;
constexpr int CONSUMABLE = 2;
constexpr int GEM = 4;
constexpr int EMBLEM = 5;
constexpr int FAIRY = 6;
constexpr int TREASURE = 8;
constexpr int RUNE = 9;

} // namespace ItemType

struct ItemCfg {
    static ItemCfg from(const ItemOriCfg& row);

    std::string IconPath() const;
    std::string desc() const; // `describe` with real line breaks

    int id = 0;
    std::string name;
    int item_icon = 0;
    int role_icon = 0; // a hero's head to draw instead, or 0
    std::string describe;
    int quality = 0;
    int level = 0;
    int type_1 = 0;
    int type_2 = 0;
    int career = 0; // that may wear it; 0 for all
    int is_use = 1;
    int silver = 0;    // the selling price in gold
    int min_price = 0; // on the trading post
    int is_stack = 0;  // the pieces that one compose takes
    int effect = 0;
    int use_effect = 0;
    int combine = 0; // the item that its pieces make, or 0
    int sort = 0;
    int eat_exp = 0; // what it gives when consumed
    int att = 0, def = 0, speed = 0, hp = 0, mp = 0;
    int baoji_rate = 0, baoji_times = 0, shanbi = 0; // critical rate, critical damage, dodge
    int showType = 0;                                // above 0 when a touch may open its details
    int role_cfg = 0;                                // the hero template that it stands for, or 0
    int show_tujian = 0;                             // above 0 when the game guide lists it
};
