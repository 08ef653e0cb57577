/*
 * Hands a title and a text to the base's sliding cycle; one may be empty, but two empty ones show
 * nothing.
 */
#include "tips/TextTip2.h"

#include "engine/base/singleton.h"

TextTip2& TextTip2::getInstance() {
    static auto& instance = forever(new Ref<TextTip2>(make<TextTip2>()));
    return *instance;
}

void TextTip2::showTip(std::string_view title, std::string_view content) {
    if (!title.empty() || !content.empty())
        tell({{"_N_label_title", std::string(title)}, {"_N_label_content", std::string(content)}});
}
