/*
 * Fills a list cell with the bulletin's title and puts the translated caption on its button.
 */
#include "login/cards/EnterNoticeItem.h"

#include "core/tables/LanguageConfig.h"

namespace {

constexpr int openText = 1335;

} // namespace

void EnterNoticeItem::showItem(const Value& bulletin) {
    setText("_txtTitle", bulletin["title"].toText());
    setText("_btnOpen", LanguageConfig::Get(openText));
}
