/*
 * Turns the price tip's answer into one call: `agreed` runs when the answer equals `SaleTip::OK`,
 * and other answers end without a call.
 */
#include "tips/priceQuestion.h"

#include "ui/modal/TipsManager.h"

void askPrice(SaleTip::Data sale, const Handler<>& agreed) {
    sale.callBack = {nullptr, [agreed](std::string_view answer) {
                         if (answer == SaleTip::OK)
                             agreed();
                     }};
    TipsManager::show("SaleTip", sale);
}

void askDiamondPrice(int price, const Handler<>& agreed) {
    askPrice({.type = SaleTip::DIAMOND, .money = std::to_string(price)}, agreed);
}
