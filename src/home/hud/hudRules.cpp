/*
 * Works out the energy bar's share and turns a tap on a main button into a ShowContentEvent, once
 * the boss battles and the feature's gate let it through.
 */
#include "home/hud/hudRules.h"

#include "core/display/PopKey.h"
#include "core/tables/EntryMgr.h"
#include "guild/GuildManager.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "raids/guild/GuildBossManager.h"
#include "raids/world/AirBossManager.h"

#include <algorithm>

namespace {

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
    // A content type that is not in the table has no gate and passes.
    for (const auto& gate : gates)
        if (gate.contentType == contentType)
            return EntryMgr::getInstance().checkOpenAndShowTip(gate.feature);
    return true;
}

} // namespace

double hudRules::energyShare(int power, int cap) {
    if (power < 0)
        return 0;
    // 60 of 120 gives 0.5, and 150 of 120 is held at 1. The cast keeps the fraction.
    return cap > 0 ? std::min(1.0, static_cast<double>(power) / cap) : 1;
}

void hudRules::followMainButton(int contentType) {
    // The battles are asked first, so no tip for a closed feature comes up during one.
    if (AirBossManager::getInstance().isFighting() || GuildBossManager::getInstance().isFighting() ||
        !passGate(contentType))
        return;
    if (contentType == ContentType::TYPE_4)
        ShowContentEvent::send(contentType,
                               GuildManager::getInstance().hasGuild() ? PopKey::CHAT_PANEL : PopKey::UI_CHAT_WORLD);
    else
        ShowContentEvent::send(contentType);
}
