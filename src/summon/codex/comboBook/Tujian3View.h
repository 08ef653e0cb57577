// The combo book: every team combo, and how far the roster meets it. Its filter lasts as long as the page.
// `Tujian2Ctrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "summon/codex/codexRules.h"
#include "summon/codex/comboBook/Tujian3Item.h"
#include "ui/virtual/QVList.h"

using Tujian3List = QVList<ComboStanding, Tujian3Item>;

class Tujian3View : public ContentView {
private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void onActive() override { refresh(); }

    void choose(codexRules::TeamFilter filter);
    void refresh();

    codexRules::TeamFilter _type = codexRules::TeamFilter::all;
    Ref<Tujian3List> list;
};
