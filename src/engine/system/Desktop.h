// What the client asks of the programs around it: the browser and the save dialog.
// One for the process; a test, or a system that has its own, replaces the two handlers.
#pragma once

#include "engine/base/Handler.h"

#include <string>

class Desktop {
public:
    static Desktop& getInstance();

    // Opens an http or https address, without a shell. Anything else is refused, and gives false.
    bool openAddress(std::string_view address) const;
    bool openDownload(std::string_view address) const; // may also be an app store's

    // `chosen` gets the path, or is never called: when the user declines, or the system has no such dialog.
    void askWhereToSave(const std::string& title, const Handler<const std::string&>& chosen) const;

    Handler<const std::string&> browser;
    Handler<const std::string&, Handler<const std::string&>> saveDialog;

private:
    Desktop();
};
