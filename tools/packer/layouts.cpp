/*
 * Expands a layout source into nested components, adds the default attributes and deflates the
 * resulting XML. The expand functions call each other down the tree and hand on a Context, copied
 * wherever a level changes it, so siblings never see each other's parameters or shift. Includes,
 * repeats and conditions leave only their expanded children in the output.
 */
#include "layouts.h"

#include "Parameters.h"
#include "sources.h"

#include "engine/base/geometry.h"
#include "engine/base/numbers.h"
#include "engine/data/compression.h"

namespace {

// Stops a fragment that includes itself, directly or through others, before the recursion runs on
// without end. Sixteen nested includes still pass.
constexpr int deepestInclude = 16;

// Each matching row is applied, but only where the source left the attribute out.
constexpr struct {
    std::string_view type; // empty: every type
    const char *attribute, *value;
} defaults[] = {
    {"", "visible", "true"},
    {"", "enabled", "true"},
    {"", "scaleX", "1"},
    {"", "scaleY", "1"},
    {"Label", "color", "0xFFFFFF"},
    {"Label", "size", "16"},
    {"TabBar", "color", "0x261D0E"},
    {"GridList", "cellRender", "CellRender"},
    {"Button", "color", "0xFFFFFF"},
    {"Button", "size", "24"},
    {"Button", "labelHAlign", "center"},
    {"Button", "labelVAlign", "center"},
    {"Button", "scaleWhenDown", "0.95"},
    {"Button", "alphaWhenDisabled", "0.5"},
    {"Button", "useHandCursor", "true"},
};

struct Context {
    std::string fragmentFolder;
    Parameters parameters;
    // What the includes around have added to the position, to be used up by the next component
    // below.
    Point shift;
    int includeDepth = 0;

    std::string text(pugi::xml_node node, const char* attribute) const {
        return parameters.fill(node.attribute(attribute).value());
    }
    double number(pugi::xml_node node, const char* attribute) const { return parseNumber(text(node, attribute)); }
};

void expandChildren(pugi::xml_node source, pugi::xml_node parent, const Context& context);

void expandComponent(pugi::xml_node source, pugi::xml_node parent, Context context) {
    pugi::xml_node control = parent.append_child("component");
    for (const pugi::xml_attribute attribute : source.attributes())
        control.append_attribute(attribute.name()) = context.parameters.fill(attribute.value()).c_str();
    // The loop above copied x and y unshifted, so they are replaced here. A component at x 20 in a
    // fragment included at x 100 gets 120.
    for (const auto& [axis, shift] : {std::pair("x", context.shift.x), std::pair("y", context.shift.y)}) {
        control.remove_attribute(axis);
        control.append_attribute(axis) = numberText(context.number(source, axis) + shift).c_str();
    }
    // The shift is now part of this control's position; kept, it would be added again at every
    // level below.
    context.shift = {};
    expandChildren(source, control, context);
}

void expandInclude(pugi::xml_node include, pugi::xml_node parent, const Context& outer) {
    const std::string name = outer.text(include, "fragment");
    if (outer.includeDepth == deepestInclude)
        throw std::runtime_error("the fragment " + name + " includes itself");
    const pugi::xml_document document = readXml(outer.fragmentFolder + name + ".xml");
    const pugi::xml_node fragment = document.document_element();

    // The attributes on the fragment's root element declare its parameters, so a misspelled one in
    // the include is reported instead of being ignored.
    for (const pugi::xml_attribute given : include.attributes()) {
        const std::string key = given.name();
        if (key != "fragment" && key != "x" && key != "y" && !fragment.attribute(given.name()))
            throw std::runtime_error("the fragment " + name + " has no parameter " + key);
    }
    // Starts without the outer parameters, so a fragment sees only those it declares. Shifts add
    // up: an include at x 30 inside one at x 100 shifts by 130.
    Context inner{.fragmentFolder = outer.fragmentFolder,
                  .shift = {outer.shift.x + outer.number(include, "x"), outer.shift.y + outer.number(include, "y")},
                  .includeDepth = outer.includeDepth + 1};
    for (const pugi::xml_attribute parameter : fragment.attributes()) {
        const char* key = parameter.name();
        // Given values are filled with the includer's parameters, defaults with the fragment's own
        // set so far. A default may therefore use a parameter declared before it, but not a later
        // one.
        inner.parameters.set(key, include.attribute(key) ? outer.text(include, key) : inner.text(fragment, key));
    }
    expandChildren(fragment, parent, inner);
}

void expandRepeat(pugi::xml_node repeat, pugi::xml_node parent, Context context) {
    const int last = toInt32(context.number(repeat, "to"));
    // Both ends count: from 1 to 3 writes the children three times, and from 1 to 0 not at all.
    for (int each = toInt32(context.number(repeat, "from")); each <= last; ++each) {
        context.parameters.set(repeat.attribute("each").value(), std::to_string(each));
        expandChildren(repeat, parent, context);
    }
}

// A condition keeps its children when the named parameter is not empty. The name must exist even
// so, since get throws for an unknown one.
void expandChildren(pugi::xml_node source, pugi::xml_node parent, const Context& context) {
    for (const pugi::xml_node child : source.children()) {
        const std::string tag = child.name();
        if (tag == "component")
            expandComponent(child, parent, context);
        else if (tag == "include")
            expandInclude(child, parent, context);
        else if (tag == "repeat")
            expandRepeat(child, parent, context);
        else if (tag != "if")
            throw std::runtime_error("<" + tag + "> means nothing in a layout");
        else if (!context.parameters.get(child.attribute("given").value()).empty())
            expandChildren(child, parent, context);
    }
}

void fillInDefaults(pugi::xml_node parent) {
    int index = 0;
    for (pugi::xml_node control : parent.children()) {
        const auto fillIn = [&](const char* attribute, const std::string& value) {
            if (!control.attribute(attribute))
                control.append_attribute(attribute) = value.c_str();
        };
        // The client orders siblings by looking their names up, so each needs one of its own.
        if (!*control.attribute("name").value())
            control.remove_attribute("name");
        // An empty name had to be removed first because fillIn only checks that the attribute
        // exists. The number counts all siblings, so an unnamed third one becomes #2 even after
        // two named ones.
        fillIn("name", '#' + std::to_string(index));
        fillIn("index", std::to_string(index++));
        for (const auto& [type, attribute, value] : defaults)
            if (type.empty() || type == control.attribute("type").value())
                fillIn(attribute, value);
        fillInDefaults(control);
    }
}

Bytes packLayout(const std::string& path, const std::string& fragmentFolder) try {
    const pugi::xml_document source = readXml(path);
    pugi::xml_document layout;
    pugi::xml_node root = layout.append_copy(source.document_element());
    // Keeps the root with its own attributes, which are not filled; the children are written anew
    // from the source.
    root.remove_children();
    expandChildren(source.document_element(), root, {.fragmentFolder = fragmentFolder});
    // Defaults go to what lies below the root's first child, not to that child itself.
    fillInDefaults(root.first_child());
    return compression::deflate(xmlBytes(layout));
} catch (const std::exception& error) {
    // Names the layout, since an error from deep in a fragment or a sum doesn't tell which one was
    // being packed.
    throw std::runtime_error(path + ": " + error.what());
}

} // namespace

void packLayouts(const std::string& sample, Output& output) {
    const std::string folder = sample + "/layouts/";
    for (const std::string& name : filesBelow(folder))
        output.write("Assets/Ui/" + withEnding(name, ".ui"), packLayout(folder + name, sample + "/fragments/"));
}
