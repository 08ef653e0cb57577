// One connection to the game server, owned by `CustomSocket`: it writes frames, cuts and decodes what arrives and
// calls each command's handlers, which outlive the links. A close by the client announces nothing.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/EventDispatcher.h"
#include "engine/base/Signal.h"
#include "net/CommandHandler.h"

class CommandMap;
class TcpSocket;
struct Packet;

struct SocketError {
    enum Code { ClosedByServer = 1, LinkFailed = 2, NotPermitted = 3, NotConnected = 4 };

    Code code;
};

class CustomSingleSocket : public EventDispatcher {
public:
    static constexpr std::string_view CONNECT = "connect";
    static constexpr std::string_view SOCKET_ERROR = "socket_error";           // with a SocketError
    static constexpr std::string_view SOCKET_DATA = "socketData";              // before its packets are dispatched
    static constexpr std::string_view SOCKET_PAGE_REACH = "socket_page_reach"; // after each handler, with the command

    static int token; // tells one run from another in the log

    explicit CustomSingleSocket(int socketSN = 1);
    ~CustomSingleSocket() override;

    void SetCommandMap(const CommandMap& map) { commandMap = &map; }

    void start(std::string_view ip, int port); // gives up the link that there was
    void close();
    void resetData(); // forgets a packet that has arrived in part
    bool connecting() const;
    bool connected() const;

    // Throws, and writes nothing, when the value cannot be encoded or is not the command's record.
    void sendMessage(int cmd, const Message& value = {});

    // A handler added twice runs twice, and one removal removes both. One removed before its turn is skipped.
    void addCmdListener(int cmd, const CommandHandler& handler);
    void removeCmdListener(int cmd, const CommandHandler& handler);

    Signal<int> arrived; // each command, before its handlers

    const int socketSN;

private:
    void onEstablished();
    void onReceived(ByteView bytes);
    void onClosedByServer();
    void fail(SocketError::Code code);
    void announce(std::string_view event, Payload data = {});

    void dispatch(Packet& packet);
    Message decode(Packet& packet) const;

    struct State;
    std::unique_ptr<State> state;
    Ref<TcpSocket> socket;
    const CommandMap* commandMap;
};
