/*
 * Starts a connection to every address at once, and lets each handler note its outcome for
 * `winner` and `failure` to look up.
 */
#include "engine/tcp/AddressRace.h"

#include <algorithm>

AddressRace::AddressRace(asio::io_context& context, const Addresses& addresses) {
    for (const asio::ip::tcp::endpoint& address : addresses) {
        // The handler keeps a reference to its runner, which stays valid because a list does not
        // move its elements as it grows.
        Runner& runner = runners.emplace_back(Runner{asio::ip::tcp::socket(context)});
        runner.socket.async_connect(address, [&runner](const asio::error_code& result) { runner.outcome = result; });
    }
}

asio::ip::tcp::socket* AddressRace::winner() {
    // Of several that have connected, the first in the order of the addresses.
    const auto found = std::ranges::find_if(
        runners, [](const Runner& runner) { return runner.outcome && !*runner.outcome; }); // whatever its category
    return found != runners.end() ? &found->socket : nullptr;
}

asio::error_code AddressRace::failure() const {
    const bool isLost = std::ranges::all_of(runners, [](const Runner& runner) { return runner.outcome.has_value(); });
    // An empty code while any is undecided; then the first address speaks for all.
    return isLost ? *runners.front().outcome : asio::error_code();
}
