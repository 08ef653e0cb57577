/*
 * Looks up rows of the three advance tables by id, and works out what a hero's attributes come to
 * once the level is completed. Each table gets a loader that parses its own XML file.
 */
#include "growth/advance/YLAdvanceMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "growth/advance/advanceRules.h"

YLAdvanceMgr::YLAdvanceMgr()
    : levels([] { return XMLParser::parseItemToDic(&YLAdvanceCfg::id, "yingling_advance.xml"); }),
      tokens([] { return XMLParser::parseItemToDic(&YLAdvanceTypeCfg::id, "yingling_advance_type.xml"); }),
      corrections([] { return XMLParser::parseItemToDic(&YLAdvanceFixCfg::id, "yingling_advance_fix.xml"); }) {}

const YLAdvanceCfg* YLAdvanceMgr::getCfg(int lv) const {
    return findIn(*levels, lv);
}

const YLAdvanceTypeCfg* YLAdvanceMgr::getTypeCfg(int id) const {
    return findIn(*tokens, id);
}

const YLAdvanceFixCfg* YLAdvanceMgr::getFixCfg(int lv) const {
    return findIn(*corrections, lv);
}

// Adds just the tokens still missing, and the bonus: with `need_num` 5 and `nowNum` 3, two tokens
// count. The result carries the three attributes and leaves its other fields at their defaults.
SCMD1501Info YLAdvanceMgr::calMax(const SCMD1501Info& scmd, int nowNum, const YLAdvanceCfg& cfg,
                                  const YLAdvanceFixCfg* fixCfg, int career) {
    SCMD1501Info after{.j_str = scmd.j_str, .k_int = scmd.k_int, .l_aig = scmd.l_aig};
    advanceRules::raise(after, advanceRules::gainOf(cfg.need_num - nowNum, true, cfg, fixCfg, career));
    return after;
}
