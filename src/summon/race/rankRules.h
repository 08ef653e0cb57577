// What every ranking of a timed activity does with the rows that the server sends.
#pragma once

#include "net/records/ranks.h"

#include <optional>

// A row in the words in which it is shown. As it stands, it is a place that nobody holds.
struct RankLine {
    int rank = 0; // 0 or less is none
    std::string name = "---", level = "--", guild = "-", score = "-";
    std::string headPicture{};
    std::string server{}; // only where several meet
};

namespace rankRules {

// The last, if that is the player's.
std::optional<SCMD1306Node> takeOwnRow(List<SCMD1306Node>& rows);
std::optional<SCMD1306Node> takeOwnRankedRow(List<SCMD1306Node>& rows); // and only with a place
void fillEmptyPlaces(List<SCMD1306Node>& rows);                         // up to the tenth

RankLine lineOf(const SCMD1306Node& row);
RankLine ownLine(const SCMD1306Node* ownRow); // without one, the player himself with neither place nor score

} // namespace rankRules
