/*
 * Shows the list of areas and, when the stage model says so, a hint about the level limit.
 * Becoming active and three dispatcher events lead to updateAreaList, which reads both from the
 * model anew. Selecting a row stores the area in the model and then asks for the page of its
 * copies.
 */
#include "stages/map/CopyChapterView.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StageRequests.h"
#include "stages/CopyContentCtrl.h"

namespace {

constexpr int backgroundPicture = 9;
constexpr QVLayout rows{.ItemWidth = 595, .ItemHeight = 106, .PageSize = 5};
constexpr std::string_view levelPlaceholder = "{1}";

void openArea(AreaVo* area) {
    // The area is stored before the request goes out, so that whatever answers it finds the
    // selection in the model.
    MSSceneManger::getInstance().setAreaVo(area);
    StageRequests::openCopyFlagUI();
}

} // namespace

void CopyChapterView::init() {
    ContentView::init();
    setBackgroundKey(backgroundPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The layout is set from the callback, once the row's class has been loaded.
    loadClass({CopyChapterItem::LAYOUT}, {this, [this] { setUiRPath("copy/copy_chapter.ui"); }});
}

void CopyChapterView::onInitView() {
    // Kept because showLevelHint overwrites the label, after which its placeholder would be gone
    // for the next level.
    hintTemplate = t("_N_label_intolvtext")->text();
    list = make<CopyChapterList>(rows);
    replaceElement(list, q("_itemContainer"));
    list->onSelect({this, [](AreaVo* area) { openArea(area); }});
    bindTouchEvent("_N_btn_hidden", {this, [] { CopyContentCtrl::getInstance().openHiddenCopies(); }});
}

void CopyChapterView::listen(Listening& on) {
    for (const std::string_view change :
         {SceneEvent::AREA_INFO_CHANGE, SceneEvent::AREA_INFO_CHANGE_2, SceneEvent::COPY_LEV_LIMIT_CHANGE})
        on.event(MinorDispatcher::getInstance(), change, {this, &CopyChapterView::updateAreaList});
}

void CopyChapterView::onActive() {
    ContentView::onActive();
    updateAreaList();
}

void CopyChapterView::askServer() {
    StageRequests::requestAllCopyInfo();
}

void CopyChapterView::updateAreaList() {
    list->setItems(MSSceneManger::getInstance().getAreaList());
    showLevelHint();
}

void CopyChapterView::showLevelHint() {
    MSSceneManger& stages = MSSceneManger::getInstance();
    // A hint that is due has two forms: the text with the level, or a separate control while the
    // level is unknown. The ground lies behind either of them.
    const bool isDue = stages.isShowGotoYaoshiCopyText(), isLevelKnown = stages.copyLevLimit().has_value();
    setShown("_N_canvas_intolvbg", isDue);
    setShown("_N_label_intolvtext", isDue && isLevelKnown);
    setShown("hintWithoutLevel", isDue && !isLevelKnown);
    if (!isDue || !isLevelKnown)
        return;
    // Starts from the template each time: with a limit of 30, "{1}" becomes "30". A template
    // without the placeholder is shown unchanged.
    std::string hint = hintTemplate;
    if (const std::size_t at = hint.find(levelPlaceholder); at != std::string::npos)
        hint.replace(at, levelPlaceholder.size(), std::to_string(stages.copyLevLimit()->b_limitLev.value));
    setText("_N_label_intolvtext", hint);
}
