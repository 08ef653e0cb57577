#include "fuzzer.h"

#include "engine/data/xml.h"
#include "ui/style/CssManager.h"

std::vector<Bytes> prepare() {
    return packFiles("uiCss.xml");
}

// The sheet is kept for the run, so each input takes its styles out again.
void readInput(ByteView input) {
    CssManager::getInstance().initCss(input);
    const pugi::xml_document sheet = xml::parse(input);
    for (const pugi::xml_node group : sheet.document_element()) {
        CssManager::delCss(group.attribute("name").value());
        for (const pugi::xml_node style : group)
            CssManager::delCss(style.attribute("name").value());
    }
}
