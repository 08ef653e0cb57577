// The pictures that go with a shared hero. Their table is read at the first question, and may be missing.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

// A row of "yl_share.xml".
struct YLShareUrlCfgVo {
    int id = 0; // a hero template
    std::string url;
};
BOOST_DESCRIBE_STRUCT(YLShareUrlCfgVo, (), (id, url))

class YLShareManager : public Model<YLShareManager> {
public:
    const YLShareUrlCfgVo* getShareCfg(int id); // null without a row

private:
    std::optional<std::map<int, YLShareUrlCfgVo>> rows;
};
