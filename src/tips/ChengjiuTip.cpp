/*
 * Passes the achievement's text and reward to the banner's labels; without a vo, showTip does
 * nothing.
 */
#include "tips/ChengjiuTip.h"

#include "engine/base/singleton.h"

ChengjiuTip& ChengjiuTip::getInstance() {
    static auto& instance = forever(new Ref<ChengjiuTip>(make<ChengjiuTip>()));
    return *instance;
}

void ChengjiuTip::showTip() {
    if (vo)
        tell({{"_N_label_content", vo->des}, {"_N_label_prize2", std::to_string(vo->stone)}});
}
