#include "core/files/FileLoader.h"

#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileUtil.h"
#include "core/files/GetPath.h"
#include "core/files/loaderText.h"
#include "core/files/storedFiles.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"
#include "engine/http/url.h"
#include "engine/loop/EventLoop.h"
#include "engine/modules/Modules.h"
#include "engine/system/console.h"

#include <algorithm>

Handler<std::string_view> FileLoader::debugFun;

namespace {

constexpr int mostRepeats = 3;

void debug(std::string_view line) {
    if (FileLoader::debugFun)
        FileLoader::debugFun(line);
    else
        console::write(line);
}

SharedBytes shareBytes(Bytes bytes) {
    return std::make_shared<const Bytes>(std::move(bytes));
}

// A path that would lead out of the asset tree fails like a file that cannot be read.
void readAsset(const std::string& path, const Handler<SharedBytes>& done) {
    if (files::isSafeRelativePath(path))
        files::readAsync(GetPath::truePath(path), done);
    else
        EventLoop::getInstance().post({nullptr, [done] { done(nullptr); }});
}

// What takes the place of a module in storage that is refused. Null for any other file.
SharedBytes installedModule(const std::string& path) {
    if (!Modules::isModuleFile(path) || url::isWebAddress(path) || !files::isSafeRelativePath(path))
        return nullptr;
    std::optional<Bytes> bytes = files::tryRead(ConfigManager::APP_INSTAL_DIR() + path);
    return bytes ? shareBytes(std::move(*bytes)) : nullptr;
}

std::string overrideOrPlainFile(std::string_view path) {
    const std::string plain = GetPath::truePath(path);
    for (const bool common : {false, true}) {
        const std::string file = GetPath::truePath(ChannelFolders::toOSAssetsFilePath(path, common));
        if (FileUtil::exist(file))
            return file;
    }
    return plain;
}

} // namespace

FileLoader::FileLoader() {
    common.log = &debug;
    common.addEventListener(CommonLoader::COMPLETE, {this, &FileLoader::onCommonLoaded});
    common.addEventListener(CommonLoader::IO_ERROR, {this, &FileLoader::onReadFailed});
    common.addEventListener(CommonLoader::DECODE_ERROR, {this, &FileLoader::onDecodeFailed});
}

FileLoader& FileLoader::getInstance() {
    static auto& instance = forever(new FileLoader);
    return instance;
}

void FileLoader::load(std::string_view path, const Completion& callBack, int level, bool decode) {
    if (level < Loadlevel::MIN || level > Loadlevel::MAX)
        throw std::invalid_argument(loaderText(LoaderText::BadLevel));
    const std::string url = GetPath::relativelyPath(path);
    const bool urgent = level == Loadlevel::URGENT;
    wait(url, {callBack, decode && !urgent});

    if (const auto cached = cache.find(path); cached != cache.end() && !decode)
        return answer({url, cached->second}, false);
    // Downloads run one at a time, so an urgent one goes to the head of the queue.
    if (urgent && !url::isWebAddress(path))
        return readUrgently(std::string(path));
    queues[level].push_back({std::string(path), decode && !urgent});
    if (urgentReads == 0)
        startNext();
}

void FileLoader::wait(const std::string& url, const Waiter& waiter) {
    if (!waiter.callBack)
        return;
    std::vector<Waiter>& waiters = waiting[url];
    std::erase_if(waiters, [](const Waiter& earlier) { return !earlier.callBack; });
    if (std::ranges::none_of(waiters, [&](const Waiter& earlier) { return earlier.callBack == waiter.callBack; }))
        waiters.push_back(waiter);
}

// Whoever asked for a picture has no use for bare bytes, and goes on waiting for the request that decodes them.
void FileLoader::answer(const LoadedFile& file, bool decoded) {
    std::vector<Waiter> served;
    for (const Waiter& waiter : std::exchange(waiting[file.url], {}))
        (decoded || !waiter.wantsDecoded ? served : waiting[file.url]).push_back(waiter);
    if (waiting[file.url].empty())
        waiting.erase(file.url);

    // One reader's error costs neither the others their file nor the queue its next step.
    EventLoop& loop = EventLoop::getInstance();
    for (const Waiter& waiter : served)
        loop.runEvent([&] { waiter.callBack(file); });
    if (served.empty())
        loop.runEvent([&] { dispatchEventWith(COMPLETE, file); });
}

