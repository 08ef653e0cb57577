/*
 * Puts questions as native alerts and turns the number of the pressed button back into a handler:
 * 0 is the first, another number the second. Texts are looked up when a question is put, so they
 * follow the language table as it is then.
 */
#include "boot/update/startAlerts.h"

#include "boot/loader/GameLoader.h"
#include "core/config/ConfigManager.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "engine/app/NativeAlert.h"
#include "engine/system/Desktop.h"
#include "engine/text/utf.h"

namespace {

void leaveForDownloadPage() {
    // The page is opened after this call, so leaving has to be a request that returns.
    startAlerts::exitApplication();
    Desktop::getInstance().openDownload(ConfigManager::DownLoadUrl);
}

} // namespace

namespace startAlerts {

void ask(Texts texts, const Handler<>& first, const Handler<>& second) {
    const auto answered = [first, second](int button) {
        // The handlers run long after ask has returned, so its caller cannot catch their errors;
        // they are logged and end the application here.
        try {
            (button == 0 ? first : second)();
        } catch (const std::exception& error) {
            GameLoader::Log(error.what());
            exitApplication();
        }
    };
    NativeAlert::show({.title = ConfigManager::APP_DISP_NAME,
                       .message = LanguageConfig::Get(texts.message),
                       .firstButton = LanguageConfig::Get(texts.firstButton),
                       .secondButton = LanguageConfig::Get(texts.secondButton)},
                      {nullptr, answered});
}

void retryOrExit(Texts texts, const Handler<>& retry) {
    ask(texts, retry, &exitApplication);
}

void refuse(std::string_view reason) {
    constexpr int ok = 900;
    constexpr std::size_t longestMessage = 1000; // a service may send a whole page
    NativeAlert::show({.title = ConfigManager::APP_DISP_NAME,
                       .message = std::string(utf::first(reason, longestMessage)),
                       .firstButton = LanguageConfig::Get(ok)},
                      &leaveForDownloadPage);
}

void exitApplication() {
    Application::getInstance().exit();
}

} // namespace startAlerts
