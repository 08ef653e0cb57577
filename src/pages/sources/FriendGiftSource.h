// What the shops and the return button have to do with the friends when the player buys for one of them. The friends'
// controller derives from it and provides itself at start; until then no such purchase is under way.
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
        std::optional<int> friendId{}; // none before he is picked
    };

    static void begin(Shop shop) { // before the friend is picked
        if (provider())
            provider()->beginGift(shop);
    }
    static std::optional<Gift> find() { return provider() ? provider()->findGift() : std::nullopt; }

protected:
    virtual void beginGift(Shop shop) = 0;
    virtual std::optional<Gift> findGift() const = 0;
};
