// The base of every pop-up: a layout on a veil, over the main screen or on a layer above the windows. It may be opened
// and closed before its layout is there: the last request counts. Its controller holds it in a `WindowSlot`.
//
//     void LetterWindow::init() {
//         PopWindow::init();
//         setUp({.key = PopKey::MAIL_CONTENT, .layout = "mail/letter.ui", .closeButton = "_N_btn_close"});
//     }
//     void LetterWindow::showLetter(int id) {
//         letterId = id; // only remember, and leave the drawing to `fill`
//         open();
//     }
//     void LetterWindow::listen(Listening& on) { on.notification(MailEvent::CHANGE, {this, &LetterWindow::refresh}); }
//     void LetterWindow::fill() { setText("_N_label_title", MailModel::getInstance().titleOf(letterId)); }
#pragma once

#include "ui/view/Listening.h"
#include "ui/view/veil.h"
#include "ui/windows/PopContainer.h"

// Only `windows` takes part in the window stack, fades and is announced. On the others a pop-up shows at once.
enum class PopLayer { windows, top, tips };

struct PopSetup {
    static const int mainView; // its `PopKey`

    int key = 0;
    std::string layout{};               // below "Assets/Ui/"; without one, `onInitView` builds the content
    std::vector<std::string> classes{}; // the layouts of its cells, loaded before its own
    std::vector<int> parents{mainView}; // they stay up beneath it; with `{}` it covers every window
    PopLayer layer = PopLayer::windows;
    int style = PopManager::WIN_TYPE_FULLSCREEN;
    std::uint32_t veil = Veil::medium;
    bool closesOnVeil = false; // a tap beside the layout closes it
    bool centred = false;      // the layout goes to the middle of the stage
    std::string closeButton{};
    int closeText = 0; // the text on that button; 0 keeps the layout's
};

class PopWindow : public PopContainer {
public:
    void open() { setIsPop(true); } // one that is open is filled again
    void close() { setIsPop(false); }
    void toggle() { setIsPop(!isPop()); }
    void refresh(); // fills it if it is in view

    void setIsPop(bool wanted) override;
    void popUp(Sprite& layer) override;
    void popBack(Sprite& layer) override;
    void takeOff() override;
    void dispose() override; // closes it first

protected:
    void setUp(PopSetup wanted); // at the end of `init`
    void initView() override;
    void bindButton(std::string_view buttonName, int faceText, const TouchHandler& onTap);

    // These run only with the layout there, after `onInitView`, and in this order. Being covered by another window
    // is no closing, and coming back no opening. After a logout `onLogout` runs in the place of `onClose`.
    virtual void listen(Listening& /*on*/) {} // heard from the opening to the closing
    virtual void onOpen() {}                  // reset a choice
    virtual void fill() {}                    // at every `open` and `refresh`, and when it is uncovered
    virtual void askServer() {}               // at every `open`, when it is uncovered, and after a lost link
    virtual void onClose() {}

private:
    void showOverWindows(bool wanted);
    void layVeil();
    void comeIntoView();
    void end();

    PopSetup setup;
    Listening listeners{*this};
    bool built = false;
    bool begun = false; // between `onOpen` and `onClose`
};
