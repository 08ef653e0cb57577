/*
 * Answers setting queries through the registered source; a source that is destroyed withdraws
 * itself, unless another has replaced it.
 */
#include "core/sound/SettingSource.h"

namespace {
SettingSource* provided = nullptr;
}

int SettingSource::value(std::string_view key) {
    return provided ? provided->getSettingValue(key) : 1;
}

void SettingSource::provide(SettingSource* source) {
    provided = source;
}

SettingSource::~SettingSource() {
    if (provided == this)
        provided = nullptr;
}
