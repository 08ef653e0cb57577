// What the return button asks about a purchase for a friend. The friends' controller derives from it and provides
// itself at start; until then no such purchase is under way.
#pragma once

#include "core/Source.h"

#include <optional>
#include <string>

class FriendGiftSource : public Source<FriendGiftSource> {
public:
    enum class Shop { market, mysteryShop };
    struct Gift {
        Shop shop = Shop::market; // where the player came from
        std::string question;     // that shop's own words; the friend's name and a question mark follow
        std::string friendName;
    };

    static std::optional<Gift> find() { return provider() ? provider()->findGift() : std::nullopt; }

protected:
    virtual std::optional<Gift> findGift() const = 0;
};
