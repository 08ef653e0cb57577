// The game's tunable values, the gates that open features, and the index of the main heroes. Their tables are read
// by the first `getInstance`, which then sends "evt_sys_cfg_inited", and are kept for the run.
#pragma once

#include "engine/base/Handler.h"

#include <map>
#include <optional>
#include <string>

struct OpenCfg {
    int id = 0;
    int lv = 0;             // the lowest player level
    int dun = 0;            // a stage that must be open, or 0
    std::string open_des;   // the feature's name
    std::string enopen_des; // the condition, shown while the gate is closed
    int sort = 0;           // the place among the home page's coming features, or 0
};

class EntryMgr {
public:
    static constexpr int LOADMASK_KEY = 77;

    static EntryMgr& getInstance(); // throws while a table cannot be read, and tries again at the next call
    static bool isLoaded();         // asks without reading anything

    std::optional<std::string> getSysValue(int id) const;
    double getSysNumber(int id) const; // 0 for a value that the table lacks
    int getSysInt(int id) const;
    bool isOpenInvite() const;
    bool isOpenLoadMask() const; // whether views show the busy indicator while their textures load

    const OpenCfg* getOpenVo(int id) const;
    const std::map<int, OpenCfg>& openVos() const { return gates; }
    bool checkOpen(int id) const; // a gate without a row is open
    bool checkOpenAndShowTip(int id) const;
    static int getSysIdByKey(int popKey); // the gate that guards a panel, or 0

    int get_role_index(int heroTemplateId) const;

    void parseXml();    // reads the gates and the main heroes again
    void parseSysXml(); // reads the system values unless they have been read

    // Who shows the "WarnTip" of a closed gate. Tips belong to a later room, which sets this at start.
    static void setWarnTip(Handler<std::string_view> show);

private:
    EntryMgr() = default;
    static EntryMgr& held();

    bool loaded = false;
    std::map<int, std::string> values;
    std::map<int, OpenCfg> gates;
    std::map<int, int> roleIndexes;
    Handler<std::string_view> warnTip;
};
