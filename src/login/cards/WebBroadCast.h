// Shows a bulletin's web page in the system's web view, where the system has one.
// The bulletin panel owns it, and it owns the web view from its first page on.
#pragma once

#include "engine/system/WebView.h"

class WebBroadCast {
public:
    // A page that is shown is replaced only by force. An address that isn't http or https shows nothing.
    void show(std::string_view address, const Rect& devicePixels, bool force = false);
    bool isShow() const { return view != nullptr; } // also while it is made invisible

    void setVisible(bool visible);
    void viewPort(const Rect& devicePixels);
    void destroy() { view.reset(); }

private:
    std::unique_ptr<WebView> view;
};
