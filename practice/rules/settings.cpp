// The role's head icon and its name.
#include "net/records/settings.h"
#include "net/records/notices.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/roleNames.h"

namespace {

constexpr int renamePrice = 100;

const Rule chooseHead(104, [](Session& session, const Request& request) {
    session.state().edit("role").set("f_headIcon", request.as<CCMD104>().a_headId.value);
});

// The name is checked before the price is taken, so a refused name costs nothing, and it is stored
// only after payment.
const Rule changeName(114, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD114>();
    // The old name is copied out now because the notice below still needs it after the state has
    // been overwritten.
    const std::string name = wish.a_nickName, oldName = session.state()["role"]["a_userName"].toText();
    if (name.empty() || name == oldName)
        return session.refuse("Please choose another name.");
    if (roleNames::isTaken(session, name))
        return session.refuse("Somebody else bears that name.");
    if (!purse::pay(session, Currency::diamonds, renamePrice))
        return;
    session.state().edit("role").set("a_userName", name);
    session.send(114, SCMD114{name});
    // Sent only when the player asked for it with a 1, after the answer to the renaming itself.
    if (wish.b_isNoticeWorld.value == 1)
        session.send(4300, SCMD4300{.a_type = 1, .b_Content = oldName + " is now known as " + name + "."});
});

} // namespace
