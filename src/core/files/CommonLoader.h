// Downloads addresses and decodes bytes, one item at a time, in the order given. Results come in later turns.
// The file loader has one and the update has its own; what is under way ends with the loader.
#pragma once

#include "core/files/LoadedFile.h"
#include "engine/base/EventDispatcher.h"
#include "engine/http/HttpRequest.h"

#include <deque>

class CommonLoader : public EventDispatcher {
public:
    static constexpr std::string_view COMPLETE = "complete";         // a LoadedFile
    static constexpr std::string_view PROGRESS = "progress";         // an HttpProgress
    static constexpr std::string_view IO_ERROR = "ioError";          // the item's address
    static constexpr std::string_view DECODE_ERROR = "DECODE_ERROR"; // likewise

    // After the handlers of the last arrival, unless they added an item. Never after a failure.
    static constexpr std::string_view ALL_COMPLETE = "ALL_COMPLETE";

    CommonLoader();

    void load(std::string_view url, bool decode = false);

    // A name with the extension of code modules is checked and run as one; anything else has to be a picture.
    void decode(std::string_view name, SharedBytes data);

    Handler<std::string_view> log;

private:
    struct Item {
        LoadedFile file;
        bool decode;
    };

    void add(Item item);
    void startFirst();
    void onDownloaded(HttpReply& reply);
    void decodeFirst();
    bool tryDecode(LoadedFile& file);
    void complete();
    void fail(std::string_view type);
    Item takeFirst();

    std::deque<Item> items;
    bool running = false;
    HttpRequest download;
};
