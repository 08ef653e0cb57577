// The materials model: so far the table of their sources, read when first asked for.
// One for the whole run.
#pragma once

#include "growth/materials/MercStuff2Vo.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class YLCailiaoMgr : public Model<YLCailiaoMgr> {
public:
    const std::vector<MercStuff2Vo>& getStuff2(); // in the order of the file
    const MercStuff2Vo* getStuffById(int id);     // the last row of that id; else null

private:
    std::optional<std::vector<MercStuff2Vo>> sources;
};
