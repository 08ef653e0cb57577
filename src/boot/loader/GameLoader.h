// The first code that runs: it opens the log, shows the logo, and runs the update screen and then the game, which are
// code modules. It is the first child of the native stage, which holds it. The folders stand with `ConfigManager`.
#pragma once

#include "boot/loader/UpdateScreen.h"
#include "engine/base/Bytes.h"

class Image;

class GameLoader : public Sprite {
public:
    static constexpr const char* UPDATE_FILE_NAME = "Assets/ModuleBin/UpdateLoading.so";
    static constexpr const char* GAME_MAIN_FILE_NAME = "Assets/GameShell.so";

    // Makes the loader and puts it on the native stage.
    static void start();

    // Until the login has cleared the native stage, the loader hides whatever the game shows, and nothing else would
    // tell the player why the start stands still. This shows the reason in front of it; false once the loader is gone.
    static bool reportFailedStart(std::string_view reason);

    static void Log(std::string_view text);
    static void dispatchProcessEvent(const Event& event);
    static EventDispatcher& GlobalEventDispatcher(); // the channel's login and logout
    static Ref<Image> makeLogo();                    // fitted to the screen and centred on it

    static std::size_t updateViewFileSize; // of the update-screen module that runs

protected:
    void init() override;

private:
    void readModule(const std::string& path, const Handler<SharedBytes>& run);
    void onUncaughtError(const std::string& text);
    void giveUp();
    void runUpdateScreen(const SharedBytes& module);
    void replaceUpdateScreen(Event& event);
    void addUpdateScreen();
    void showUpdateScreen();
    void loadGame();
    void runGame(const SharedBytes& module);
    void dropUpdateScreen();

    Ref<Image> logo;
    Ref<UpdateScreen> updateScreen;
    bool failureReported = false;
};
