// The base of every screen, window and list cell: it builds its controls from a layout file, finds them by name and
// calls its handlers when they are tapped. Made by `make`; it holds its skin as a child.
//
//     void MailPage::init() {
//         BaseView::init();
//         setUiRPath("mail/mail.ui"); // last: with the file in memory, onInitView runs inside this call
//     }
//     void MailPage::onInitView() {
//         t("_N_label_title")->setText(LanguageConfig::Get(210));
//         bindTouchEvent("_N_btn_close", {this, &MailPage::close});
//     }
#pragma once

#include "engine/base/Bytes.h"
#include "engine/display/TouchEvent.h"
#include "engine/text/TextField.h"
#include "ui/view/Control.h"
#include "ui/widgets/BitmapEx.h"
#include "ui/widgets/Canvas.h"
#include "ui/widgets/Scale9Button.h"

#include <map>

struct LoadedFile;

class BaseView : public Sprite {
public:
    static constexpr std::string_view COMPLETE = "complete"; // after `onInitView`

    const Ref<Sprite>& skin() const { return skin_; } // null until the layout is built
    const std::string& uiRPath() const { return uiRPath_; }

    // Lookups search the view, or the parent if one is given: a direct child first, then depth first.
    // A control of another type counts as missing; see `Control` for what happens then.
    template <class T>
    Control<T> control(std::string_view controlName, AnyControl parent = {}) const {
        const Ref<DisplayObject> found = getChildDeeply(controlName, parent);
        if (Ref<T> typed = std::dynamic_pointer_cast<T>(found))
            return typed;
        return {nullptr, whyMissing(controlName, found != nullptr)};
    }
    Control<DisplayObject> q(std::string_view controlName, AnyControl parent = {}) const;
    Control<TextField> t(std::string_view controlName, AnyControl parent = {}) const;
    Control<Scale9Button> b(std::string_view controlName, AnyControl parent = {}) const;
    Control<Canvas> c(std::string_view controlName, AnyControl parent = {}) const;
    Control<BitmapEx> bitmap(std::string_view controlName, AnyControl parent = {}) const;
    Control<Sprite> container(std::string_view controlName, AnyControl parent = {}) const;

    // For a control that a layout may lack: these give null then, and nothing is logged.
    Ref<DisplayObject> getChildDeeply(std::string_view controlName, AnyControl parent = {}) const;
    Ref<DisplayObject> getSkinChild(std::string_view controlName) const; // direct children only
    Ref<DisplayObject> getSkinChildDeeply(std::string_view controlName) const;

    // Parents before their children. A pattern is a regular expression; a plain name matches as a part of a name.
    std::vector<Ref<DisplayObject>> getDisplayObjectLike(std::string_view pattern, AnyControl parent = {}) const;
    // The inside of a match is not searched.
    template <class T>
    std::vector<Ref<T>> getClassChildren(AnyControl parent = {}) const {
        std::vector<Ref<T>> found;
        collect(scope(parent), found);
        return found;
    }

    // Without arguments, the view itself. Else controls, by name or as objects; missing ones are logged.
    // One that is given as an object, or found by a pattern, also gets its full alpha back.
    void show() { setVisible(true); }
    void hide() { setVisible(false); }
    template <class... Items>
    void show(const Items&... items) {
        (setShown(items, true), ...);
    }
    template <class... Items>
    void hide(const Items&... items) {
        (setShown(items, false), ...);
    }
    void setShown(std::string_view controlName, bool shown);
    void setShown(AnyControl item, bool shown);
    void showLike(std::string_view pattern, AnyControl parent = {});
    void hideLike(std::string_view pattern, AnyControl parent = {});

    // On a label or a button. A missing control is logged.
    void setText(std::string_view controlName, std::string_view text);
    template <class... Fields>
    static void clearTxt(const Fields&... fields) {
        (fields->setText({}), ...);
    }

    // From the view's atlas, else from wherever the asset manager has it. Null when it is nowhere.
    // Nothing keeps it loaded or brings it back after a release: show pictures in holders, which do.
    Ref<Texture> texture(std::string_view textureName) const;
    // On a holder or an image; a missing control is logged. Only a picture given by name comes back after a reload.
    void setTextureByName(std::string_view controlName, std::string_view textureName, AnyControl parent = {});
    void setTextureByName(std::string_view controlName, const Ref<Texture>& picture, AnyControl parent = {});

    void dispose() override;

    // The target takes the placeholder's place and depth. The placeholder is not disposed.
    static void replaceElement(const Ref<DisplayObject>& target, const Ref<DisplayObject>& placeholder);

protected:
    // Loads the layout, by its path below "Assets/Ui/"; the same path again does nothing. Not for the constructor.
    // The atlas that the layout names is loaded first, and the view holds it.
    // A layout that cannot be built is logged and leaves the view empty.
    void setUiRPath(std::string_view path);
    virtual void initView();     // the skin has been added: runs `onInitView`, then says "complete"
    virtual void onInitView() {} // the place for lookups, bindings and texts

    // `onTap` runs when a finger that came down on the control lifts over it; `event.currentTarget` is the control.
    // Binding again replaces the handlers that are given; a missing control is logged.
    void bindTouchEvent(std::string_view controlName, const TouchHandler& onTap, const TouchHandler& onMove = {});
    void bindTouchEvent(std::initializer_list<std::string_view> controlNames, const TouchHandler& onTap);
    // For every control of the skin that matches; false without a skin. A control that is also bound by name keeps
    // that `onTap`, but its moves come here.
    bool bindTouchEventLike(std::string_view pattern, const TouchHandler& onTap, const TouchHandler& onMove = {});

    std::string atlasName; // where `texture` looks first: the layout's, unless the view names another
    KeptAsset layoutAtlas{*this};

private:
    struct Handlers {
        TouchHandler onTap, onMove;
    };
    struct Binding {
        Handlers byName;
        std::optional<Handlers> byPattern;
    };

    template <class T>
    static void collect(const Sprite* within, std::vector<Ref<T>>& found) {
        if (!within)
            return;
        for (const Ref<DisplayObject>& child : within->children())
            if (Ref<T> match = std::dynamic_pointer_cast<T>(child))
                found.push_back(std::move(match));
            else
                collect(dynamic_cast<const Sprite*>(child.get()), found);
    }

    const Sprite* scope(AnyControl parent) const; // null for a parent that is no container
    std::vector<Ref<DisplayObject>> matchesOrLog(std::string_view pattern, AnyControl parent) const;
    MissingControl whyMissing(std::string_view controlName, bool ofAnotherType) const;
    void onLayoutRead(const LoadedFile& file);
    void buildSkin();
    Binding& listenTo(DisplayObject& target);
    void onTouchTargetHandler(TouchEvent& event);

    SharedBytes unbuilt; // the layout, while its atlas loads
    Ref<Sprite> skin_;
    std::string uiRPath_;
    std::map<std::string, Binding, std::less<>> bindings; // by the control's name
};
