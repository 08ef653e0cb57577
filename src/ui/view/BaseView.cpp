/*
 * Builds a view from a layout file and connects its controls to the handlers of the view.
 * setUiRPath asks for the file, onLayoutRead finds out which atlas it needs, buildSkin makes the
 * controls once that atlas is there, and initView lets the subclass fill them in and then
 * announces COMPLETE. Lookups start at the view or at a given parent, and whyMissing words the
 * reason when one fails. Touch handlers are stored under the control's name, and one listener,
 * onTouchTargetHandler, picks the handler for each event.
 */
#include "ui/view/BaseView.h"

#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/files/storedFiles.h"
#include "core/log/SLOG.h"
#include "engine/display/Image.h"
#include "engine/text/TextInput.h"
#include "ui/layout/CreatePanel.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/view/nameSearch.h"
#include "ui/widgets/textureSearch.h"

#include <stdexcept>

namespace {

// False, and logged, when `read` refuses both the file and its installed copy.
bool readLayout(const std::string& path, const SharedBytes& content, const Handler<const SharedBytes&>& read) try {
    // `read` can run twice, first on the file and then on the installed copy, so it has to
    // overwrite its results and not add to them. Both callers do so by plain assignment.
    storedFiles::use(ConfigManager::UI_FILE_PATH + path, content, read);
    return true;
} catch (const std::exception& error) {
    SLOG::ERROR(ConfigManager::UI_FILE_PATH + path + ": " + error.what());
    return false;
}

} // namespace

void BaseView::setUiRPath(std::string_view path) {
    // A view has no shared owner while its constructor runs, and the callback of the load below is
    // bound to the view.
    if (!share(this))
        throw std::logic_error("A view takes its layout in init, not in its constructor: " + std::string(path));
    // The path is not reset when a load fails, so asking for the same path again does not try once
    // more.
    if (path == uiRPath_)
        return;
    // Stored before the load starts, because with the file in memory onLayoutRead runs inside that
    // call and reads this path.
    uiRPath_ = path;
    FileLoader::getInstance().load(ConfigManager::UI_FILE_PATH + uiRPath_, {this, &BaseView::onLayoutRead});
}

void BaseView::onLayoutRead(const LoadedFile& file) {
    std::string atlas;
    const auto findAtlas = [&](const SharedBytes& bytes) {
        atlas = Layout::fromFile(bytes)->atlasName();
        // Kept only after the line above has parsed the bytes without an exception, so buildSkin
        // gets the copy that could be read. The layout is parsed a second time there; here only
        // the atlas name is needed.
        unbuilt = bytes;
    };
    if (!readLayout(uiRPath_, file.content, {nullptr, findAtlas}))
        return;
    if (atlas.empty())
        return buildSkin();
    // A name that the view has set itself stays in force for `texture`. The layout's own atlas is
    // loaded all the same, since the build waits for it.
    if (atlasName.empty())
        atlasName = atlas;
    layoutAtlas.keep(atlas, {this, &BaseView::buildSkin});
}

void BaseView::buildSkin() {
    const auto build = [this](const SharedBytes& bytes) {
        skin_ = CreatePanel::getComponent2(*Layout::fromFile(bytes));
    };
    // The exchange takes the bytes away, so a further call finds `unbuilt` null and returns: each
    // layout that was read is built at most once. If the build fails, no child is added and
    // initView does not run.
    if (!unbuilt || !readLayout(uiRPath_, std::exchange(unbuilt, nullptr), {nullptr, build}))
        return;
    // The skin must be a child before initView, because the lookups in onInitView search from the
    // view itself downwards.
    addChild(skin_);
    initView();
}

void BaseView::dispose() {
    Sprite::dispose();
    layoutAtlas.onUserDisposed();
}

void BaseView::initView() {
    onInitView();
    // Sent last, so that a listener finds the lookups, bindings and texts of onInitView already
    // done.
    dispatchEventWith(COMPLETE);
}

Control<DisplayObject> BaseView::q(std::string_view controlName, AnyControl parent) const {
    return control<DisplayObject>(controlName, parent);
}

Control<TextField> BaseView::t(std::string_view controlName, AnyControl parent) const {
    return control<TextField>(controlName, parent);
}

