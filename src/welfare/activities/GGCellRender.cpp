/*
 * Fills one row from a notice. The fixed labels and the tap are set up once, the rest at each
 * `showItem`, where the conditional parts are set both ways so that an earlier notice does not
 * show through.
 */
#include "welfare/activities/GGCellRender.h"

#include "core/tables/LanguageConfig.h"
#include "welfare/WelfareManager.h"
#include "welfare/activities/boardRules.h"

namespace {

constexpr int periodText = 1563, detailsText = 1564;

std::string pictureOf(int number) {
    return number > 0 ? "Assets/GoodsIcon/welfare/" + std::to_string(number) + ".png" : "";
}

} // namespace

void GGCellRender::onInitView() {
    setText("_R_Label_time1", LanguageConfig::Get(periodText));
    setText("_R_Label_info3", LanguageConfig::Get(detailsText));
    // The notice is looked up at the tap, not at the binding, so a reused row follows the one it
    // shows now.
    bindTouchEvent("_notice", {this, [this] { boardRules::follow(**data()); }});
    ItemCell::onInitView();
}

void GGCellRender::showItem(const WelfareNoticeVo* const& notice) {
    name = "notice" + std::to_string(notice->id);
    setText("_R_Label_info1", notice->title);
    setText("_R_Label_info2", notice->describe);
    setText("_R_Label_time2", notice->time);
    bitmap("_R_BitmapExl_icon")->load(pictureOf(notice->icon));

    // The flag alone is not enough: the row must also name a picture for the mark.
    const bool isMarked = notice->isShowTip && notice->tips > 0;
    setShown("_R_BitmapEx_hotnew", isMarked);
    bitmap("_R_BitmapEx_hotnew")->load(isMarked ? pictureOf(notice->tips) : "");

    const int count = WelfareManager::getInstance().getHDNum(notice->id);
    setText("_R_Label_tishi", std::to_string(count));
    setShown("_R_Label_tishi", count > 0);
    setShown("_R_Canvasl_tishi", count > 0);
    c("_row")->setStyle(count > 0 ? "RowGold" : "Row");
}
