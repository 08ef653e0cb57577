// A prize of the ranking race, with what the server has told of it since its tab was chosen. A plain value.
#pragma once

#include <string>

struct ChongBangConst {
    static constexpr int PRIZE_STATE_CAN_NOT_GET = 0, PRIZE_STATE_NOT_GET = 1, PRIZE_STATE_GET = 2;
    static constexpr int PRIZE_STATE_SHOW_RANK = 3;
};

struct ChongBangVo {
    int id = 0;
    int goodsId = 0;           // the item that stands for the prize
    std::string tiaoJianStr{}; // its condition
    std::string prizeStr{};    // in colour markup
    int prizeState = ChongBangConst::PRIZE_STATE_CAN_NOT_GET;
    std::string playerName{}, itegration{}; // who has won it or leads, and his score
};
