/*
 * Sets up an install folder and an empty store, then leads the client from screen to screen by
 * taps. The methods that reach a screen build on one another, down to start(), which runs the
 * loader once. await() throws when its time is up, and tick() settles the network before it hands
 * over to the base class. The destructor gathers what went wrong on the way and turns it into test
 * failures.
 */
#include "Walk.h"

#include "boot/loader/GameLoader.h"
#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/log/LogFile.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/chance.h"
#include "engine/data/Value.h"
#include "engine/data/compression.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/http/HttpRequest.h"
#include "engine/modules/Modules.h"
#include "engine/system/Device.h"
#include "engine/text/TextInput.h"
#include "guide/tutorial/GuideConfigVo.h"
#include "guide/tutorial/GuideProgress.h"
#include "login/LoginMessage.h"
#include "net/CustomSocket.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "practice/game/worldClock.h"
#include "support/RecordingAudio.h"
#include "support/scratch.h"
#include "ui/modal/TipsManager.h"
#include "ui/windows/PopEffectCtr.h"

#include <algorithm>

extern "C" {
void enterUpdateLoading(ModuleRoot& root);
void enterGameShell(ModuleRoot& root);
// Weak, so a test program without the main view links all the same; the address is then null and
// installModules() passes over it.
__attribute__((weak)) void enterMainViewShell(ModuleRoot& root);
}

namespace {

namespace fs = std::filesystem;

std::string installFolder() {
    return (scratchFolder() / "install/").string();
}

// The modules' code is linked in; their files are only what the loader reads.
void installModules() {
    const std::pair<std::string, ModuleEntry> modules[] = {
        {GameLoader::UPDATE_FILE_NAME, enterUpdateLoading},
        {GameLoader::GAME_MAIN_FILE_NAME, enterGameShell},
        {"Assets/ModuleBin/MainViewShell.so", +enterMainViewShell},
    };
    for (const auto& [path, entry] : modules) {
        if (!entry)
            continue;
        Modules::getInstance().linkIn(path, entry);
        files::write(installFolder() + path, asBytes(path));
    }
}

void installPack(std::string_view config) {
    files::write(installFolder() + ConfigManager::CONFIG_FILE_PATH, asBytes(config));
    // The config has been written above as a file of its own, so the pack's is not linked over it.
    for (const fs::path& entry : fs::directory_iterator(buildFolder() / "pack/Assets"))
        if (entry.filename() != "config.xml")
            putLink(fs::path(installFolder()) / "Assets" / entry.filename(), entry);
    Folders::getInstance().install = installFolder();
}

// Called while practice is being built, so both version files lie on the disk before the server is
// given the folder.
std::string emptyStore() {
    const std::string store = (scratchFolder() / "store/").string();
    files::write(store + ConfigManager::MAX_VER_FILE_NAME, Bytes{0, 0, 0, 1});
    files::write(store + ConfigManager::VER_FILE_NAME, compression::deflate(Value(Value::Object{}).encode()));
    return store;
}

// An account starts with the tutorial finished, unless the walk has given it a file: see support/GuideWalk.h.
void spareTheTutorial() {
    // This runs at each change of role, so a file that is already there, as after a second login,
    // keeps its progress.
    const std::string path = GuideProgress::pathOf(AccountInfo::id);
    if (files::exists(path))
        return;
    GuideProgress finished;
    for (const GuideConfigVo& row : GuideConfigVo::readAll())
        finished.states.push_back({row.id, GuideStatVo::GUIDE_STAT_DEAD});
    files::write(path, finished.encode());
}

bool isOnShow(int pageKey) {
    const Ref<ContentView>& page = MainContent::getInstance().currentPanel();
    return page && page->key == pageKey;
}

std::string nameOfPage(int key) {
    return "page " + std::to_string(key);
}

// With what keeps it from coming, where that is known.
std::string pageToOpen(int key) {
    if (ContentPopDic::getTypeByKey(key) == 0)
        return nameOfPage(key) + ", which is no tab of any row";
    if (!GameDispatcher::getInstance().hasEventListener(MGUIEvent::getUIEvent(key)))
        return nameOfPage(key) + ", which no controller answers";
    return nameOfPage(key);
}

} // namespace

