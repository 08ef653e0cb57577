/*
 * Puts a scrolling list of places above one fixed cell for the player, and fills both from a
 * single call of show.
 */
#include "summon/cards/YLCallRankList.h"

namespace {

constexpr QVLayout rows{.ItemWidth = 595, .ItemHeight = 106, .PageSize = 3, .RowSpace = 0};
// Three rows of 106 end at 318, which leaves a gap of 22; the own line then ends at 340 + 106 =
// 446, the full height.
constexpr double ownPlaceTop = 340;

} // namespace

void YLCallRankList::init() {
    Sprite::init();
    places = add<QVList<RankRow, YLCallRankItem>>(rows);
    ownPlace = add<YLCallRankItem>();
    ownPlace->setY(ownPlaceTop);
}

void YLCallRankList::show(const std::vector<RankLine>& lines, const RankLine& own, std::string_view scoreCaption) {
    std::vector<RankRow> items;
    // isOwn stays false here, so the player's line inside the list looks like the others.
    for (const RankLine& line : lines)
        items.push_back({line, std::string(scoreCaption)});
    places->setItems(std::move(items), [](const RankRow& row) { return row.line.rank; });
    ownPlace->setData({own, std::string(scoreCaption), true});
}