void FileLoader::readUrgently(const std::string& path) {
    const auto onDone = [this, url = GetPath::relativelyPath(path)](const SharedBytes& bytes) {
        if (bytes)
            answer({url, cache[url] = bytes}, false);
        if (--urgentReads == 0 && !current)
            startNext();
        if (!bytes) {
            debug(url + " load error !");
            dispatchEventWith(LOAD_ERROR, url);
        }
    };
    readAsset(path, {this, onDone});
    ++urgentReads;
}

void FileLoader::startNext() {
    if (urgentReads > 0)
        return debug("urgent load");
    if (current)
        return debug(loaderText(LoaderText::Busy));

    const auto queue = std::ranges::find_if(queues, [](const auto& requests) { return !requests.empty(); });
    if (queue == queues.end()) {
        debug(loaderText(LoaderText::Idle));
        return dispatchEventWith(ALL_COMPLETE);
    }
    current = std::move(queue->back());
    queue->pop_back();
    debug(loaderText(LoaderText::Starting) + GetPath::relativelyPath(current->path));
    startCurrent();
}

void FileLoader::startCurrent() {
    const std::string& path = current->path;
    if (current->decode && hasStorage(path))
        common.decode(path, getStorage(path));
    else if (current->decode && Modules::getInstance().isLinkedIn(path))
        common.decode(path, shareBytes({}));
    else if (url::isWebAddress(path))
        common.load(path, current->decode);
    else
        readAsset(path, {this, &FileLoader::onRead});
}

void FileLoader::onRead(const SharedBytes& bytes) {
    if (!bytes)
        return onReadFailed();
    const std::string url = GetPath::relativelyPath(current->path);
    cache[url] = bytes;
    if (current->decode)
        return common.decode(current->path, bytes);
    debug(loaderText(LoaderText::Read) + url);
    finish({url, bytes});
}

void FileLoader::onCommonLoaded(Event& event) {
    LoadedFile file = event.data.get<LoadedFile>();
    file.url = GetPath::relativelyPath(file.url);
    cache.emplace(file.url, file.content);
    finish(file);
}

void FileLoader::onReadFailed() {
    debug(current->path + " load error !");
    if (current->repeats++ < mostRepeats)
        startCurrent();
    else
        giveUp();
}

void FileLoader::onDecodeFailed() {
    debug(current->path + " decode error !");
    const SharedBytes refused = getStorage(current->path);
    cache.erase(GetPath::relativelyPath(current->path));
    const SharedBytes installed = installedModule(current->path);
    if (installed && refused && *installed != *refused) {
        storedFiles::distrust(current->path);
        onRead(installed);
    } else {
        giveUp();
    }
}

void FileLoader::finish(const LoadedFile& file) {
    const bool decoded = current->decode;
    current.reset();
    answer(file, decoded);
    startNext();
}

void FileLoader::giveUp() {
    const std::string url = GetPath::relativelyPath(current->path);
    current.reset();
    startNext();
    dispatchEventWith(LOAD_ERROR, url);
}

SharedBytes FileLoader::readFile(std::string_view path) {
    if (const auto cached = cache.find(path); cached != cache.end())
        return cached->second;
    const SharedBytes bytes = shareBytes(FileUtil::readToByteArray(overrideOrPlainFile(path)));
    return cache[std::string(path)] = bytes;
}

SharedBytes FileLoader::ReadOrSaveSDFile(std::string_view path) {
    if (const auto cached = cache.find(path); cached != cache.end())
        return cached->second;
    const std::string file = GetPath::SDCardPath(path);
    const SharedBytes bytes = shareBytes(FileUtil::exist(file) ? FileUtil::readToByteArray(file) : Bytes());
    return cache[std::string(path)] = bytes;
}

SharedBytes FileLoader::ReadOrSaveSDFile(std::string_view path, Bytes data) {
    const std::string file = GetPath::SDCardPath(path);
    const SharedBytes bytes = cache[std::string(path)] = shareBytes(std::move(data));
    FileUtil::quietSave(*bytes, file);
    return bytes;
}

bool FileLoader::isExist(std::string_view path) const {
    return cache.contains(path);
}

bool FileLoader::hasStorage(std::string_view path) const {
    return getStorage(path) != nullptr;
}

SharedBytes FileLoader::getStorage(std::string_view path) const {
    return valueIn(cache, GetPath::relativelyPath(path));
}

bool FileLoader::clearFileStorage(std::string_view path) {
    return cache.erase(std::string(path)) > 0;
}

void FileLoader::clearAllFileStorage() {
    cache.clear();
    waiting.clear();
}
