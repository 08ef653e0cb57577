// The materials model: the tables of fragments, sources and decomposing, and the choices that the hero bag and the
// material screens share. A table that can't be read is empty.
#pragma once

#include "core/tables/Table.h"
#include "items/materials/MercStuff1Vo.h"
#include "items/materials/MercStuff2Vo.h"
#include "items/materials/MercStuff3Vo.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

class YLCailiaoMgr : public Model<YLCailiaoMgr> {
public:
    static constexpr int HERO_TAB = 1, FRAGMENT_TAB = 2, OTHER_TAB = 3;

    YLCailiaoMgr();

    // Rows come in the order of their file.
    const std::vector<MercStuff1Vo>& getStuff1() const { return *fragments; }
    const MercStuff1Vo* fragmentOf(int itemId) const; // null for an item that is no hero fragment
    int get_new() const;                              // 1 while the bag holds a full set of some fragment

    const std::vector<MercStuff2Vo>& getStuff2() const { return *sources; }
    const MercStuff2Vo* getStuffById(int id) const; // the last row of that id; else null

    const std::vector<MercStuff3Vo>& getDecomposeCfg() const { return *yields; }
    std::vector<int> getDecomposeStar() const;
    std::string getDecomposeDes(int star) const; // empty for a grade that can't be decomposed

    // The hero bag's page, and what each page describes. The pages replace what is no longer listed.
    int _curTab = FRAGMENT_TAB;
    ForRole<const MercStuff1Vo*> _curChip;
    ForRole<int> _curDeCompose; // a hero id
    ForRole<int> _curElseItem;  // a world id

    ForRole<std::vector<int>> _DecomposeArr; // hero ids, in the order of picking

private:
    Table<std::vector<MercStuff1Vo>> fragments;
    Table<std::vector<MercStuff2Vo>> sources;
    Table<std::vector<MercStuff3Vo>> yields;
};
