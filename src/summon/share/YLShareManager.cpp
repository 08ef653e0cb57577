#include "summon/share/YLShareManager.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"

const YLShareUrlCfgVo* YLShareManager::getShareCfg(int id) {
    if (!rows) {
        rows.emplace();
        for (const YLShareUrlCfgVo& row : readOptionalTable<YLShareUrlCfgVo>("yl_share.xml"))
            (*rows)[row.id] = row;
    }
    return findIn(*rows, id);
}
