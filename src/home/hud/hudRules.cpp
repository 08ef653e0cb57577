#include "home/hud/hudRules.h"

#include "core/display/PopKey.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildManager.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "raids/guild/GuildBossManager.h"
#include "raids/world/AirBossManager.h"

#include <algorithm>

namespace {

constexpr int tenThousand = 10'000, hundredMillion = 100'000'000;

struct Units {
    int shortenedFrom;
    int tenThousandsText;
    int hundredMillionsText;
};

std::string shortened(int amount, const Units& units) {
    if (amount >= hundredMillion)
        return std::to_string(amount / hundredMillion) + LanguageConfig::Get(units.hundredMillionsText);
    if (amount >= units.shortenedFrom)
        return std::to_string(amount / tenThousand) + LanguageConfig::Get(units.tenThousandsText);
    return std::to_string(amount);
}

constexpr struct {
    int contentType;
    int feature;
} gates[] = {
    {ContentType::TYPE_3, 10},
    {ContentType::TYPE_4, 11},
    {ContentType::TYPE_5, 13},
    {ContentType::TYPE_6, 14},
};

bool passGate(int contentType) {
    for (const auto& gate : gates)
        if (gate.contentType == contentType)
            return EntryMgr::getInstance().checkOpenAndShowTip(gate.feature);
    return true;
}

} // namespace

std::string hudRules::goldText(int amount) {
    return shortened(amount, {.shortenedFrom = tenThousand, .tenThousandsText = 996, .hundredMillionsText = 995});
}

std::string hudRules::diamondText(int amount) {
    return shortened(amount, {.shortenedFrom = 10 * tenThousand, .tenThousandsText = 998, .hundredMillionsText = 997});
}

std::string hudRules::crystalText(int amount) {
    return shortened(amount, {.shortenedFrom = tenThousand, .tenThousandsText = 1000, .hundredMillionsText = 999});
}

double hudRules::energyShare(int power, int cap) {
    if (power < 0)
        return 0;
    return cap > 0 ? std::min(1.0, static_cast<double>(power) / cap) : 1;
}

void hudRules::followMainButton(int contentType) {
    if (AirBossManager::getInstance().isFighting() || GuildBossManager::getInstance().isFighting() ||
        !passGate(contentType))
        return;
    if (contentType == ContentType::TYPE_4)
        ShowContentEvent::send(contentType,
                               GuildManager::getInstance().hasGuild() ? PopKey::CHAT_PANEL : PopKey::UI_CHAT_WORLD);
    else
        ShowContentEvent::send(contentType);
}
