// What sound asks about the device settings. Their manager derives from it and provides itself at start;
// until then every setting reads 1, which is "on".
#pragma once

#include <string_view>

class SettingSource {
public:
    static int value(std::string_view key);
    static void provide(SettingSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~SettingSource();
    virtual int getSettingValue(std::string_view key) = 0;
};
