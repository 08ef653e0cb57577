/*
 * Checks addresses before they reach the `browser` handler, which starts out as SDL's way to open
 * one, and passes requests for a save path to `saveDialog`.
 */
#include "engine/system/Desktop.h"

#include "engine/base/singleton.h"
#include "engine/http/url.h"
#include "engine/system/console.h"

#include <SDL_error.h>
#include <SDL_misc.h>

namespace {

void startBrowser(const std::string& address) {
    // A failure is only written to the console; `openAddress` has no word of it and still gives
    // true.
    if (SDL_OpenURL(address.c_str()) != 0)
        console::write(std::string("cannot start the browser: ") + SDL_GetError());
}

} // namespace

Desktop::Desktop() : browser(&startBrowser) {}

Desktop& Desktop::getInstance() {
    static auto& instance = forever(new Desktop);
    return instance;
}

bool Desktop::openAddress(std::string_view address) const {
    if (!url::isWebAddress(address))
        return false;
    browser(url::printable(address));
    return true;
}

bool Desktop::openDownload(std::string_view address) const {
    // What is not a store's address has to pass the web check of `openAddress`.
    if (!url::isStoreAddress(address))
        return openAddress(address);
    browser(url::printable(address));
    return true;
}

void Desktop::askWhereToSave(const std::string& title, const Handler<const std::string&>& chosen) const {
    saveDialog(title, chosen);
}
