/*
 * Keeps a list in step with the proxy's notices: a list or item notice rebuilds and sorts every
 * row, an added item appends one. A tap sends a claim if the row allows it, or else warns
 * according to the row's state.
 */
#include "social/achievements/ChengJiu.h"

#include "social/achievements/ChengJiuControl.h"
#include "social/achievements/ChengJiuProxy.h"
#include "tips/warn.h"

namespace {

constexpr QVLayout achievementRows{.ItemWidth = 595, .ItemHeight = 108, .PageSize = 5, .RowSpace = 0};
constexpr int finishedText = 780, inProgressText = 781;

void claim(const AchievementRow& row) {
    if (row.onBtn)
        ChengJiuControl::getInstance().requestGetItem(row.id, row.level);
    else
        warn(row.state == SCMD2902::FINISHED ? finishedText : inProgressText);
}

} // namespace

void ChengJiu::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass(ChengJiuCellRender::LAYOUT, {this, [this] { setUiRPath("chengjiu/chengjiu.ui"); }});
}

void ChengJiu::onInitView() {
    // Rows take their goal and reward from this table; built before it is loaded, they would have
    // empty texts.
    ChengJiuProxy::getInstance().loadConstXml();
    list = make<QVList<AchievementRow, ChengJiuCellRender>>(achievementRows);
    replaceElement(list, q("feats"));
    list->onSelect(&claim);
}

void ChengJiu::listen(Listening& on) {
    on.notification(ChengJiuMessage::chengJiuUpdateList, {this, &ChengJiu::refresh});
    on.notification(ChengJiuMessage::chengJiuItemUpdate, {this, &ChengJiu::refresh});
    on.notification(ChengJiuMessage::chengJiuAddItem, {this, &ChengJiu::onAdded});
}

void ChengJiu::askServer() {
    ChengJiuControl::getInstance().requestInitData();
}

void ChengJiu::refresh() {
    showRows(achievementRules::rowsInOrder());
}

void ChengJiu::showRows(std::vector<AchievementRow> rows) {
    setShown("nothing", rows.empty());
    list->setItems(std::move(rows), &AchievementRow::id);
}

// The proxy stores a record before it sends the notice, so the lookup finds it. The new row stands
// last whatever its state, until the next refresh sorts it in.
void ChengJiu::onAdded(Event& event) {
    std::vector<AchievementRow> rows = list->DataProvider()->data;
    rows.push_back(achievementRules::rowOf(*ChengJiuProxy::getInstance().getItem(event.data.toInt())));
    showRows(std::move(rows));
}
