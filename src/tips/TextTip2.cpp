#include "tips/TextTip2.h"

#include "engine/base/singleton.h"

TextTip2& TextTip2::getInstance() {
    static auto& instance = forever(new Ref<TextTip2>(make<TextTip2>()));
    return *instance;
}

void TextTip2::showTip(std::string_view newTitle, std::string_view newContent) {
    title = newTitle;
    content = newContent;
    play();
}

void TextTip2::fillTexts() {
    setText("_N_label_title", title);
    setText("_N_label_content", content);
}
