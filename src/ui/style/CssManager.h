// The style sheet: one table of widget styles and text formats by name.
// It is filled at start, before the first layout is built, and kept for the run.
#pragma once

#include "engine/base/Bytes.h"
#include "ui/style/Style.h"

#include <map>

class CssManager {
public:
    static CssManager& getInstance();

    // Adds the entries of an XML style sheet. A later entry replaces one of the same name, whatever their kinds.
    void initCss(ByteView sheet);

    static Ref<const Style> getStyle(std::string_view name);     // null when the sheet lacks it
    static Ref<const Style> requireStyle(std::string_view name); // an error when the sheet lacks it
    static void addCss(std::string name, Style style);
    static void delCss(std::string_view name);

private:
    CssManager() = default;

    std::map<std::string, Ref<const Style>, std::less<>> styleNames;
};
