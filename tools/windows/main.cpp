// The program for Windows: the client with its code modules linked in. As long as config.xml leads to this machine, the
// practice server comes along, starts and ends with it, and keeps its accounts.
#include "boot/loader/GameLoader.h"
#include "boot/loader/buildSettings.h"
#include "core/config/ConfigManager.h"
#include "engine/app/Application.h"
#include "engine/files/FileClaim.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/files/systemFiles.h"
#include "engine/loop/EventLoop.h"
#include "engine/modules/Modules.h"
#include "practice/PracticeServer.h"
#include "practice/game/WorldFile.h"

#include <SDL_main.h>
#include <SDL_messagebox.h>

#include <thread>
#include <windows.h>

extern "C" {
void enterUpdateLoading(ModuleRoot& root);
void enterGameShell(ModuleRoot& root);
void enterMainViewShell(ModuleRoot& root);
}

namespace {

const std::string title(buildSettings::displayName);

void linkModulesIn() {
    Modules& modules = Modules::getInstance();
    modules.linkIn("UpdateLoading", &enterUpdateLoading);
    modules.linkIn("GameShell", &enterGameShell);
    modules.linkIn("MainViewShell", &enterMainViewShell);
}

// Two of them would write over each other's files. Who starts a second one means the first, unless that is just ending.
bool isFirst(const std::string& claimedFile) {
    using namespace std::chrono_literals;
    static std::unique_ptr<FileClaim> claim;
    for (int tries = 0; tries < 100; ++tries, std::this_thread::sleep_for(50ms)) {
        claim = std::make_unique<FileClaim>(claimedFile);
        if (!claim->refused())
            return true;
        if (const HWND window = FindWindowA(nullptr, title.c_str())) {
            ShowWindow(window, SW_RESTORE);
            SetForegroundWindow(window);
            return false;
        }
    }
    throw std::runtime_error("it runs already, but shows no window");
}

class PracticeAlongside : public Owner {
public:
    PracticeAlongside(const std::string& installation, int port, const std::string& worldFile)
        : server(installation, port) {
        server.shuffle();
        world.emplace(server.game.world, worldFile, &GameLoader::Log);
        EventLoop::getInstance().polling.add({this, [this] { server.game.requests.clear(); }});
    }

private:
    PracticeServer server;
    std::optional<WorldFile> world;
};

std::optional<int> practicePort(const std::string& installation) {
    const Bytes file = files::tryRead(installation + ConfigManager::CONFIG_FILE_PATH).value_or(Bytes());
    constexpr std::string_view here = "<WebRootPointer>http://127.0.0.1:";
    const std::string text(asText(file));
    const auto place = text.find(here);
    return place == text.npos ? std::nullopt : std::optional(std::atoi(text.c_str() + place + here.size()));
}

int play() {
    const Folders& folders = Folders::getInstance();
    const std::string userFolder = folders.storage + "../";
    if (!isFirst(userFolder + "running"))
        return 0;
    std::filesystem::current_path(systemFiles::toNative(folders.install)); // the practice server's files lie there
    Application& application = Application::getInstance();
    application.open(title);
    linkModulesIn();
    GameLoader::start();
    std::optional<PracticeAlongside> practice;
    if (const auto port = practicePort(folders.install)) {
        try {
            practice.emplace(folders.install, *port, userFolder + "practice-world.json");
        } catch (const std::runtime_error& error) { // another server is there already
            GameLoader::Log(std::string("the practice server stays away: ") + error.what());
        }
    }
    return application.run();
}

} // namespace

int main(int, char**) try { return play(); } catch (const std::exception& error) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), (title + " cannot start: " + error.what()).c_str(),
                             nullptr);
    return 1;
}
