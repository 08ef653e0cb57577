/*
 * Shows the alert first, then ties its dismissal to the panel current at that moment, if there is
 * one.
 */
#include "pages/showWithPage.h"

#include "pages/MainContent.h"

Ref<Alert> showWithPage(std::string_view text, const Alert::Options& options) {
    const Ref<Alert> box = Alert::show(text, options);
    if (const Ref<ContentView> page = MainContent::getInstance().currentPanel())
        page->addEventListener(ContentView::SPLIT_COMPLETED, {box.get(), &Alert::dismiss});
    return box;
}
