/*
 * Chooses the currency by the crystals held: a price of 50 is named in crystals at 50, in diamonds
 * at 49.
 */
#include "towers/resetQuestion.h"

#include "items/economy/EconomyManager.h"
#include "tips/priceQuestion.h"

void askForPaidReset(int price, const Handler<>& agreed) {
    const bool crystalsSuffice = price <= EconomyManager::getInstance().economy().crystal;
    askPrice({.type = crystalsSuffice ? SaleTip::CRYSTAL : SaleTip::DIAMOND, .money = std::to_string(price)}, agreed);
}
