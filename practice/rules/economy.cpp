// The currencies, and energy for diamonds.
#include "practice/rules/economy.h"

#include "engine/base/saturated.h"
#include "net/records/economy.h"
#include "practice/game/Rule.h"
#include "practice/rules/vip.h"

#include <algorithm>

namespace {

// What a purchase of energy costs in diamonds and how much energy it brings, kept under the name
// "energyShop" and read by both the offer and the purchase.
struct EnergyShop {
    int price = 0, amount = 0;
};
BOOST_DESCRIBE_STRUCT(EnergyShop, (), (price, amount))

// The full record names the currencies in the order of their types.
Value& held(Session& session, Currency currency) {
    // Currency types count from 1 and the record's fields from 0, so gold, which is 2, takes the
    // name at index 1. A new currency needs the same place in the enum and in the record.
    return session.state()
        .edit("currencies")
        .edit(recordType<SCMD2500>().fields.at(static_cast<int>(currency) - 1).name);
}

void refuseForLackOf(Session& session, Currency currency) {
    switch (currency) {
    case Currency::energy: return session.refuseWith("noEnergy");
    case Currency::gold: return session.refuseWith("noGold");
    case Currency::diamonds: return session.refuseWith("noDiamonds");
    default: return session.refuse("You can't afford that.");
    }
}

// Compares today's limit with that of one VIP level more. Limits of 3 and 5 give 2; a next level
// that grants nothing more gives 0, which energyOfferType turns into the answer that charging
// won't help.
int purchasesAddedByNextLevel(Session& session) {
    const int next = vip::limitAt(vip::level(session) + 1, VIPTypeDefine::BUY_POWER_TYPE);
    return std::max(0, next - vip::limit(session, VIPTypeDefine::BUY_POWER_TYPE));
}

// The first obstacle decides the answer: spent purchases come before missing diamonds, and only an
// offer that can be taken up says whether energy is left.
int energyOfferType(Session& session, const EnergyShop& shop) {
    if (!vip::hasUsesLeft(session, VIPTypeDefine::BUY_POWER_TYPE))
        return purchasesAddedByNextLevel(session) == 0 ? SCMD2502::RESULT_NO_TIME_NO_CHARGE
                                                       : SCMD2502::RESULT_NO_TIME_CAN_CHARGE;
    if (purse::amount(session, Currency::diamonds) < shop.price)
        return SCMD2502::RESULT_NO_DIAMOND;
    return purse::amount(session, Currency::energy) > 0 ? SCMD2502::RESULT_HAS_ENERGY : SCMD2502::RESULT_NO_ENERGY;
}

const Rule offerEnergy(2502, [](Session& session, const Request&) {
    const Kept<EnergyShop> shop(session, "energyShop");
    session.send(2502, SCMD2502{.a_ResultType = energyOfferType(session, shop),
                                .c_AddedTime = purchasesAddedByNextLevel(session),
                                .d_Cost = shop.price});
});

const Rule buyEnergy(2503, [](Session& session, const Request&) {
    const Kept<EnergyShop> shop(session, "energyShop");
    // The offer of 2502 reserves nothing, so the uses and the price are checked again here. The
    // use is counted only after the payment, and a refused one therefore costs none.
    if (!vip::hasUsesLeft(session, VIPTypeDefine::BUY_POWER_TYPE))
        return session.refuse("No purchases are left today.");
    if (!purse::pay(session, Currency::diamonds, shop.price))
        return;
    vip::countUse(session, VIPTypeDefine::BUY_POWER_TYPE);
    purse::add(session, Currency::energy, shop.amount);
});

} // namespace

int purse::amount(Session& session, Currency currency) {
    return held(session, currency).toInt();
}

// A gain may be negative: pay and payCrystalsFirst take money through here as well, so that every
// change made by them is told with 2501.
void purse::add(Session& session, Currency currency, int gain) {
    Value& total = held(session, currency);
    const int most = currency == Currency::energy ? INT16_MAX : INT32_MAX;
    // The sum is made in 64 bits, so a total near the top stops at the limit instead of wrapping
    // round: 32,760 energy and a gain of 20 end at 32,767.
    total = std::clamp<std::int64_t>(total.toInt64() + gain, 0, most);
    session.send(2501, SCMD2501{{SCMD2501Info{static_cast<int>(currency), total.toInt()}}});
}

bool purse::holdsOrRefuses(Session& session, Currency currency, int price) {
    if (amount(session, currency) >= price)
        return true;
    refuseForLackOf(session, currency);
    return false;
}

bool purse::pay(Session& session, Currency currency, int price) {
    if (!holdsOrRefuses(session, currency, price))
        return false;
    add(session, currency, -price);
    // Runs after the diamonds have left the purse, and not for a price of 0, which passes as a
    // payment without being one.
    if (currency == Currency::diamonds && price > 0)
        OnDiamondsPaid::run(session, price);
    return true;
}

// With 30 crystals in the purse, a price of 100 crystals and 20 diamonds besides takes 30 crystals
// and 70 + 20 = 90 diamonds. The diamonds go first because only they can be refused; the crystals
// are capped at what is there, so taking them afterwards can't fail.
bool purse::payCrystalsFirst(Session& session, int crystals, int diamondsBesides) {
    const int held = std::min(crystals, amount(session, Currency::crystals));
    const int diamonds = saturated(std::int64_t{crystals} - held + diamondsBesides);
    if (diamonds > 0 && !pay(session, Currency::diamonds, diamonds))
        return false;
    if (held > 0)
        add(session, Currency::crystals, -held);
    return true;
}
