/*
 * Switches on auto scaling for a view's labels: the named ones, its TextField class children, or
 * named ones that get their texts in the same pass.
 */
#include "ui/view/fitTexts.h"

#include "ui/view/BaseView.h"

void fitTexts(const BaseView& view, std::initializer_list<std::string_view> labels) {
    for (const std::string_view label : labels)
        view.t(label)->setAutoScale(true);
}

void fitAllTexts(const BaseView& view) {
    for (const Ref<TextField>& label : view.getClassChildren<TextField>())
        label->setAutoScale(true);
}

void setFittedTexts(const BaseView& view, std::initializer_list<std::pair<std::string_view, std::string>> texts) {
    // Scaling is switched on before the text is set.
    for (const auto& [label, text] : texts) {
        view.t(label)->setAutoScale(true);
        view.t(label)->setText(text);
    }
}
