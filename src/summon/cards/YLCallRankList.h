// Any ranking, 598 x 446: three places in view, and the player's own beneath them.
#pragma once

#include "summon/cards/YLCallRankItem.h"
#include "ui/virtual/QVList.h"

class YLCallRankList : public Sprite {
public:
    void show(const std::vector<RankLine>& lines, const RankLine& own, std::string_view scoreCaption);

protected:
    void init() override;

private:
    Ref<QVList<RankRow, YLCallRankItem>> places;
    Ref<YLCallRankItem> ownPlace;
};