Walk::Walk() : practice(emptyStore()) {
    game.world.initialState.set("news", Value::Object{}); // it would cross the screen of any long walk
    game.world.startWith("tellsStories", false);
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, &spareTheTutorial);
    engine.stop();
    RecordingAudio::install();
    // The same seed in each walk makes its chances repeat from run to run.
    chance::seed(1);
    installPack(practice.clientConfig());
    installModules();
}

Walk::~Walk() {
    CustomSocket::getInstance().close();
    // Errors go through faults, so expectFault() can cover them too; they have to be noted before
    // complaints() is read.
    for (const std::string& error : takeUncaughtErrors())
        faults.note("uncaught error: " + error);
    for (const std::string& complaint : faults.complaints())
        ADD_FAILURE() << complaint;
    if (HasFailure()) {
        constexpr std::size_t shownBytes = 1500;
        const std::string text = log();
        // A log of 4000 bytes is printed from byte 2500 on, one of 200 bytes whole.
        std::printf("The log ends:\n%s", text.c_str() + text.size() - std::min(text.size(), shownBytes));
    }
}

void Walk::poseAs(std::string_view system, int screenWidth, int screenHeight) {
    setVariable("CORVALLIN_SYSTEM", std::string(system));
    // The variable must be set before the device is read from the environment, and the screen only
    // after, because the assignment replaces the whole device.
    Device::getInstance() = Device::fromEnvironment();
    Device::getInstance().screen = {screenWidth, screenHeight};
    engine.setScreenSize(screenWidth, screenHeight);
}

void Walk::useShippedFiles() {
    for (const char* name : {"Assets.zip", ConfigManager::MAX_VER_FILE_NAME})
        putLink(installFolder() + name, buildFolder() / "shipped/client" / name);
    web.setStoreFolder((buildFolder() / "shipped/store/").string());
}

void Walk::start() {
    // A test may call start() itself and then a method that calls it again on its way.
    if (!std::exchange(started, true))
        GameLoader::start();
}

void Walk::reachLoginScreen() {
    start();
    await("the login screen", [&] { return engine.nativeOverlay()->stage() != nullptr; });
    meter.restart();
}

void Walk::reachStartPanel() {
    reachLoginScreen();
    if (!isShown("_N_btn_loginbtn"))
        tap("loginPrompt");
    waitFor("_N_btn_loginbtn");
    // The button alone is not enough: the panel counts as reached once a server's name stands in
    // it.
    await("the server list", [&] { return !textOf("_N_label_fwqnametext").empty(); });
}

void Walk::chooseRealm(Realm realm) {
    reachStartPanel();
    // The notification carries no realm, so the id has to be in place before it is sent.
    AccountInfo::serverId = static_cast<int>(realm);
    GameDispatcher::sendNotify(LoginMessage::selectServerId);
}

void Walk::reachMovie() {
    reachStartPanel();
    tap("_N_btn_loginbtn");
    await("the opening movie", [&] { return !engine.isStarted(); });
}

void Walk::reachHeroPick() {
    reachMovie();
    tap(*engine.nativeStage().findByName("skip"));
    waitFor("nameField");
}

void Walk::login(Realm realm, bool closeBulletins) {
    // Has to be set before chooseRealm(), which may be what starts the client.
    game.world.startWith("hasRole", true);
    chooseRealm(realm);
    tap("_N_btn_loginbtn");
    constexpr int lastStartUpRequest = 5301;
    // Counts are compared because an earlier login may have left its 5301 in the list: with one
    // there already, the wait ends at two.
    const auto timesSent = [&] { return std::ranges::count(game.commands(), lastStartUpRequest); };
    await("the start-up batches", [&, before = timesSent()] { return timesSent() > before; });
    waitFor("_T_cvs_bg"); // the HUD comes when the login screen has faded out
    frames(1);
    if (closeBulletins && isShown("_btnConfirm"))
        tap("_btnConfirm");
}

