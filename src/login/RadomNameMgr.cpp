/*
 * Draws random nicknames from two tables that the constructor loads. `getRamdomName` takes a whole
 * name in one draw of five and otherwise leaves it to `getRandName`, which joins two or three
 * parts. `drawPart` finds each part's candidates by a key made of position and gender.
 */
#include "login/RadomNameMgr.h"

#include "core/fields/record.h"
#include "core/tables/XMLParser.h"
#include "engine/base/chance.h"
#include "engine/base/singleton.h"

BOOST_DESCRIBE_STRUCT(RadomName, (), (id, male, female))
BOOST_DESCRIBE_STRUCT(RandName, (), (id, type, content))

namespace {

bool onceIn(std::size_t times) {
    return chance::below(times) == 0;
}

// The tables put a blank after each comma.
std::string withoutFirstBlank(std::string text) {
    // Only the first blank goes, wherever it stands: " Anna Lee" becomes "Anna Lee", but "Anna
    // Lee" becomes "AnnaLee".
    if (const std::size_t blank = text.find(' '); blank != text.npos)
        text.erase(blank, 1);
    return text;
}

} // namespace

std::string RandName::getContent() const {
    // An empty list has no index to draw, so it is answered before the draw.
    return content.empty() ? "" : content[chance::below(content.size())];
}

RadomNameMgr& RadomNameMgr::getInstance() {
    static auto& instance = forever(new RadomNameMgr);
    return instance;
}

RadomNameMgr::RadomNameMgr()
    : wholeNames(XMLParser::parseItemToArray<RadomName>("radomname.xml")),
      parts(XMLParser::parseItemToDic(&RandName::type, "randname.xml", {"content"})) {}

std::string RadomNameMgr::getRamdomName() const {
    // Without whole names every call falls back to the parts.
    if (!onceIn(5) || wholeNames.empty())
        return getRandName();
    const RadomName& row = wholeNames[chance::below(wholeNames.size())];
    return withoutFirstBlank(onceIn(2) ? row.male : row.female);
}

std::string RadomNameMgr::getRandName() const {
    // Drawn once for the whole name, so that all its parts agree; one in four is female.
    const std::string gender = onceIn(4) ? "Female" : "Male";
    const bool hasThreeParts = onceIn(2);
    std::string name = drawPart("_first" + gender);
    // A male name joins "_firstMale", "_secondMale" and "_thirdMale", or just "_firstMale" and
    // "_secondNoThirdMale": second parts that end a name have rows of their own.
    name += drawPart((hasThreeParts ? "_second" : "_secondNoThird") + gender);
    if (hasThreeParts)
        name += drawPart("_third" + gender);
    return name;
}

std::string RadomNameMgr::drawPart(const std::string& type) const {
    const auto row = parts.find(type);
    // A type that the table lacks adds nothing, so the name gets shorter instead of failing.
    return row == parts.end() ? "" : withoutFirstBlank(row->second.getContent());
}
