/*
 * Puts itself between the practice server and the client and makes the names and figures in the
 * answers as large as they may be. `answerWithLargestValues` first stores two changed config
 * tables, then sets an interceptor that holds back the frames of each request, enlarges them one
 * by one and sends them in their order. A frame is decoded, walked field by field and encoded
 * again. What counts as a name or a figure is judged by patterns over field names, so a renamed
 * field may change its treatment.
 */
#include "support/LargestValues.h"

#include "engine/data/Value.h"
#include "engine/data/compression.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/text/utf.h"
#include "net/CommandMap.h"
#include "net/wire/FrameReader.h"
#include "practice/game/GameServer.h"
#include "support/scratch.h"

#include <algorithm>
#include <regex>

namespace {

// Ten letters are enough: the longest name has 10, and its first letter is kept, so at most 9 are
// taken from here.
constexpr std::string_view widestLetters = "MWMWMWMWMW";
constexpr std::size_t longestPlayersName = 8, longestGuildsName = 10;
// Both stay a little below what signed 32 and 16 bits hold, 2147483647 and 32767, which leaves
// room for small additions.
constexpr int largestFigure = 2'000'000'000, largestShortFigure = 32'000;

// Keep these in ascending order, as they are looked up by binary search. In their answers only the
// names grow.
constexpr int battleCommands[] = {203, 301, 2100, 3301, 20000};

bool isWide(FieldKind kind) {
    return kind == FieldKind::Int32 || kind == FieldKind::Int || kind == FieldKind::Unsigned;
}

// By its field, behind the letter that orders the record. Ids, times, levels, ranks and choices stay.
bool isFigure(std::string_view field) {
    // The whole field name has to match, in capitals or not. `c_heroId` contains `id` and stays,
    // `d_gold` matches nothing and is a figure. A word that merely contains one of the parts stays
    // too, as `side` does with `id`.
    static const std::regex other("([a-z]\\d?_)?(a|arg.?|key|result|.*(id|rank|time|cfg|icon|lv|list).*)",
                                  std::regex::icase);
    return !std::regex_match(field.begin(), field.end(), other);
}

// Of the short ones, most of the others are numbers of something.
bool isShortFigure(std::string_view field) {
    // Stricter than `isFigure`: `b_lev` would be enlarged as a 32-bit field, but stays as a 16-bit
    // one.
    static const std::regex other(
        ".*(lev|index|pos|pic|skill|page|err|turn|floor|bout|strong|success|role|copy|limit|type|state|server).*",
        std::regex::icase);
    return isFigure(field) && !std::regex_match(field.begin(), field.end(), other);
}

std::size_t longestName(std::string_view field) {
    // `guildName` fits both patterns, so the guild's is asked first and gives 10 instead of 8.
    // Zero means that the text is no name and stays.
    static const std::regex guild(".*(guild|gongHui).*", std::regex::icase), name(".*name", std::regex::icase);
    return std::regex_match(field.begin(), field.end(), guild)  ? longestGuildsName
           : std::regex_match(field.begin(), field.end(), name) ? longestPlayersName
                                                                : 0;
}

// It keeps its first letter, which decides whether the others are Latin or Chinese.
std::string lengthened(std::string_view name, std::size_t length) {
    // The name must not be empty. The choice hangs on whether its first byte is odd, so the same
    // name always grows alike: "Bo" begins with 66 and becomes "BMWMWMWM" at length 8, while "Al"
    // begins with 65 and gets Chinese letters.
    const std::string_view letters = name.front() % 2 ? fullWidthLetters : widestLetters;
    return std::string(utf::first(name, 1)) + std::string(utf::first(letters, length - 1));
}

// Goes down through records and lists and changes the single values in place. A record's fields
// bring their own names, while the items of a list are judged by the name of the list.
void enlarge(FieldRef value, std::string_view name, bool withFigures) {
    if (value.kind() == FieldKind::Record) {
        for (const Field& field : value.fields())
            enlarge(value.at(field), field.name, withFigures);
    } else if (value.kind() == FieldKind::List) {
        for (std::size_t index = 0; index < value.size(); ++index)
            enlarge(value.at(index), name, withFigures);
    } else if (value.isText()) {
        const std::size_t longest = longestName(name);
        if (!value.text().empty() && longest > 0)
            value.setText(lengthened(value.text(), longest));
    } else if (withFigures && isWide(value.kind()) && value.number() > 0 && isFigure(name)) {
        value.setNumber(largestFigure);
    } else if (withFigures && value.kind() == FieldKind::Int16 && value.number() > 0 && isShortFigure(name)) {
        value.setNumber(largestShortFigure);
    }
}

Bytes enlarged(const Bytes& frame) {
    FrameReader reader;
    reader.append(frame);
    std::optional<Packet> packet = reader.next();
    // A frame without a body, or one whose command does not decode, goes on as it came.
    if (packet->body.bytes().empty())
        return frame;
    const Message message = CommandMap::getInstance().decode(packet->cmd, packet->body);
    if (!message)
        return frame;
    // The view is read-only, so const is cast away to write into the message decoded above. A
    // record never uses the empty name given here, since its fields have their own.
    enlarge({const_cast<void*>(message.view().address()), message.view().type()}, "",
            !std::ranges::binary_search(battleCommands, packet->cmd));
    return frameOf(packet->cmd, message);
}

Value::Dictionary installedTable(const std::string& path) {
    const Bytes packed = files::read(Folders::getInstance().install + path);
    // A table that does not inflate is decoded as it stands, so packed and plain files both work.
    return Value::decode(compression::inflate(packed).value_or(packed)).value().dictionary();
}

void storeTable(const std::string& path, Value::Dictionary rows) {
    putInStorage(path, Value(std::move(rows)).encode());
}

// Each item of the pack has the longest name of its kind, and the name of each skill stands twice.
void lengthenNames() {
    const std::string itemPath = "Assets/Config/BIN/LoadJIT/item_main.cfg";
    const std::string skillPath = "Assets/Config/BIN/LoadJIT/skillMain.cfg";
    Value::Dictionary items = installedTable(itemPath), skills = installedTable(skillPath);
    std::map<int, std::string> longest;
    // Length is counted in bytes: three Chinese letters take nine in UTF-8 and beat eight Latin
    // ones. All items must be seen before the first is renamed, hence the second loop.
    for (const auto& [id, item] : items)
        if (std::string& name = longest[item["type_1"].toInt()]; name.size() < item["name"].toText().size())
            name = item["name"].toText();
    for (auto& [id, item] : items)
        item.set("name", longest[item["type_1"].toInt()]);
    for (auto& [id, skill] : skills)
        skill.set("skillName", skill["skillName"].toText() + " " + skill["skillName"].toText());
    storeTable(itemPath, std::move(items));
    storeTable(skillPath, std::move(skills));
}

} // namespace

void answerWithLargestValues(GameServer& game) {
    lengthenNames();
    game.intercept = [&game](Session& session, const Request& request) {
        // The session does its work as usual, but its frames are handed over here instead of going
        // out.
        for (const Bytes& frame : game.withhold([&] { session.serve(request); }))
            game.sendBytes(enlarged(frame));
        return true;
    };
}