Control<Scale9Button> BaseView::b(std::string_view controlName, AnyControl parent) const {
    return control<Scale9Button>(controlName, parent);
}

Control<Canvas> BaseView::c(std::string_view controlName, AnyControl parent) const {
    return control<Canvas>(controlName, parent);
}

Control<BitmapEx> BaseView::bitmap(std::string_view controlName, AnyControl parent) const {
    return control<BitmapEx>(controlName, parent);
}

Control<Sprite> BaseView::container(std::string_view controlName, AnyControl parent) const {
    return control<Sprite>(controlName, parent);
}

const Sprite* BaseView::scope(AnyControl parent) const {
    // An empty parent stands for the view itself, so passing on a lookup that came back null
    // searches the whole view. A parent that is no Sprite gives null, and then nothing is found.
    return parent.object ? dynamic_cast<const Sprite*>(parent.object) : this;
}

std::vector<Ref<DisplayObject>> BaseView::matchesOrLog(std::string_view pattern, AnyControl parent) const {
    std::vector<Ref<DisplayObject>> matches = getDisplayObjectLike(pattern, parent);
    if (matches.empty())
        whyMissing(pattern, false).log();
    return matches;
}

// A view without a layout file of its own has its controls from a class layout, or has made them itself.
MissingControl BaseView::whyMissing(std::string_view controlName, bool ofAnotherType) const {
    // With a layout path only the skin counts: children that the view has added itself do not make
    // it built. Without a path, one child is enough.
    const bool built = skin_ || (uiRPath_.empty() && numChildren() > 0);
    // The wrong type is named first, because then the control was found and its absence cannot be
    // the reason.
    const char* reason = ofAnotherType ? "is of another type" : built ? "is missing" : "is not built yet";
    return {"The control \"" + std::string(controlName) + "\" of the layout \"" + uiRPath_ + "\" " + reason, !built};
}

Ref<DisplayObject> BaseView::getChildDeeply(std::string_view controlName, AnyControl parent) const {
    const Sprite* within = scope(parent);
    return within ? within->findByName(controlName) : nullptr;
}

Ref<DisplayObject> BaseView::getSkinChild(std::string_view controlName) const {
    return skin_ ? skin_->getChildByName(controlName) : nullptr;
}

Ref<DisplayObject> BaseView::getSkinChildDeeply(std::string_view controlName) const {
    return skin_ ? skin_->findByName(controlName) : nullptr;
}

std::vector<Ref<DisplayObject>> BaseView::getDisplayObjectLike(std::string_view pattern, AnyControl parent) const {
    const Sprite* within = scope(parent);
    return within ? findNamedLike(*within, pattern) : std::vector<Ref<DisplayObject>>();
}

void BaseView::setShown(std::string_view controlName, bool shown) {
    if (DisplayObject* found = q(controlName).getOrLog())
        found->setVisible(shown);
}

void BaseView::setShown(AnyControl item, bool shown) {
    if (!item.object)
        return;
    item.object->setAlpha(1);
    item.object->setVisible(shown);
}

void BaseView::showLike(std::string_view pattern, AnyControl parent) {
    for (const Ref<DisplayObject>& match : matchesOrLog(pattern, parent))
        setShown(match, true);
}

void BaseView::hideLike(std::string_view pattern, AnyControl parent) {
    for (const Ref<DisplayObject>& match : matchesOrLog(pattern, parent))
        setShown(match, false);
}

void BaseView::setText(std::string_view controlName, std::string_view text) {
    // Looked up once without a type and then tried as each kind that carries text. The log can so
    // tell a control of an unsuitable type from one that does not exist.
    const Ref<DisplayObject> found = findByName(controlName);
    if (auto* label = dynamic_cast<TextField*>(found.get()))
        label->setText(text);
    else if (auto* button = dynamic_cast<CaptionButton*>(found.get()))
        button->setText(text);
    else if (auto* input = dynamic_cast<TextInput*>(found.get()))
        input->setText(text);
    else
        whyMissing(controlName, found != nullptr).log();
}

Ref<Texture> BaseView::texture(std::string_view textureName) const {
    return textureSearch::find(textureName, atlasName).texture;
}

