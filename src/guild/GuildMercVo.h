// One hero in the lending lists: the player's own, lent out or not, or one that a mate has lent to him. A plain value.
#pragma once

#include <string>

struct MercInitCfgVo;

struct GuildMercVo {
    const MercInitCfgVo* kind() const; // null for a template that the tables lack
    int cost() const;
    int star() const;
    std::string timeStr() const; // what is left of the loan
    bool timeEnd() const;

    int id = 0; // of the other party, the lender or the borrower
    std::string name;
    int time = 0; // the loan's end in server seconds; 0 without a loan
    int mercId = 0, mercCfgId = 0, lev = 0;
    bool isHelp = false; // the player's own, and lent out
    int hasAcceptHelp = 1;
};
