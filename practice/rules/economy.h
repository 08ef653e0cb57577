// An account's currencies, for every rule that costs or pays something.
// They stand in its state; each change is pushed to the client.
#pragma once

class Session;

enum class Currency { energy = 1, gold, crystals, diamonds, honour, fairyPoints, guildPoints, emblemPoints };

namespace purse {

int amount(Session& session, Currency currency);
void add(Session& session, Currency currency, int gain);

// False, with the request refused, when the account has too little.
[[nodiscard]] bool pay(Session& session, Currency currency, int price);

} // namespace purse
