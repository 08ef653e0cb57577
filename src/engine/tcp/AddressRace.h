// A host may have several addresses, and some may be dead, as on a phone with half an IPv6. All are tried side by side,
// and the first to answer wins. Whoever holds the race polls its context, and only as long as the race lasts.
#pragma once

#include <asio/io_context.hpp>
#include <asio/ip/tcp.hpp>

#include <list>
#include <optional>
#include <vector>

class AddressRace {
public:
    using Addresses = std::vector<asio::ip::tcp::endpoint>;

    AddressRace(asio::io_context& context, const Addresses& addresses);

    asio::ip::tcp::socket* winner();  // null as long as none has answered
    asio::error_code failure() const; // once all have failed

private:
    struct Runner {
        asio::ip::tcp::socket socket;
        std::optional<asio::error_code> outcome{};
    };

    std::list<Runner> runners;
};
