#include "boot/loader/GameLoader.h"

#include "boot/channel/platformEvents.h"
#include "boot/loader/buildSettings.h"
#include "boot/loader/startFiles.h"
#include "core/config/ConfigManager.h"
#include "core/files/storedFiles.h"
#include "core/log/LogFile.h"
#include "engine/app/Application.h"
#include "engine/app/Engine.h"
#include "engine/app/NativeAlert.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"
#include "engine/modules/Modules.h"
#include "engine/texture/Picture.h"

#include <cmath>
#include <cstdlib>

namespace {

// Like the loader itself, its logo is always the installed one.
constexpr const char* logoFile = "Assets/startGame/logo.png";

// Not in the language table, which may be the very file that is damaged.
constexpr std::string_view restartAdvice = "\nPlease start the game again. If that does not help, reinstall it.";

WeakRef<GameLoader> theLoader;

// The game outlives the loader's place on the stage.
ModuleRoot& gameRoot() {
    static auto& root = forever(new ModuleRoot);
    return root;
}

} // namespace

std::size_t GameLoader::updateViewFileSize = 0;

void GameLoader::start() {
    ConfigManager::InitOSInfo();
    LogFile::open();
    Log("Log Inited");
    files::removeUnfinished(Folders::getInstance().storage);
    const auto loader = Engine::getInstance().nativeStage().add<GameLoader>();
    theLoader = loader;
    loader->readModule(UPDATE_FILE_NAME, {loader.get(), &GameLoader::runUpdateScreen});
}

bool GameLoader::reportFailedStart(std::string_view reason) {
    const auto loader = theLoader.lock();
    if (!loader || !loader->stage())
        return false;
    if (!std::exchange(loader->failureReported, true))
        NativeAlert::show({.title = std::string(buildSettings::displayName),
                           .message = std::string(reason).append(restartAdvice),
                           .firstButton = "OK"},
                          {loader.get(), &GameLoader::giveUp});
    return true;
}

void GameLoader::Log(std::string_view text) {
    LogFile::write(text);
}

void GameLoader::dispatchProcessEvent(const Event& event) {
    const auto loader = theLoader.lock();
    if (loader && loader->updateScreen && event.type == UpdateScreen::showProcessInfo)
        loader->updateScreen->dispatchEventWith(event.type, event.data);
}

EventDispatcher& GameLoader::GlobalEventDispatcher() {
    return channelEvents();
}

Ref<Image> GameLoader::makeLogo() {
    const auto picture = Picture::decode(files::tryRead(Folders::getInstance().install + logoFile).value_or(Bytes{}));
    auto image = make<Image>(picture ? Texture::fromPicture(*picture) : nullptr);
    const Stage& screen = Engine::getInstance().nativeStage();
    image->setScale(Engine::fit(screen.stageWidth(), screen.stageHeight()).scale);
    image->setPosition(std::trunc((screen.stageWidth() - image->width()) / 2),
                       std::trunc((screen.stageHeight() - image->height()) / 2));
    return image;
}

void GameLoader::init() {
    logo = makeLogo();
    addChild(logo);
    addEventListener(DisplayEvent::removedFromStage, {this, [this] {
                                                          Log("GameLoader removed from stage");
                                                          dropUpdateScreen();
                                                      }});
    EventLoop::getInstance().uncaughtError.add({this, &GameLoader::onUncaughtError});
}

void GameLoader::readModule(const std::string& path, const Handler<SharedBytes>& run) {
    if (!Modules::comeAsFiles())
        return EventLoop::getInstance().post({this, [run] { run(std::make_shared<const Bytes>()); }});
    readStartFile(path, run, {this, [path] { reportFailedStart("The file " + path + " could not be loaded."); }});
}

void GameLoader::onUncaughtError(const std::string& text) {
    Log("error at start: " + text);
    reportFailedStart("The game could not start (" + text + ").");
}

// A damaged file in storage would stop every later start too. Without the version files the next one replaces it.
void GameLoader::giveUp() {
    if (!stage()) // the login has come after all
        return;
    Application::getInstance().exit(EXIT_FAILURE);
    storedFiles::forgetVersions();
}

void GameLoader::runUpdateScreen(const SharedBytes& module) {
    const auto screen = std::dynamic_pointer_cast<UpdateScreen>(Modules::getInstance().load(UPDATE_FILE_NAME, *module));
    if (!screen)
        throw ModuleError(std::string(UPDATE_FILE_NAME) + " gives no update screen");
    dropUpdateScreen();
    updateViewFileSize = module->size();
    Log("updateViewFileSize:" + std::to_string(updateViewFileSize));
    updateScreen = screen;
    screen->addEventListener(UpdateScreen::testOk, {this, &GameLoader::addUpdateScreen});
    screen->addEventListener(UpdateScreen::update, {this, &GameLoader::replaceUpdateScreen});
    screen->addEventListener(UpdateScreen::show, {this, &GameLoader::showUpdateScreen});
    screen->addEventListener(UpdateScreen::complete, {this, &GameLoader::loadGame});
}

void GameLoader::replaceUpdateScreen(Event& event) {
    try {
        runUpdateScreen(event.data.get<SharedBytes>());
    } catch (const ModuleError& error) {
        Log(error.what());
        addUpdateScreen();
    }
}

void GameLoader::addUpdateScreen() {
    updateScreen->setVisible(false);
    addChildAt(updateScreen, 0);
}

void GameLoader::showUpdateScreen() {
    updateScreen->setVisible(true);
    removeChild(std::exchange(logo, nullptr));
    Engine::getInstance().stage().setColor(0);
}

void GameLoader::loadGame() {
    readModule(GAME_MAIN_FILE_NAME, {this, &GameLoader::runGame});
}

void GameLoader::runGame(const SharedBytes& module) {
    gameRoot() = Modules::getInstance().load(GAME_MAIN_FILE_NAME, *module, Modules::Scope::Global);
    if (!gameRoot())
        throw ModuleError(std::string(GAME_MAIN_FILE_NAME) + " gives no game");
    // An event of its own: once this module runs, an error in it must not bring in the installed copy beside it.
    EventLoop::getInstance().post({this, [this] {
                                       gameRoot()->dispatchEventWith(DisplayEvent::addedToStage);
                                       updateScreen->showInitText("loading...");
                                       updateScreen->setBottomText("");
                                   }});
}

void GameLoader::dropUpdateScreen() {
    if (const auto screen = std::exchange(updateScreen, nullptr))
        screen->removeFromParent(true);
}
