// The currencies, and energy for diamonds.
#include "practice/rules/economy.h"

#include "net/records/economy.h"
#include "practice/game/Rule.h"

namespace {

constexpr int plainError = 1;

// The full record names the currencies in the order of their types.
Value& held(Session& session, Currency currency) {
    return session.state()
        .edit("currencies")
        .edit(recordType<SCMD2500>().fields.at(static_cast<int>(currency) - 1).name);
}

void refuseForLackOf(Session& session, Currency currency) {
    session.skipAnswers();
    switch (currency) {
    case Currency::energy: return session.answer("noEnergy");
    case Currency::gold: return session.answer("noGold");
    case Currency::diamonds: return session.answer("noDiamonds");
    default: return session.refuse(plainError, "You can't afford that.");
    }
}

int energyOfferType(Session& session, const Value& shop) {
    if (shop["purchasesLeft"].toInt() <= 0)
        return shop["isHighestVipLevel"].toFlag() ? SCMD2502::RESULT_NO_TIME_NO_CHARGE
                                                  : SCMD2502::RESULT_NO_TIME_CAN_CHARGE;
    if (purse::amount(session, Currency::diamonds) < shop["price"].toInt())
        return SCMD2502::RESULT_NO_DIAMOND;
    return purse::amount(session, Currency::energy) > 0 ? SCMD2502::RESULT_HAS_ENERGY : SCMD2502::RESULT_NO_ENERGY;
}

const Rule offerEnergy(2502, [](Session& session, const Request&) {
    const Value shop = session.state()["energyShop"];
    session.send(2502, SCMD2502{.a_ResultType = energyOfferType(session, shop),
                                .c_AddedTime = shop["moreAtNextVipLevel"].toInt(),
                                .d_Cost = shop["price"].toInt()});
});

const Rule buyEnergy(2503, [](Session& session, const Request&) {
    const Value shop = session.state()["energyShop"];
    const int purchasesLeft = shop["purchasesLeft"].toInt();
    if (purchasesLeft <= 0)
        return session.refuse(plainError, "No purchases are left today.");
    if (!purse::pay(session, Currency::diamonds, shop["price"].toInt()))
        return;
    session.state().edit("energyShop").set("purchasesLeft", purchasesLeft - 1);
    purse::add(session, Currency::energy, shop["amount"].toInt());
});

} // namespace

int purse::amount(Session& session, Currency currency) {
    return held(session, currency).toInt();
}

void purse::add(Session& session, Currency currency, int gain) {
    Value& total = held(session, currency);
    total = total.toInt64() + gain;
    session.send(2501, SCMD2501{{SCMD2501Info{static_cast<int>(currency), total.toInt()}}});
}

bool purse::pay(Session& session, Currency currency, int price) {
    if (amount(session, currency) < price) {
        refuseForLackOf(session, currency);
        return false;
    }
    add(session, currency, -price);
    return true;
}
