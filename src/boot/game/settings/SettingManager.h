// The player's settings: six for the device, and the head icon of each account. One for the run, made before the login.
// Every change is written at once and sends "evt_system_set_change"; one that can't be written holds for this run.
#pragma once

#include "boot/game/settings/SettingDefine.h"
#include "core/sound/SettingSource.h"
#include "engine/data/Value.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

class SettingManager : public Model<SettingManager>, public SettingSource {
public:
    SettingManager();

    // By a key of `K_VALUES`; any other is an error. What was never stored reads 1.
    int getSettingValue(std::string_view key) override;
    int getHardSettingValue(std::string_view key) const; // from the file's bytes
    void changeSettingData(std::string_view key, int value);

    // An account's first read loads its file, and tells the server the head that was chosen on this device.
    int headId() { return getInfoValue(SettingDefine::HEAD_ID); }
    void setHeadId(int id);    // the server is told
    int defaultHeadId() const; // the account record's

    int getInfoValue(std::string_view key);
    Value getHardInfoValue() const;             // the file's object; null when it is missing or damaged
    int getHardInfoValue(std::string_view key); // a member that the file lacks is stored as `defaultHeadId` first
    void changeSettingInfo(std::string_view key, int value);
    void clearPrivateInfo() { loadedInfo.reset(); }

    int isNoticWorld = 0; // 1: a rename is announced to the whole server; whoever plays next finds it as it was left

private:
    std::optional<Bytes> deviceValues;
    ForRole<std::optional<Value>> loadedInfo;
};
