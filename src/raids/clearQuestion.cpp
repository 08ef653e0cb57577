/*
 * Shows the sale box with the price and runs the handler on OK only.
 */
#include "raids/clearQuestion.h"

#include "tips/SaleTip.h"
#include "ui/modal/TipsManager.h"

void askToClearCoolDown(int diamonds, const Handler<>& agreed) {
    // Holds its own copy of the handler, as the answer may come after the return.
    const auto onAnswer = [agreed](std::string_view answer) {
        if (answer == SaleTip::OK)
            agreed();
    };
    TipsManager::show(
        "SaleTip",
        SaleTip::Data{.type = SaleTip::DIAMOND, .money = std::to_string(diamonds), .callBack = {nullptr, onAnswer}});
}
