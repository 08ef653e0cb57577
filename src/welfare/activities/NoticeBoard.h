// What the activity board and the welfare board share: a list of notices that follows the registry.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"
#include "welfare/activities/ActivityRegistry.h"
#include "welfare/activities/GGCellRender.h"

class NoticeBoard : public ContentView {
public:
    void onActive() override { updateView(); }

protected:
    NoticeBoard(std::string_view layout, int rowHeight) : layout(layout), rowHeight(rowHeight) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    virtual ActivityRegistry::Notices notices() const = 0; // in their order

private:
    using GGList = QVList<const WelfareNoticeVo*, GGCellRender>;

    void updateView();

    std::string layout;
    int rowHeight;
    Ref<GGList> list;
};