void Walk::moveClock(Seconds time) {
    clock->setWallTime(clock->wallTime() + time * 1000);
    game.settle();
}

void Walk::moveToNextDay() {
    // At 22:00 this is 2 hours, so 7200 seconds.
    moveClock(worldClock::todayAt(24) - worldClock::now());
}

void Walk::open(int pageKey) {
    ShowContentEvent::sendForKey(pageKey);
    // The text is made before the wait begins, so it tells what stood in the way at the moment of
    // opening.
    await(pageToOpen(pageKey), [=] { return isOnShow(pageKey); });
    pass(500);
}

void Walk::awaitPage(int key) {
    await(nameOfPage(key), [=] { return isOnShow(key); });
    pass(500);
}

BaseView& Walk::view(std::string_view name) {
    // A name that belongs to something other than a view makes the cast throw, so no caller gets a
    // null view.
    return dynamic_cast<BaseView&>(*waitFor(name));
}

void Walk::tapIn(std::string_view viewName, std::string_view control) {
    tap(*view(viewName).q(control));
}

std::string Walk::textIn(std::string_view viewName, std::string_view label) {
    return view(viewName).t(label)->text();
}

void Walk::tapAndWait(std::string_view name) {
    tap(name);
    // The fade needs time to begin before the first look, or its absence would pass for its end.
    pass(200);
    await("the fade's end", [] { return !PopEffectCtr::currentPopCon(); });
    pass(100);
}

void Walk::type(std::string_view input, std::string_view text) {
    tap(input);
    dynamic_cast<TextInput&>(*shown(input)).setText(text);
}

std::string Walk::takeTip() {
    await("a tip", [] { return TipsManager::current() != nullptr; });
    pass(300);
    // Read before the tap, which takes the tip away.
    std::string text = dynamic_cast<BaseView&>(*TipsManager::current()).getClassChildren<TextField>().at(0)->text();
    tap(Point{20, 940});
    return text;
}

std::vector<int> Walk::rowsNamed(const std::string& prefix) {
    // With the prefix "row_" the pattern takes row_12, which gives 12, but not row_bg. The prefix
    // goes into it as it stands, so characters with a meaning in patterns keep it.
    std::vector<Ref<DisplayObject>> cells = MainContent::getInstance().getDisplayObjectLike("^" + prefix + "[0-9]+$");
    std::erase_if(cells, [](const auto& one) { return !one->parent()->visible(); });
    std::ranges::sort(cells, {}, [](const auto& one) { return one->y(); });
    std::vector<int> numbers;
    for (const Ref<DisplayObject>& one : cells)
        numbers.push_back(std::stoi(one->name.substr(prefix.size())));
    return numbers;
}

const std::string& Walk::text(int id) {
    return LanguageConfig::Get(id);
}

void Walk::push(int cmd, const Message& record) {
    game.session().send(cmd, record);
    game.settle();
}

int Walk::timesSent(int cmd) {
    // What the client has already sent may still be on its way to the server.
    game.settle();
    return static_cast<int>(std::ranges::count(game.commands(), cmd));
}

Request Walk::expectSent(int cmd) {
    const auto find = [&] { return std::ranges::find(game.requests, cmd, &Request::cmd); };
    await("command " + std::to_string(cmd), [&] { return find() != game.requests.end(); });
    // Copied before the erase, which would leave a reference dangling. As the request is taken
    // off, the next call finds the one after it.
    const Request sent = *find();
    game.requests.erase(find());
    return sent;
}

void Walk::await(std::string_view what, const std::function<bool()>& done, Millis limit) {
    if (!passUntil(done, limit))
        throw std::runtime_error("waited in vain for " + std::string(what));
}

std::string Walk::log() const {
    return std::string(asText(files::tryRead(LogFile::path()).value_or(Bytes{})));
}

void Walk::tick() {
    const FrameMeter::Span measured(meter);
    if (waitsForTheWeb && !turnUntil([] { return !HttpRequest::anyRunning(); }))
        throw std::runtime_error("a web request does not end");
    // Replies are brought in before time moves on.
    game.settle();
    ControlTest::tick();
}
