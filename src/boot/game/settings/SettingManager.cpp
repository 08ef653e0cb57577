#include "boot/game/settings/SettingManager.h"

#include "core/config/AccountInfo.h"
#include "core/files/FileLoader.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/files/files.h"
#include "net/CustomSocket.h"
#include "net/records/settings.h"

#include <algorithm>

using namespace SettingDefine;

namespace {

Bytes readFile(std::string_view path) {
    try {
        return *FileLoader::getInstance().ReadOrSaveSDFile(path);
    } catch (const FileError& error) {
        SLOG::WARN(error.what());
        return {};
    }
}

void writeFile(std::string_view path, Bytes bytes) {
    try {
        FileLoader::getInstance().ReadOrSaveSDFile(path, std::move(bytes));
    } catch (const FileError& error) {
        SLOG::WARN(error.what());
    }
}

Bytes readDeviceValues() {
    Bytes values = readFile(SOPATH);
    values.resize(K_VALUES.size(), STATE_SELECT);
    return values;
}

std::size_t offsetOf(std::string_view key) {
    const auto found = std::ranges::find(K_VALUES, key);
    if (found == K_VALUES.end())
        throw std::invalid_argument("There is no setting named " + std::string(key));
    return found - K_VALUES.begin();
}

int valueIn(const Bytes& values, std::string_view key) {
    return static_cast<std::int8_t>(values[offsetOf(key)]);
}

void announce(std::string_view key, int value) {
    GameDispatcher::sendNotify(MGEvents::EVENT_SYSTEM_SET_CHANGE, SettingChange{std::string(key), value});
}

} // namespace

SettingManager::SettingManager() {
    SettingSource::provide(this);
}

int SettingManager::getSettingValue(std::string_view key) {
    if (!deviceValues)
        deviceValues = readDeviceValues();
    return valueIn(*deviceValues, key);
}

int SettingManager::getHardSettingValue(std::string_view key) const {
    return valueIn(readDeviceValues(), key);
}

void SettingManager::changeSettingData(std::string_view key, int value) {
    Bytes values = readDeviceValues();
    values[offsetOf(key)] = static_cast<std::uint8_t>(value);
    writeFile(SOPATH, values);
    deviceValues = std::move(values);
    announce(key, getSettingValue(key));
}

void SettingManager::setHeadId(int id) {
    changeSettingInfo(HEAD_ID, id);
    CustomSocket::getInstance().sendMessage(104, CCMD104{id});
}

int SettingManager::defaultHeadId() const {
    return AccountInfo::headIcon;
}

int SettingManager::getInfoValue(std::string_view key) {
    if (!loadedInfo)
        setHeadId(getHardInfoValue(HEAD_ID));
    return loadedInfo ? (*loadedInfo)[key].toInt() : 0;
}

Value SettingManager::getHardInfoValue() const {
    const std::optional<Value> stored = Value::decode(readFile(SOBJPATH()));
    return stored && stored->kind() == Value::Kind::Object ? *stored : Value();
}

int SettingManager::getHardInfoValue(std::string_view key) {
    if (const Value member = getHardInfoValue()[key]; member.kind() == Value::Kind::Integer)
        return member.toInt();
    changeSettingInfo(key, defaultHeadId());
    return defaultHeadId();
}

void SettingManager::changeSettingInfo(std::string_view key, int value) {
    Value members = getHardInfoValue();
    members.set(key, value);
    writeFile(SOBJPATH(), members.encode());
    loadedInfo = std::move(members);
    announce(key, value);
}
