// The boss trial's page: the open bosses, the highest on top, and what the next try costs. `BossControler` holds it.
#pragma once

#include "pages/ContentView.h"
#include "stages/trial/BossCellRender.h"
#include "ui/virtual/QVList.h"

using BossList = QVList<const BossConstVo*, BossCellRender>;

class BossView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void onUpdateList();
    void onWarInfoUpdate();
    void updateYBNum();

    Ref<BossList> list;
};
