// The base of every page of the content area. Its controller holds it in a `PageSlot` while it is wanted.
// A page is 640 x 600 and lies on the frame, whose inside is x 24 to 616 and y 16 to 584. One without the frame also
// has the band of the title and the tabs, from y -119. On the stage a page's y 0 is y 248.
//
//     void MailPage::init() {
//         ContentView::init();
//         setBtnStyle(ContentBtnType::BTN_RETURN);
//         setDataRequester({this, &MailPage::askForLetters}); // the reply's handler calls onDataCompleted
//         setUiRPath("mail/mail.ui");
//     }
#pragma once

#include "pages/ContentBtnType.h"
#include "ui/view/Listening.h"
#include "ui/view/ModuleBaseView.h"

class ContentView : public ModuleBaseView {
public:
    // Both are sent on the page.
    static constexpr std::string_view EXTEND_BTN_CLICK = "EXTEND_BTN_CLICK";       // the return button, styles 2 and 3
    static constexpr std::string_view DYNAMIC_VIEW_CHANGE = "DYNAMIC_VIEW_CHANGE"; // a new style or background
    static constexpr std::string_view BG_DIR = "Assets/singleTexture/contentbg/";
    static constexpr int noBackground = -1;

    int key = 0; // its `PopKey`; a `PageSlot` gives it its own
    bool hasReturnBtn = false;
    bool isShowContentBg = true; // the frame around it: title, tabs, return button and board

    int btnStyle() const { return btnStyle_; }
    void setBtnStyle(int style);      // a `ContentBtnType`; also sets `hasReturnBtn`
    void setBackgroundKey(int value); // a picture in place of the frame's board
    std::optional<std::string> backgroundPath() const;

    // Asks to be shown, which happens once data, layout and textures are there. While the data is missing,
    // asking again calls the requester again.
    virtual void popView();
    void setDataRequester(Handler<> requester) { dataRequester = std::move(requester); }

    bool isActive() const { return active; } // it is the content area's page, be the main screen covered or not

    void comeIntoView(); // again, too: when it is uncovered, or shows something else

    // Overrides call the base. `onActive` runs again, without `onDeactive`, when a window that covered the HUD closes.
    virtual void onActive() {}
    virtual void onDeactive();
    virtual void OnGetFromPool() {} // also just after it was made, when the layout may still be on its way
    virtual void OnPutIntoPool() {}
    void dispose() override; // also ends the page's handlers, wherever they wait

    // True during a page switch: page requests, type changes and back navigations made then are dropped.
    static bool contentLock();

protected:
    void init() override;
    void onDataCompleted(); // counts only while the page waits for its data

    // Runs when the page comes on show, before `onActive`. What it names is heard until the page leaves.
    virtual void listen(Listening& /*on*/) {}

    // Asks the server for what the page shows: after each `onActive`, and when a lost link is back. So it leaves the
    // player's place, choice and typed text alone, and sends nothing that has a price.
    virtual void askServer() {}

private:
    friend class MainContent;
    friend class PageSlotBase;

    // The content area's steps of a switch. `meanwhile` runs under the lock, once the page has announced its status.
    void popUp(const Handler<>& meanwhile);
    void popBack(const Handler<>& meanwhile);
    void announce(void (SplitBaseView::*split)(), const Handler<>& meanwhile);
    void askForContent();
    void forgetRequest();
    void stopListening();

    bool waitsForData() const;
    void prepareWhenComplete();
    void onTexturesReady();

    Handler<> dataRequester;
    Listening listeners{*this};
    int btnStyle_ = ContentBtnType::BTN_RETURN;
    int backgroundKey = noBackground;
    bool requested = false, dataCompleted = false, layoutCompleted = false, active = false;
};
