/*
 * Makes the web view for the first valid address and reuses it for later pages, until `destroy`
 * drops it.
 */
#include "login/cards/WebBroadCast.h"

#include "engine/http/url.h"

void WebBroadCast::show(std::string_view address, const Rect& devicePixels, bool force) {
    if (isShow() && !force)
        return;
    // The earlier page goes too, so it can't remain in place of the one asked for.
    if (!url::isWebAddress(address))
        return destroy();
    // Without a maker there is no view, and the call ends below.
    if (!view && WebView::maker)
        view = WebView::maker();
    if (!view)
        return;
    view->setShown(true);
    view->setViewport(devicePixels);
    view->load(address);
}

void WebBroadCast::setVisible(bool visible) {
    if (view)
        view->setShown(visible);
}

void WebBroadCast::viewPort(const Rect& devicePixels) {
    if (view)
        view->setViewport(devicePixels);
}
