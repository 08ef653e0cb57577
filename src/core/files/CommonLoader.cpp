#include "core/files/CommonLoader.h"

#include "core/files/loaderText.h"
#include "engine/loop/EventLoop.h"
#include "engine/modules/Modules.h"
#include "engine/texture/Picture.h"

CommonLoader::CommonLoader() {
    download.progress.add({this, [this](const HttpProgress& progress) { dispatchEventWith(PROGRESS, progress); }});
}

void CommonLoader::load(std::string_view url, bool decode) {
    add({{std::string(url)}, decode});
}

void CommonLoader::decode(std::string_view name, SharedBytes data) {
    if (!data)
        throw std::invalid_argument("no bytes to decode for " + std::string(name));
    add({{std::string(name), std::move(data)}, true});
}

void CommonLoader::add(Item item) {
    items.push_back(std::move(item));
    startFirst();
}

void CommonLoader::startFirst() {
    if (running || items.empty())
        return;
    running = true;
    if (items.front().file.content)
        EventLoop::getInstance().post({this, &CommonLoader::decodeFirst});
    else
        download.get(items.front().file.url, {this, &CommonLoader::onDownloaded});
}

void CommonLoader::onDownloaded(HttpReply& reply) {
    Item& item = items.front();
    if (!reply.ok()) {
        log(item.file.url + " load error");
        log(reply.error);
        return fail(IO_ERROR);
    }
    item.file.content = std::make_shared<const Bytes>(std::move(reply.body));
    if (item.decode)
        return decodeFirst();
    log(loaderText(LoaderText::Downloaded) + item.file.url);
    complete();
}

void CommonLoader::decodeFirst() {
    if (tryDecode(items.front().file))
        complete();
    else
        fail(DECODE_ERROR);
}

bool CommonLoader::tryDecode(LoadedFile& file) {
    if (!Modules::isModuleFile(file.url)) {
        if (std::optional<Picture> picture = Picture::decode(*file.content))
            file.picture = std::make_shared<const Picture>(std::move(*picture));
        return file.picture != nullptr;
    }
    try {
        file.moduleRoot = Modules::getInstance().load(file.url, *file.content);
        return true;
    } catch (const std::exception& error) {
        log(error.what());
        return false;
    }
}

void CommonLoader::complete() {
    const Item item = takeFirst();
    EventLoop::getInstance().runEvent([&] { dispatchEventWith(COMPLETE, item.file); });
    if (items.empty())
        dispatchEventWith(ALL_COMPLETE);
    else
        startFirst();
}

void CommonLoader::fail(std::string_view type) {
    const Item item = takeFirst();
    startFirst();
    dispatchEventWith(type, item.file.url);
}

CommonLoader::Item CommonLoader::takeFirst() {
    Item item = std::move(items.front());
    items.pop_front();
    running = false;
    return item;
}
