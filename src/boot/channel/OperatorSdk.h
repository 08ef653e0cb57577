// The game SDK that the channel's operator supplies as a native extension. The adaptor owns it.
// It answers through `callback`, on the event thread.
#pragma once

#include "engine/base/Signal.h"

#include <optional>
#include <string>

class OperatorSdk : public Owner {
public:
    static constexpr int success = 0, payFailed = -2, loginPanelLeft = -600;
    static constexpr int floatButtonShown = -700, floatButtonHidden = -701, sessionEnded = -702;

    struct Game {
        int logLevel = 0, orientation = 0;
        int gameId, cpId, serverId;
    };
    struct Order {
        std::string id;
        double amount = 0;
        int payWay = 0;
        std::string payWayName;
    };
    struct Callback {
        std::string type;
        int code = success;
        Order order; // of a payment
    };

    virtual void initialise(const Game& game) = 0;
    virtual void login() = 0;
    virtual std::string sessionId() const = 0; // empty without a session
    virtual void endSession() = 0;
    virtual void pay(double amount, int serverId, const std::optional<std::string>& customValue) = 0;
    virtual void showUserCenter() = 0;
    virtual void submitExtendedData(std::string_view kind, std::string_view json) = 0;
    virtual void showFloatButton(int x, int y) = 0;
    virtual void exit() = 0;

    Signal<const Callback&> callback;
};
