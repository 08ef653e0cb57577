// The game's bulletins on the tips layer: their titles, and the chosen one's text or, overseas, its web page.
// Whoever answers "evt_show_ui_1001" makes one and keeps it for the run; its own close button keeps its views.
#pragma once

#include "login/cards/WebBroadCast.h"
#include "ui/view/ModuleBaseView.h"

class EnterNoticeItem;
class TextScrollPanel;
class Value;
template <class Item, class Cell>
class SimpleList;

using EnterNoticeList = SimpleList<Value, EnterNoticeItem>;

class EnterNoticePanel : public ModuleBaseView {
public:
    void Show(); // again: refills the list and comes to the front
    void Hide(bool andDispose = true);

    void dispose() override; // the next `Show` builds it anew

protected:
    void init() override;

private:
    void build();
    void buildListView();
    void buildContentView();
    void refreshList();
    void open(const Value& bulletin);
    void showContent(bool shown);
    void onCloseTouch(TouchEvent& event);
    void onBackTouch(TouchEvent& event);
    Rect webRect() const;

    Ref<Sprite> listView, contentView;
    Ref<EnterNoticeList> list;
    Control<TextField> textArea;
    Ref<TextScrollPanel> textPanel; // null where bulletins are web pages
    WebBroadCast web;
};
