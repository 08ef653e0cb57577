/*
 * Gets the UI resources ready before a test body runs. Loading is asynchronous, so the constructor
 * and `loadAssets` each start it, let turns or time go by until a flag is set, and throw if that
 * does not happen.
 */
#include "support/UiTest.h"

#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/display/LayerMgr.h"
#include "engine/data/compression.h"
#include "support/scratch.h"
#include "ui/style/uiKit.h"

UiTest::UiTest() {
    LayerMgr::getInstance();
    // Begins as false. The callback holds its own share of the flag, so one that arrives after the
    // wait was given up still writes to live memory.
    const auto ready = std::make_shared<bool>();
    uiKit::load({this, [ready] { *ready = true; }});
    if (!turnUntil([&] { return *ready; }))
        throw std::runtime_error("the pack's UI atlas, style sheet and font did not load");
}

void UiTest::loadAssets(const std::vector<std::string>& paths) {
    const auto loaded = std::make_shared<bool>();
    GAssetsMgr::getInstance().load(paths, {this, [loaded] { *loaded = true; }});
    if (!passUntil([&] { return *loaded; }))
        throw std::runtime_error("could not load " + testing::PrintToString(paths));
}

// Stores the layout deflated under the UI folder. Put it there before the view that reads it is
// made.
void UiTest::putLayout(const std::string& path, std::string_view xmlText) {
    putInStorage(ConfigManager::UI_FILE_PATH + path, compression::deflate(asBytes(xmlText)));
}
