/*
 * Puts together the texts, link and picture of a hero's post and hands them to the channel in one
 * call. The window asks isPossible to set its share button; post doesn't check it again.
 */
#include "summon/share/sharing.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/loader/buildSettings.h"
#include "core/config/PlatformName.h"
#include "core/log/SLOG.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "summon/share/YLShareManager.h"

namespace {

constexpr int headlineText = 1608, captionText = 1609, descriptionText = 1610, starsText = 1612;

} // namespace

std::string sharing::titleOf(const MercInitCfgVo& hero) {
    // A hero with 5 stars gives "5", then the text for stars, then the name, with no space added
    // between them.
    return std::to_string(hero.star) + LanguageConfig::Get(starsText) + hero.name;
}

bool sharing::isPossible() {
    const int channel = PlatformSDK::PLATFORM_NAME;
    return channel == PlatformName::PLATFORM_KESTRUNE || channel == PlatformName::PLATFORM_KESTRUNEOL;
}

void sharing::post(const MercInitCfgVo& hero) {
    const YLShareUrlCfgVo* row = YLShareManager::getInstance().getShareCfg(hero.id);
    // A hero without a row in the share table goes out with the build's general picture.
    const std::string picture = row ? row->url : std::string(buildSettings::sharePicture);
    const std::string description = LanguageConfig::substitute(descriptionText, titleOf(hero));
    SLOG::INFO("facebook->_describe" + description);
    // The values carry no names, so their order tells the channel which is which.
    PlatformSDK::getInstance().spicialCall(
        "facebookShare", {LanguageConfig::Get(headlineText), LanguageConfig::Get(captionText), description,
                          std::string(buildSettings::storeLink), picture, Global::REQUEST_CODE});
}
