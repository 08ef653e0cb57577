/*
 * Reads the share table into a map by hero template, from which lookups are answered.
 */
#include "summon/share/YLShareManager.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"

YLShareManager::YLShareManager()
    : rows([] {
          std::map<int, YLShareUrlCfgVo> byHero;
          // Of several rows with one id, the last wins.
          for (const YLShareUrlCfgVo& row : readOptionalTable<YLShareUrlCfgVo>("yl_share.xml"))
              byHero[row.id] = row;
          return byHero;
      }) {}

const YLShareUrlCfgVo* YLShareManager::getShareCfg(int id) const {
    return findIn(*rows, id);
}
