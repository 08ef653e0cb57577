#include "tips/priceQuestion.h"

#include "tips/SaleTip.h"
#include "ui/modal/TipsManager.h"

void askDiamondPrice(int price, const Handler<>& agreed) {
    const auto onAnswer = [agreed](std::string_view answer) {
        if (answer == SaleTip::OK)
            agreed();
    };
    TipsManager::show(
        "SaleTip",
        SaleTip::Data{.type = SaleTip::DIAMOND, .money = std::to_string(price), .callBack = {nullptr, onAnswer}});
}
