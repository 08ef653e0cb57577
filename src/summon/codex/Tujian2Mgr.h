// The heroes that the player has ever collected, and the hero book's chapters with the place where it lies open.
// All of it outlasts a logout: the next list from the server replaces the heroes.
#pragma once

#include "summon/codex/codexRows.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class Tujian2Mgr : public Model<Tujian2Mgr> {
public:
    static constexpr int EVERY_HERO = 1; // the first filter type; they run as `TuJianCmd::Group` does, plus one

    void collect(int cfgId); // unless the tables lack it
    void forgetCollected();
    bool hasTemplate(int cfgId) const;  // in exactly this grade
    bool hasAnyFormOf(int cfgId) const; // this hero in whichever grade

    // Under a filter type. Chapters come by ascending id, each as its first listed row with `own` and `tot` filled in.
    std::vector<TujianVo> getAllChap(int type);
    std::optional<TujianVo> getChap(int chapId, int type);
    std::vector<TujianVo> getChapInfo(int chapId, int type);
    std::optional<TujianVo> getFirst(int type);

    // Where "next" leads from that row while the chapter is open: down the chapter, through the later ones and round.
    std::optional<TujianVo> getNext(const std::optional<TujianVo>& current, int chapId, int type);

    std::vector<int> _hasArr, _hasArrMain; // templates as they came, and the identity of each
    int _cfgId = 0, _chapId = 0;           // the hero and the chapter chosen in the book

private:
    const std::map<int, std::vector<TujianVo>>& chapters();

    std::optional<std::map<int, std::vector<TujianVo>>> table;
};
