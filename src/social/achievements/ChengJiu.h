// The list of achievements. A tap on one claims its reward, or says why there is none.
#pragma once

#include "pages/ContentView.h"
#include "social/achievements/ChengJiuCellRender.h"
#include "ui/virtual/QVList.h"

class ChengJiu : public ContentView {
public:
    void onActive() override { refresh(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void refresh();
    void showRows(std::vector<AchievementRow> rows);
    void onAdded(Event& event);

    Ref<QVList<AchievementRow, ChengJiuCellRender>> list;
};
