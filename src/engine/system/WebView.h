// The system's own view of a web page, which lies above everything that the client draws while it is shown.
// Whoever made one owns it. A desktop has none; a system that has one, or a test, sets `maker`.
#pragma once

#include "engine/base/geometry.h"

#include <functional>
#include <memory>
#include <string_view>

class WebView {
public:
    static std::function<std::unique_ptr<WebView>()> maker;

    virtual ~WebView() = default; // takes it off the screen

    virtual void load(std::string_view address) = 0;
    virtual void setViewport(const Rect& devicePixels) = 0;
    virtual void setShown(bool shown) = 0; // a hidden view keeps its page
};
