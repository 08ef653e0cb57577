#include "welfare/WelfareXmlMgr.h"

#include "core/tables/XMLParser.h"
#include "engine/base/singleton.h"

WelfareXmlMgr& WelfareXmlMgr::getInstance() {
    static auto& instance = forever(new WelfareXmlMgr);
    return instance;
}

WelfareXmlMgr::WelfareXmlMgr() : notices(XMLParser::parseItemToDic(&WelfareNoticeVo::id, "welfare_gg.xml")) {}

WelfareNoticeVo* WelfareXmlMgr::getNoticeVo(int id) {
    const auto found = notices.find(id);
    return found == notices.end() ? nullptr : &found->second;
}
