/*
 * Turns the combo in `vo` into a banner's name and bonus texts. These are built during the call,
 * so changing `vo` later doesn't alter a banner still waiting.
 */
#include "tips/TujianHeTip.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/awards/AwardSource.h"

TujianHeTip& TujianHeTip::getInstance() {
    static auto& instance = forever(new Ref<TujianHeTip>(make<TujianHeTip>()));
    return *instance;
}

void TujianHeTip::showTip() {
    constexpr int bonusWords = 256;
    if (vo)
        tell({{"_N_label_content", vo->zuHeName},
              {"_N_label_prize",
               LanguageConfig::Get(bonusWords) + AwardSource::attribute(vo->attributeType, vo->attributeValue)}});
}
