/*
 * Turns an XML style sheet into shared, constant Style entries in one table keyed by name. initCss
 * parses the sheet and sends each entry through addStyle to readStyle, which fills the fields of
 * its kind, and on to addCss, which stores it. A button or tab bar looks up its textFormat and
 * filters in that same table while it is being read, so the order of the entries matters. Lookups
 * hand out shared references: whoever holds a style keeps it even after its entry has been
 * replaced or deleted.
 */
#include "ui/style/CssManager.h"

#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "engine/data/xml.h"
#include "ui/layout/Element.h"

#include <optional>

namespace {

// In bytes. A sheet of exactly 1,048,576 bytes still passes, because initCss refuses only what is
// larger.
constexpr std::size_t largestSheet = 1024 * 1024;

std::string textOr(const Element& element, const char* attribute, const std::string& otherwise) {
    const std::string_view text = element.text(attribute);
    return text.empty() ? otherwise : std::string(text);
}

// In a text format any text switches a flag on, even "false".
TextStyle readTextStyle(const Element& element) {
    const auto given = [&](const char* attribute) { return !element.text(attribute).empty(); };
    TextStyle text;
    text.font = textOr(element, "font", text.font);
    // A size that reads as 0 keeps the default of 12. Any other number is taken over as it stands,
    // a negative one too.
    if (const int size = element.whole("size"))
        text.size = size;
    text.color = textOr(element, "color", text.color);
    // Any other value leaves the default "left". The comparison is exact, so "Center" counts as
    // unknown.
    if (const std::string_view align = element.text("align");
        align == "center" || align == "justify" || align == "right")
        text.align = align;
    text.bold = given("bold");
    text.underline = given("underline");
    text.italic = given("italic");
    text.leading = element.whole("leading");
    text.indent = element.whole("indent");
    text.leftMargin = element.whole("leftMargin");
    text.rightMargin = element.whole("rightMargin");
    text.target = element.text("target");
    text.url = element.text("url");
    return text;
}

std::optional<Style::Kind> kindOfGroup(std::string_view name) {
    // The names are matched exactly. One that is not listed gives no kind, and initCss then skips
    // the group.
    constexpr std::pair<std::string_view, Style::Kind> kinds[] = {
        {"Button", Style::Kind::button},       {"Canvas", Style::Kind::canvas}, {"Panel", Style::Kind::panel},
        {"ScrollBar", Style::Kind::scrollBar}, {"TabBar", Style::Kind::tabBar},
    };
    for (const auto& [groupName, kind] : kinds)
        if (groupName == name)
            return kind;
    return std::nullopt;
}

// Never a style that has parts itself: a long chain of them could not be freed without overflowing the stack.
Ref<const Style> partNamed(std::string_view name) {
    // The name is resolved at this moment, and the style holds the entry found now. Replacing that
    // entry later through addCss does not reach the styles already read. An unknown name gives
    // null, just as a part with parts of its own does, and neither is reported.
    const Ref<const Style> part = CssManager::getStyle(name);
    return part && !part->textFormat && !part->filters ? part : nullptr;
}

void readButtonFields(const Element& element, Style& style) {
    style.upSkin = element.text("upSkin");
    style.downSkin = element.text("downSkin");
    style.rect = element.rect("rect");
    style.textFormat = partNamed(element.text("textFormat"));
    style.filters = partNamed(element.text("filters"));
}

Style readStyle(const Element& element, Style::Kind kind) {
    Style style{.kind = kind, .name = std::string(element.text("name"))};
    switch (kind) {
    case Style::Kind::textFormat: style.text = readTextStyle(element); break;
    case Style::Kind::button:
        readButtonFields(element, style);
        style.disabledSkin = element.text("disabledSkin");
        break;
    case Style::Kind::tabBar:
        readButtonFields(element, style);
        style.selectedUpSkin = element.text("selectedUpSkin");
        break;
    case Style::Kind::panel:
        style.closeUpSkin = element.text("closeUpSkin");
        style.closeDownSkin = element.text("closeDownSkin");
        style.closeDisabledSkin = element.text("closeDisabledSkin");
        style.titleHeight = element.whole("titleHeight");
        style.titleStyle = element.whole("titleStyle");
        // A panel is a canvas with a title and a close button, so it also takes the skin and the
        // rect of the next case.
        [[fallthrough]];
    case Style::Kind::canvas:
        style.skin = element.text("skin");
        style.rect = element.rect("rect");
        break;
    case Style::Kind::scrollBar:
        style.trackUpSkin = element.text("trackUpSkin");
        style.thumbUpSkin = element.text("thumbUpSkin");
        style.paddingLeft = element.whole("paddingLeft");
        style.trackRect = element.rect("trackRect");
        style.thumbRect = element.rect("thumbRect");
        break;
    }
    return style;
}

void addStyle(const Element& element, Style::Kind kind) {
    // The name becomes both the key and a field of the style. Entries whose name reads as empty
    // share the key "", so the last of them stays.
    CssManager::addCss(std::string(element.text("name")), readStyle(element, kind));
}

} // namespace

CssManager& CssManager::getInstance() {
    // Made on the first call. The static functions below all come through here, so a lookup before
    // any sheet has been read works and finds an empty table.
    static auto& instance = forever(new CssManager);
    return instance;
}

void CssManager::initCss(ByteView sheet) {
    // Checked before parsing, so a sheet that is too large costs no parse and leaves the table as
    // it was. The table is not cleared here either: a second sheet adds to the first.
    if (sheet.size() > largestSheet)
        throw XmlError("The style sheet is too large");
    const pugi::xml_document document = xml::parse(sheet, "The style sheet");
    const pugi::xml_node root = document.document_element();
    // Text formats come first, so that every style finds the one that it names.
    for (const pugi::xml_node format : root.children("textFormat"))
        addStyle(Element(format), Style::Kind::textFormat);
    // A group of unknown name is passed over with all its entries and without an error. Entries
    // are stored in the order of the document, so one of these groups can supply a part only to
    // styles that are read after it.
    for (const pugi::xml_node group : root.children("component"))
        if (const auto kind = kindOfGroup(group.attribute("name").value()))
            for (const Element& style : Element(group).children())
                addStyle(style, *kind);
}

Ref<const Style> CssManager::getStyle(std::string_view name) {
    return valueIn(getInstance().styleNames, name);
}

Ref<const Style> CssManager::requireStyle(std::string_view name) {
    Ref<const Style> style = getStyle(name);
    if (!style)
        throw std::runtime_error("The style sheet has no style \"" + std::string(name) + '"');
    return style;
}

void CssManager::addCss(std::string name, Style style) {
    getInstance().styleNames.insert_or_assign(std::move(name), std::make_shared<const Style>(std::move(style)));
}

void CssManager::delCss(std::string_view name) {
    // The key is copied into a string because the map's keys are strings. An unknown name erases
    // nothing.
    getInstance().styleNames.erase(std::string(name));
}
