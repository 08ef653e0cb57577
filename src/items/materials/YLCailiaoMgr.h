// The materials model: the tables of fragments, sources and decomposing, each read when first asked for, and the
// choices that the hero bag and the material screens share. A table that can't be read is empty.
#pragma once

#include "items/materials/MercStuff1Vo.h"
#include "items/materials/MercStuff2Vo.h"
#include "items/materials/MercStuff3Vo.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class YLCailiaoMgr : public Model<YLCailiaoMgr> {
public:
    static constexpr int HERO_TAB = 1, FRAGMENT_TAB = 2, OTHER_TAB = 3;

    YLCailiaoMgr();

    // Rows come in the order of their file.
    const std::vector<MercStuff1Vo>& getStuff1();
    const MercStuff1Vo* fragmentOf(int itemId); // null for an item that is no hero fragment
    int get_new();                              // 1 while the bag holds a full set of some fragment

    const std::vector<MercStuff2Vo>& getStuff2();
    const MercStuff2Vo* getStuffById(int id); // the last row of that id; else null

    const std::vector<MercStuff3Vo>& getDecomposeCfg();
    std::vector<int> getDecomposeStar();
    std::string getDecomposeDes(int star); // empty for a grade that can't be decomposed

    // The hero bag's page, and what each page describes. The pages replace what is no longer listed.
    int _curTab = FRAGMENT_TAB;
    const MercStuff1Vo* _curChip = nullptr;
    int _curDeCompose = 0; // a hero id
    int _curElseItem = 0;  // a world id

    std::vector<int> _DecomposeArr; // hero ids, in the order of picking

private:
    void forgetChoices();

    std::optional<std::vector<MercStuff1Vo>> fragments;
    std::optional<std::vector<MercStuff2Vo>> sources;
    std::optional<std::vector<MercStuff3Vo>> yields;
};
