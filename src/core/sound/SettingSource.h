// What sound asks about the device settings. Their manager derives from it and provides itself at start;
// until then every setting reads 1, which is "on".
#pragma once

#include "core/Source.h"

#include <string_view>

class SettingSource : public Source<SettingSource> {
public:
    static int value(std::string_view key) { return provider() ? provider()->getSettingValue(key) : 1; }

protected:
    virtual int getSettingValue(std::string_view key) = 0;
};
