// The values that the server keeps for the client, the bulletins and the news.
#include "net/records/notices.h"
#include "practice/game/Rule.h"

#include <functional>

namespace {

void sendTypeValue(Session& session, Int16 type) {
    session.send(9005, SCMD9005{type, session.state()["typeValues"][type.toString()].toInt()});
}

const Rule askValue(9005, [](Session& session, const Request& request) {
    sendTypeValue(session, request.as<CCMD9005>().type);
});

const Rule setValue(9006, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD9006>();
    session.state().edit("typeValues").set(wish.type.toString(), wish.value);
    sendTypeValue(session, wish.type);
});

const Rule askBulletins(9011, [](Session& session, const Request&) {
    session.send(9011, SCMD9011{session.state()["bulletins"].toJson()});
});

// An account hears each piece of news once, so many seconds into its play that the bulletins no longer cover it.
const Rule tellNews(1544, [](Session& session, const Request&) {
    const auto tellOnce = [&session](const std::string& name) {
        Value& told = session.state().edit("newsTold");
        if (told[name].toFlag())
            return;
        told.set(name, true);
        session.answer(name);
    };
    for (const auto& [name, seconds] : session.state()["news"].object())
        session.later(seconds.toInt() * Millis{1000}, {nullptr, std::bind_front(tellOnce, name)});
});

} // namespace
