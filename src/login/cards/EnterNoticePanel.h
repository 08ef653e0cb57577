// The game's bulletins on the tips layer: their titles, and the chosen one's text or, overseas, its web page.
// Whoever answers "evt_show_ui_1001" makes one and keeps it for the run; its own close button keeps its views.
#pragma once

#include "login/cards/WebBroadCast.h"
#include "ui/windows/PopWindow.h"

class EnterNoticeItem;
class TextScrollPanel;
class Value;
template <class Item, class Cell>
class SimpleList;

using EnterNoticeList = SimpleList<Value, EnterNoticeItem>;

class EnterNoticePanel : public PopWindow {
public:
    void Show() { open(); }            // again: refills the list and comes to the front
    void Hide(bool andDispose = true); // after a disposal, the next `Show` builds its views anew
    void setIsPop(bool wanted) override;

protected:
    void init() override;
    void listen(Listening& on) override;
    void fill() override;
    void onClose() override { showContent(false); }
    void onLogout() override { onClose(); }

private:
    void buildListView();
    void buildContentView();
    void showBulletin(const Value& bulletin);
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
