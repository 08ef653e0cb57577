/*
 * Fills a chapter's row or header with its name and count, both blank without a chapter.
 */
#include "summon/codex/heroBook/Tujian2Item.h"

#include "summon/codex/Tujian2Mgr.h"

void Tujian2Item::onInitView() {
    if (mode == Mode::down)
        setTextureByName("_N_btn_add", "tujian_bn_down");
    ItemCell::onInitView();
}

void Tujian2Item::showItem(const std::optional<TujianVo>& chapter) {
    // The header is not named after the chapter, so that name belongs to the list row alone.
    if (chapter && mode == Mode::listed)
        name = "chapter" + std::to_string(chapter->id);
    setText("_N_label_chapter", chapter ? chapter->name : "");
    // Before the server has told, a count of 0 would be misleading.
    const bool isCounted = chapter && Tujian2Mgr::getInstance().isKnown;
    setText("_N_label_num", isCounted ? std::to_string(chapter->own) + "/" + std::to_string(chapter->tot) : "");
}
