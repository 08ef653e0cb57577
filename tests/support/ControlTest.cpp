/*
 * Finds controls by walking the display tree from what is drawn last to what is drawn first, and
 * reads or taps what it finds. The waiting helpers rest on `passUntil`, which moves the test's
 * time on by single milliseconds and asks again. The plain getters do not wait and throw when
 * nothing of that name shows.
 */
#include "support/ControlTest.h"

#include "engine/text/TextField.h"
#include "engine/text/TextInput.h"
#include "ui/widgets/Scale9Button.h"

#include <ranges>

namespace {

// Depth first, last child first: if two open windows both hold "ok", the one in the later window
// is found. An invisible container hides its whole subtree from the search.
Ref<DisplayObject> topmostShown(const Sprite& within, std::string_view name) {
    for (const Ref<DisplayObject>& child : within.children() | std::views::reverse) {
        if (!child->visible())
            continue;
        // The name is compared before the descent, so a container wins over a descendant of the
        // same name.
        if (child->name == name)
            return child;
        if (const auto* container = dynamic_cast<const Sprite*>(child.get()))
            if (Ref<DisplayObject> found = topmostShown(*container, name))
                return found;
    }
    return nullptr;
}

} // namespace

Ref<DisplayObject> ControlTest::findShown(std::string_view name) const {
    return topmostShown(stage, name);
}

Ref<DisplayObject> ControlTest::shown(std::string_view name) const {
    Ref<DisplayObject> found = findShown(name);
    if (!found)
        throw std::runtime_error("no control \"" + std::string(name) + "\" shows");
    return found;
}

std::string ControlTest::textOf(std::string_view name) const {
    const Ref<DisplayObject> control = shown(name);
    if (const auto* label = dynamic_cast<const TextField*>(control.get()))
        return label->text();
    if (const auto* button = dynamic_cast<const CaptionButton*>(control.get()))
        return button->text();
    if (const auto* input = dynamic_cast<const TextInput*>(control.get()))
        return input->text();
    throw std::runtime_error("the control \"" + std::string(name) + "\" has no text");
}

bool ControlTest::isGreyedOut(std::string_view button) const {
    // The cast is to a reference, so a control of another type throws `std::bad_cast` and does not
    // pass for an enabled button.
    return dynamic_cast<const Scale9Button&>(*shown(button)).greyedOut();
}

void ControlTest::tap(std::string_view name) {
    tap(*waitFor(name));
}

void ControlTest::expectText(std::string_view name, std::string_view text) {
    // `isShown` must come first, since `textOf` throws while the control is absent. After a
    // timeout the text is read once more, so that the failure shows what stood there.
    if (!passUntil([&] { return isShown(name) && textOf(name) == text; })) {
        EXPECT_EQ(textOf(name), text) << "in " << name;
    }
}

Ref<DisplayObject> ControlTest::waitFor(std::string_view name) {
    // The outcome can be ignored because `shown` throws if the control has still not come.
    std::ignore = passUntil([&] { return isShown(name); });
    return shown(name);
}

bool ControlTest::passUntil(const std::function<bool()>& done, Millis limit) {
    // The condition is asked before time moves, so one that already holds costs nothing. With a
    // limit of 5000 it is asked up to 5001 times, the last after 5000 ms.
    for (Millis passed = 0; !done(); ++passed) {
        if (passed == limit)
            return false;
        pass(1);
    }
    return true;
}
