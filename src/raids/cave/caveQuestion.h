// The box in which the cave's screens ask before they spend something.
#pragma once

#include "core/tables/LanguageConfig.h"
#include "tips/question.h"

inline void askInTheCave(std::string_view question, const Handler<>& agreed) {
    askWide(LanguageConfig::phrase(question), agreed,
            {.OKLabel = LanguageConfig::phrase("确定"), .CancelLabel = LanguageConfig::phrase("取消")});
}
