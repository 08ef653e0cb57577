/*
 * Runs the engine offscreen and turns its asynchronous loading into plain blocking calls. A load
 * sets a flag from its callback while `turnUntil` keeps the event loop turning. Listeners only
 * note an error's text, and `turnUntil` throws it to whoever waits.
 */
#include "Studio.h"

#include "core/assets/GAssetsMgr.h"
#include "core/files/FileLoader.h"
#include "engine/app/Application.h"
#include "engine/app/Engine.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"
#include "ui/style/uiKit.h"

#include <cstdlib>
#include <filesystem>
#include <thread>

namespace {

// No piece of the skin has it, so that edges and gaps show.
constexpr std::uint32_t backdropColor = 0x8FA3AD;

} // namespace

// The order counts: SDL reads the environment when it starts, and the listeners must be in place
// before the first load.
Studio::Studio(const std::string& packFolder) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    unsetenv("DISPLAY"); // else SDL looks for that display's message bus, whose library leaks when it finds none
    // A player's updated files must not win over the pack.
    Folders::getInstance().install = Folders::getInstance().storage = packFolder;

    Application::getInstance().open("peek", Engine::logicalWidth, Engine::logicalHeight);
    Engine::getInstance().stage().setColor(backdropColor);
    Engine::getInstance().start();

    EventLoop::getInstance().uncaughtError.add({this, [this](const std::string& message) { error = message; }});
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, {this, &Studio::onLoadError});
    // Shared with the callback, which may still run after `turnUntil` has thrown and this frame is
    // gone.
    const auto ready = std::make_shared<bool>();
    uiKit::load({this, [ready] { *ready = true; }});
    turnUntil([&] { return *ready; });
}

Studio::~Studio() {
    Application::getInstance().close();
}

void Studio::onLoadError(Event& event) {
    error = "cannot load " + event.data.toText();
}

void Studio::turnUntil(const std::function<bool()>& done) {
    while (!done() && error.empty()) {
        EventLoop::getInstance().turn();
        std::this_thread::yield();
    }
    // An error wins even if the wait is done. Taking it out leaves the studio usable for the next
    // picture.
    if (!error.empty())
        throw std::runtime_error(std::exchange(error, {}));
}

void Studio::load(const std::vector<std::string>& assetPaths) {
    // Noted before loading, so that `clear` also drops what a failed load left behind.
    loaded.insert(loaded.end(), assetPaths.begin(), assetPaths.end());
    const auto done = std::make_shared<bool>();
    GAssetsMgr::getInstance().load(assetPaths, {this, [done] { *done = true; }});
    turnUntil([&] { return *done; });
}

Picture Studio::picture() {
    Engine::getInstance().frame();
    Picture taken = Engine::getInstance().screenshot();
    // Doesn't wait; it only throws an error that the frame has noted.
    turnUntil([] { return true; });
    return taken;
}

void Studio::shoot(const std::string& pngFile) {
    files::write(std::filesystem::absolute(pngFile), picture().encodePng());
}

void Studio::clear() {
    Engine::getInstance().stage().removeChildren(true);
    // The list doesn't tell atlases from textures, so each path is removed as both.
    for (const std::string& path : std::exchange(loaded, {})) {
        GAssetsMgr::getInstance().removeTextureAtlas(path);
        GAssetsMgr::getInstance().removeTexture(path);
    }
}
