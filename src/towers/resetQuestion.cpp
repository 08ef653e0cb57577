#include "towers/resetQuestion.h"

#include "items/economy/EconomyManager.h"
#include "tips/SaleTip.h"
#include "ui/modal/TipsManager.h"

void askForPaidReset(int price, const Handler<>& agreed) {
    const bool crystalsSuffice = price <= EconomyManager::getInstance().economy().crystal;
    const auto onAnswer = [agreed](std::string_view answer) {
        if (answer == SaleTip::OK)
            agreed();
    };
    TipsManager::show("SaleTip", SaleTip::Data{.type = crystalsSuffice ? SaleTip::CRYSTAL : SaleTip::DIAMOND,
                                               .money = std::to_string(price),
                                               .callBack = {nullptr, onAnswer}});
}
