// An account's currencies, for every rule that costs or pays something.
// They stand in its state; each change is pushed to the client.
#pragma once

class Session;

enum class Currency {
    energy = 1,
    gold,
    crystals,
    diamonds,
    honour,
    fairyPoints,
    guildPoints,
    emblemPoints,
    summonPoints,
    wood,
    arenaPoints,
    towerStars,
};

namespace purse {

int amount(Session& session, Currency currency);
void add(Session& session, Currency currency, int gain); // the total stays between 0 and what its record can carry

// False, with the request refused, when the account has too little. Diamonds are told to `OnDiamondsPaid`.
[[nodiscard]] bool pay(Session& session, Currency currency, int price);
[[nodiscard]] bool holdsOrRefuses(Session& session, Currency currency, int price); // for what is paid later

// In crystals as far as they go, and the rest in diamonds. Nothing is taken unless all can be.
[[nodiscard]] bool payCrystalsFirst(Session& session, int crystals, int diamondsBesides = 0);

} // namespace purse
