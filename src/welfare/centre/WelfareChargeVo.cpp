/*
 * Builds the tier's caption by setting its diamond count between two configured texts.
 */
#include "welfare/centre/WelfareChargeVo.h"

#include "core/tables/LanguageConfig.h"

std::string WelfareChargeVo::desc() const {
    constexpr int beforeAmount = 248, afterAmount = 249;
    return LanguageConfig::Get(beforeAmount) + std::to_string(diamond) + LanguageConfig::Get(afterAmount);
}
