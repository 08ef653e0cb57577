// The login's model: the game servers, the enter-game bulletins and the heroes that a new role can start with.
// One for the run. A new list replaces the entries, so screens keep ids or copies and never pointers.
#pragma once

#include "core/tables/Table.h"
#include "engine/data/Value.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

struct ServerEntry {
    int id = 0;
    std::string name;
    std::string ip;
    int port = 0;
    std::string status;     // "maintaining", "down" and "new" can't be entered
    std::string op_message; // and this says why
    int online_state = 0;   // see `getState`
    std::string payId, new_tips;
    int open_time = 0;
};

struct SelectRoleCfg {
    int id = 0;
    int cfg = 0; // the hero's template
    std::string name;
    std::string des; // with colour markup
    std::string des2;
};

class LoginProxy : public Model<LoginProxy> {
public:
    LoginProxy();

    // From the objects of the service's reply; sends "Event_Server_List_Change".
    void setServerListConfig(const Value::Array& servers);

    std::vector<ServerEntry> getList() const;  // ids below 2000 first; in each group the highest first
    const ServerEntry* newestServerVo() const; // the highest id below 2000, or null
    const ServerEntry* getServer(int id) const;
    const std::string& getState(int onlineState) const;

    // Objects with the keys that the server gave, `is_top` first and then by `id`.
    // Setting them sends "Event_EnterGameNotice_Change".
    const Value::Array& enterGameNotice() const { return enterGameNotice_; }
    void setEnterGameNotice(Value::Array bulletins);

    const std::vector<SelectRoleCfg>& getCreatRoleCfg() const { return *startingHeroes; } // by id

    int _selectRole = 0; // the template of the hero chosen for the new role

private:
    std::map<int, ServerEntry> servers;
    ForRole<Value::Array> enterGameNotice_; // of his server
    Table<std::vector<SelectRoleCfg>> startingHeroes;
};
