// The heroes that the player has ever collected, and the hero book's chapters with the place where it lies open.
#pragma once

#include "core/tables/Table.h"
#include "net/records/codex.h"
#include "summon/codex/codexRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class Tujian2Mgr : public Model<Tujian2Mgr> {
public:
    static constexpr int EVERY_HERO = 1; // the first filter type; they run as `TuJianCmd::Group` does, plus one

    Tujian2Mgr();

    void collect(int cfgId); // unless the tables lack it
    void collectOnly(const List<SCMD3011>& heroes);
    bool hasTemplate(int cfgId) const;  // in exactly this grade
    bool hasAnyFormOf(int cfgId) const; // this hero in whichever grade

    // Under a filter type. Chapters come by ascending id, each as its first listed row with `own` and `tot` filled in.
    std::vector<TujianVo> getAllChap(int type) const;
    std::optional<TujianVo> getChap(int chapId, int type) const;
    std::vector<TujianVo> getChapInfo(int chapId, int type) const;
    std::optional<TujianVo> getFirst(int type) const;

    // Where "next" leads from that row while the chapter is open: down the chapter, through the later ones and round.
    std::optional<TujianVo> getNext(const std::optional<TujianVo>& current, int chapId, int type) const;

    ForRole<bool> isKnown;                          // the server has told which heroes
    ForRole<std::vector<int>> _hasArr, _hasArrMain; // templates as they came, and the identity of each
    ForRole<int> _cfgId, _chapId;                   // the hero and the chapter chosen in the book

private:
    Table<std::map<int, std::vector<TujianVo>>> chapters;
};
