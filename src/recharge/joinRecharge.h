// Gives recharge, VIP, the promotions and the investment plan their places in the main screen's start.
#pragma once

void joinRecharge();
