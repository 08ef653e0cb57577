// What other features ask about the player's guild. The guild's model derives from it and provides itself at start;
// until then the player is in none, and all his heroes are at home.
#pragma once

#include "core/Source.h"

#include <optional>
#include <string>

class GuildSource : public Source<GuildSource> {
public:
    struct Loan {
        std::string borrower, timeLeft;
    };

    static bool hasGuild() { return provider() && provider()->isMember(); }
    static std::string guildName() { return hasGuild() ? provider()->name() : ""; }

    // Of an own hero; nothing while it is at home.
    static std::optional<Loan> loanOf(int mercId) { return provider() ? provider()->findLoan(mercId) : std::nullopt; }
    static bool isLent(int mercId) { return loanOf(mercId).has_value(); }

protected:
    virtual bool isMember() const = 0;
    virtual std::string name() const = 0;
    virtual std::optional<Loan> findLoan(int mercId) const = 0;
};
