// The pictures that go with a shared hero.
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "ui/mvc/MGManager.h"

#include <map>

// A row of "yl_share.xml".
struct YLShareUrlCfgVo {
    int id = 0; // a hero template
    std::string url;
};
BOOST_DESCRIBE_STRUCT(YLShareUrlCfgVo, (), (id, url))

class YLShareManager : public Model<YLShareManager> {
public:
    YLShareManager();

    const YLShareUrlCfgVo* getShareCfg(int id) const; // null without a row

private:
    Table<std::map<int, YLShareUrlCfgVo>> rows;
};
