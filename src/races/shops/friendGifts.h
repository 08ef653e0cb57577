// Buying for a friend, in either shop. The friend picker follows, and the return button asks the question; its OK is
// announced to the shop's controller.
#pragma once

#include "pages/sources/FriendGiftSource.h"

#include <cstdint>

namespace friendGifts {

bool areAllowed(); // by the player's VIP level

// `id` is the pack's in the market, or the offer's slot.
void begin(FriendGiftSource::Shop shop, int id, std::int64_t price, const std::string& name);

// The role id of the ticked friend, if the question that the player has agreed to named this price and this name.
std::optional<int> receiverOf(std::int64_t price, const std::string& name);

void tellPaid(int diamonds);

// "Pay 80 diamonds for “Picnic", which its user closes.
std::string questionUpTo(std::int64_t price, const std::string& name);

} // namespace friendGifts
