/*
 * Calls from the client end up as lines of text in `calls`, while the answers of a channel are
 * sent back as notifications and events when a test asks for them. The update check is the
 * exception: it is answered from within the call as long as `answersUpdateCheck` is set.
 */
#include "support/RecordingChannel.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/channel/PracticeOperatorSdk.h"
#include "boot/channel/platformEvents.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/numbers.h"

RecordingChannel& RecordingChannel::install() {
    auto made = std::make_unique<RecordingChannel>();
    // The reference is taken before the move, which leaves `made` empty. It stays valid only as
    // long as the facade keeps the adaptor.
    RecordingChannel& channel = *made;
    PlatformSDK::getInstance().createSDK(std::move(made));
    return channel;
}

void RecordingChannel::answerUpdateCheck(std::optional<int> code) {
    GameDispatcher::sendNotify(PlatformSDK::PLATFORM_UPDATE_CHECK_COMPLETE, ChannelAnswer{.code = code});
}

void RecordingChannel::reportLogin() {
    const Text session = PracticeOperatorSdk::practiceSession;
    channelEvents().dispatchEventWith(PlatformEventDefine::loginSuccess,
                                      ChannelAnswer{.data = ChannelLogin{.signStr = session, .suid = session}});
}

void RecordingChannel::reportLogout() {
    channelEvents().dispatchEventWith(PlatformEventDefine::logout);
}

void RecordingChannel::updateVersion() {
    // Noted before answering, so with `throws` set no answer goes out.
    note("updateVersion");
    if (answersUpdateCheck)
        answerUpdateCheck({});
}

void RecordingChannel::pay(std::string_view serverId, double amount, const Arguments& extras) {
    note("pay " + std::string(serverId) + ' ' + numberText(amount), extras);
}

Payload RecordingChannel::spicialCall(std::string_view name, const Arguments& arguments) {
    note(std::string(name), arguments);
    return {};
}

// Throws before anything is stored, so a failed call leaves no line. The name "a" with the
// arguments 1 and 2 becomes "a 1 2".
void RecordingChannel::note(std::string call, const Arguments& arguments) {
    if (throws)
        throw std::runtime_error("the channel broke");
    for (const Payload& argument : arguments)
        call += ' ' + argument.toText();
    calls.push_back(std::move(call));
}
