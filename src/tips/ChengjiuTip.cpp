#include "tips/ChengjiuTip.h"

#include "engine/base/singleton.h"

ChengjiuTip& ChengjiuTip::getInstance() {
    static auto& instance = forever(new Ref<ChengjiuTip>(make<ChengjiuTip>()));
    return *instance;
}

void ChengjiuTip::fillTexts() {
    setText("_N_label_content", vo->des);
    setText("_N_label_prize2", std::to_string(vo->stone));
}
