/*
 * Installs the built client into a folder of its own and runs it there as a separate process, with
 * its settings pointing at the practice server. A test calls launch(), follows the run through
 * awaitLog() and ends it with close(); the log file is all it sees of the client from outside.
 */
#include "support/ClientProcess.h"

#include "core/log/LogFile.h"
#include "engine/files/files.h"

#include <csignal>
#include <spawn.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using namespace std::chrono_literals;

ClientProcess::ClientProcess(const std::filesystem::path& buildFolder, const std::filesystem::path& folder)
    : tree(folder / "installed/"), storage(folder / "data/corvallin/storage/"),
      practice(buildFolder / "shipped/store/"), folder(folder),
      logFile(folder / "cache/corvallin" / LogFile::relativePath) {
    const std::string install = "cmake --install '" + buildFolder.string() + "' --prefix '" + tree + "' >/dev/null";
    if (std::system(install.c_str()) != 0)
        throw std::runtime_error("failed: " + install);
    // Written after the installation, so that the practice server's settings are the ones that
    // remain.
    files::write(tree + "Assets/config.xml", asBytes(practice.clientConfig()));
}

ClientProcess::~ClientProcess() {
    // end() throws when no process runs, and an exception leaving a destructor would end the test
    // program.
    if (process)
        end(SIGKILL);
}

void ClientProcess::launch() {
    // A log from an earlier launch could satisfy awaitLog() before the new client has written
    // anything.
    files::remove(logFile);
    // The variables are set through env and so reach only the client, not the tests. The arguments
    // below point into these strings, which must stay unchanged until the process has started.
    std::string words[] = {"env",
                           "SDL_VIDEODRIVER=offscreen",
                           "SDL_AUDIODRIVER=dummy",
                           "CORVALLIN_SYSTEM=windows",
                           "XDG_DATA_HOME=" + folder + "/data",
                           "XDG_DOCUMENTS_DIR=" + folder + "/documents",
                           "XDG_CACHE_HOME=" + folder + "/cache",
                           tree + "corvallin"};
    std::vector<char*> arguments;
    for (std::string& word : words)
        arguments.push_back(word.data());
    // The argument list has to end with a null pointer.
    arguments.push_back(nullptr);
    std::filesystem::create_directories(folder + "/cache");
    if (posix_spawnp(&process, arguments[0], nullptr, nullptr, arguments.data(), environ) != 0)
        throw std::runtime_error("cannot start the client");
}

int ClientProcess::close() {
    return end(SIGTERM);
}

int ClientProcess::end(int signal) {
    if (!process)
        throw std::logic_error("the client does not run");
    int status = -1;
    kill(process, signal);
    // Clears the process number while waiting, so a second close() throws and the destructor has
    // nothing left to kill. The result is the raw wait status, not the exit code.
    waitpid(std::exchange(process, 0), &status, 0);
    return status;
}

std::string ClientProcess::log() const {
    return std::string(asText(files::tryRead(logFile).value_or(Bytes{})));
}

bool ClientProcess::awaitLog(std::string_view text) const {
    const auto limit = std::chrono::steady_clock::now() + 90s;
    // The text is looked for before the time is checked.
    for (; log().find(text) == std::string::npos; std::this_thread::sleep_for(2ms))
        if (std::chrono::steady_clock::now() > limit)
            return false;
    return true;
}