void BaseView::setTextureByName(std::string_view controlName, std::string_view textureName, AnyControl parent) {
    auto* holder = dynamic_cast<BitmapEx*>(getChildDeeply(controlName, parent).get());
    // A BitmapEx gets the name and searches for itself, which lets the picture return after a
    // reload. An image, or an empty name, gets what `texture` finds at this moment. A missing
    // control also takes that path, and the other overload logs it.
    if (holder && !textureName.empty())
        holder->autoSearchTexture(textureName, atlasName);
    else
        setTextureByName(controlName, texture(textureName), parent);
}

void BaseView::setTextureByName(std::string_view controlName, const Ref<Texture>& picture, AnyControl parent) {
    DisplayObject* target = q(controlName, parent).getOrLog();
    if (auto* holder = dynamic_cast<BitmapEx*>(target))
        holder->setTexture(picture);
    else if (auto* image = dynamic_cast<Image*>(target))
        image->setTexture(picture);
}

void BaseView::replaceElement(const Ref<DisplayObject>& target, const Ref<DisplayObject>& placeholder) {
    if (!target || !placeholder)
        throw std::invalid_argument("replaceElement needs a target and a placeholder");
    target->setPosition(placeholder->x(), placeholder->y());
    // A placeholder without a parent passes on only its position; the target is then added
    // nowhere.
    if (Sprite* owner = placeholder->parent()) {
        const int index = owner->getChildIndex(placeholder.get());
        // `target` is only a reference to the caller's pointer, which the removal may change. The
        // copy keeps the object alive until it has been added.
        const Ref<DisplayObject> held = target;
        owner->removeChildAt(index);
        owner->addChildAt(held, index);
    }
}

BaseView::Binding& BaseView::listenTo(DisplayObject& target) {
    target.addTouchListener({this, &BaseView::onTouchTargetHandler});
    // Made empty on the first binding. The key is the name and not the object, so controls of the
    // same name share their handlers, and a control that is renamed afterwards no longer finds its
    // own.
    return bindings[target.name];
}

void BaseView::bindTouchEvent(std::string_view controlName, const TouchHandler& onTap, const TouchHandler& onMove) {
    DisplayObject* found = q(controlName).getOrLog();
    if (!found)
        return;
    Handlers& handlers = listenTo(*found).byName;
    if (onTap)
        handlers.onTap = onTap;
    if (onMove)
        handlers.onMove = onMove;
}

void BaseView::bindTouchEvent(std::initializer_list<std::string_view> controlNames, const TouchHandler& onTap) {
    for (const std::string_view controlName : controlNames)
        bindTouchEvent(controlName, onTap);
}

bool BaseView::bindTouchEventLike(std::string_view pattern, const TouchHandler& onTap, const TouchHandler& onMove) {
    if (!skin_)
        return false;
    // Unlike a binding by name, this replaces both pattern handlers at once: leaving out `onMove`
    // drops the one set before. The handlers bound by name stay as they are.
    for (const Ref<DisplayObject>& match : matchesOrLog(pattern, skin_))
        listenTo(*match).byPattern = {onTap, onMove};
    return true;
}

void BaseView::onTouchTargetHandler(TouchEvent& event) {
    const Touch* rising = event.touch(TouchPhase::ended);
    const Touch* touch = rising ? rising : event.touch(); // another finger may lie on the same control
    const auto found = bindings.find(event.currentTarget->name);
    if (!touch || touch->lost || found == bindings.end())
        return;
    const auto& [byName, byPattern] = found->second;
    // Moves go to the pattern's handlers as soon as there are some, but a tap goes there only when
    // none is bound by name. With a tap bound by name and both handlers by pattern, a tap runs the
    // first and a move the second. `touchable` is read when the finger lifts, so a control
    // switched off during the touch does not fire.
    if (touch->phase == TouchPhase::moved)
        (byPattern ? byPattern->onMove : byName.onMove)(event);
    else if (touch->phase == TouchPhase::ended && event.currentTarget->touchable &&
             TouchEventCheck::isEffectTouch(*touch, *event.currentTarget))
        (byPattern && !byName.onTap ? byPattern->onTap : byName.onTap)(event);
}
