/*
 * Hands each pair to the view's own setText, in list order.
 */
#include "ui/view/setTexts.h"

#include "ui/view/BaseView.h"

void setTexts(BaseView& view, std::initializer_list<std::pair<std::string_view, std::string>> texts) {
    for (const auto& [label, text] : texts)
        view.setText(label, text);
}
