#include "support/LargestValues.h"

#include "engine/text/utf.h"
#include "net/CommandMap.h"
#include "net/wire/FrameReader.h"
#include "practice/game/GameServer.h"

#include <algorithm>
#include <regex>

namespace {

constexpr std::string_view longestPlayersName = "MWMWMWMW", longestGuildsName = "MWMWMWMWMW";
constexpr int largestFigure = 2'000'000'000;

constexpr int battleCommands[] = {203, 301, 2100, 3301, 20000};

bool isWide(FieldKind kind) {
    return kind == FieldKind::Int32 || kind == FieldKind::Int || kind == FieldKind::Unsigned;
}

// By its field, behind the letters that order the record.
bool isFigure(std::string_view field) {
    static const std::regex figure(
        "([a-z]\\d?_)?(my|own|guild|fairy|emblem|call|arena|help|battle|player|captain|total)?_?"
        "(gold|crystal|diamond|diamondNum|woods?|exp|point|honou?r|devote|att|hp|maxHp|def|"
        "gongxun|jiangbei|shuijing|i?n?tegration|power|price|specialVal|num)",
        std::regex::icase);
    return std::regex_match(field.begin(), field.end(), figure);
}

std::string_view longestName(std::string_view field) {
    static const std::regex guild(".*(guild|gongHui).*", std::regex::icase), name(".*name", std::regex::icase);
    return std::regex_match(field.begin(), field.end(), guild)  ? longestGuildsName
           : std::regex_match(field.begin(), field.end(), name) ? longestPlayersName
                                                                : "";
}

void enlarge(FieldRef value, std::string_view name) {
    if (value.kind() == FieldKind::Record) {
        for (const Field& field : value.fields())
            enlarge(value.at(field), field.name);
    } else if (value.kind() == FieldKind::List) {
        for (std::size_t index = 0; index < value.size(); ++index)
            enlarge(value.at(index), name);
    } else if (value.isText()) {
        const std::string_view longest = longestName(name);
        if (const std::string text(value.text()); !text.empty() && utf::length(text) < longest.size())
            value.setText(text + std::string(longest.substr(utf::length(text))));
    } else if (isWide(value.kind()) && value.number() > 0 && isFigure(name)) {
        value.setNumber(largestFigure);
    }
}

Bytes enlarged(const Bytes& frame) {
    FrameReader reader;
    reader.append(frame);
    std::optional<Packet> packet = reader.next();
    if (std::ranges::binary_search(battleCommands, packet->cmd) || packet->body.bytes().empty())
        return frame;
    const Message message = CommandMap::getInstance().decode(packet->cmd, packet->body);
    if (!message)
        return frame;
    enlarge({const_cast<void*>(message.view().address()), message.view().type()}, "");
    return frameOf(packet->cmd, message);
}

} // namespace

void answerWithLargestValues(GameServer& game) {
    game.intercept = [&game](Session& session, const Request& request) {
        for (const Bytes& frame : game.withhold([&] { session.serve(request); }))
            game.sendBytes(enlarged(frame));
        return true;
    };
}
