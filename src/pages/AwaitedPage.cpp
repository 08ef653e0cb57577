#include "pages/AwaitedPage.h"

#include "pages/MainContent.h"

void AwaitedPage::ask() {
    askedType = MainContent::getInstance().type();
    askedOn = MainContent::getInstance().currentPanel();
}

// The type changes as soon as he asks for another page, the page only when that has come.
bool AwaitedPage::isWanted() const {
    const MainContent& content = MainContent::getInstance();
    return askedType < 0 || content.type() == ownType ||
           (content.type() == askedType && content.currentPanel() == askedOn.lock());
}
