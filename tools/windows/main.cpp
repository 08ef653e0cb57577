// The program for Windows: the client with its code modules linked in. As long as config.xml leads to this machine, the
// practice server comes along, starts and ends with it, and keeps its accounts.
#include "boot/loader/GameLoader.h"
#include "boot/loader/buildSettings.h"
#include "core/config/ConfigManager.h"
#include "engine/app/Application.h"
#include "engine/files/Disk.h"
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

bool leadsToPracticeServer(const std::string& configFile) {
    const Bytes file = files::tryRead(configFile).value_or(Bytes());
    return asText(file).find("<WebRootPointer>http://127.0.0.1:8460/") != std::string_view::npos;
}

// Each player of this machine has a practice server of his own, on a free port. So what the client reads of the
// installation, which all of them share, are its addresses in place of those in the file.
class DiskWithPractice : public Disk {
public:
    DiskWithPractice(std::string configFile, const std::string& config)
        : configFile(std::move(configFile)), config(asBytes(config).begin(), asBytes(config).end()) {}

    Bytes read(const std::string& path) override { return path == configFile ? config : Disk::read(path); }

private:
    const std::string configFile;
    const Bytes config;
};

class PracticeAlongside : public Owner {
public:
    PracticeAlongside(const std::string& installation, const std::string& configFile, const std::string& worldFile)
        : server(installation) {
        server.shuffle();
        world.emplace(server.game.world, worldFile, &GameLoader::Log);
        EventLoop::getInstance().polling.add({this, [this] { server.game.requests.clear(); }});
        Disk::replace(std::make_shared<DiskWithPractice>(configFile, server.clientConfig()));
    }

private:
    PracticeServer server;
    std::optional<WorldFile> world;
};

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
    if (const std::string configFile = folders.install + ConfigManager::CONFIG_FILE_PATH;
        leadsToPracticeServer(configFile))
        practice.emplace(folders.install, configFile, userFolder + "practice-world.json");
    return application.run();
}

} // namespace

int main(int, char**) try { return play(); } catch (const std::exception& error) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), (title + " cannot start: " + error.what()).c_str(),
                             nullptr);
    return 1;
}
