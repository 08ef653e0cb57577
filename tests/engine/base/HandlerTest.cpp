#include "engine/base/EventDispatcher.h"
#include "engine/base/Signal.h"

#include <gtest/gtest.h>

namespace {

struct Listener : EventDispatcher {
    explicit Listener(std::string& heard) : heard(heard) {}

    void withNumber(int number) { heard += std::to_string(number); }
    void without() { heard += '-'; }
    using Owner::dropHandlers;

    std::string& heard;
};

TEST(Handler, OneObjectsMethodIsOneFunction) {
    std::string heard;
    Listener first(heard), second(heard);
    Signal<int> signal;
    signal.add({&first, &Listener::withNumber});
    signal.add({&first, &Listener::withNumber});
    signal.add({&first, &Listener::without});
    signal.add({&second, &Listener::withNumber});
    signal.send(1);
    signal.remove({&first, &Listener::withNumber});
    signal.send(2);
    EXPECT_EQ(heard, "1-1-2");
}

TEST(Handler, IsSkippedOnceItsOwnerIsGoneOrHasDroppedIt) {
    std::string heard;
    auto destroyed = make<Listener>(heard);
    Listener dropping(heard);
    Signal<int> signal;
    signal.add({nullptr, [&] { destroyed.reset(); }});
    signal.add({destroyed.get(), &Listener::withNumber});
    signal.add({&dropping, &Listener::withNumber});
    dropping.dropHandlers();
    signal.send(1);
    signal.add({&dropping, &Listener::withNumber});
    signal.send(2);
    EXPECT_EQ(heard, "2");
}

TEST(Handler, KeepsItselfAndItsOwnerAliveForTheCall) {
    std::string heard;
    auto owner = make<Listener>(heard);
    Handler<> handler;
    handler = {owner.get(), [&, self = owner.get()] {
                   handler = {};
                   owner.reset();
                   self->without();
               }};
    handler();
    EXPECT_EQ(heard, "-");
}

TEST(EventDispatcher, DeliversByPriorityOverTheListAsItStood) {
    std::string heard;
    EventDispatcher dispatcher;
    const EventHandler added{nullptr, [&] { heard += 'a'; }}, removed{nullptr, [&] { heard += 'r'; }};
    dispatcher.addEventListener("news", {nullptr, [&] {
                                             dispatcher.addEventListener("news", added);
                                             dispatcher.removeEventListener("news", removed);
                                         }});
    dispatcher.addEventListener("news", removed);
    dispatcher.addEventListener("news", {nullptr, [&](Event& event) { heard += event.data.toText(); }}, 1);
    dispatcher.dispatchEventWith("news", 1);
    dispatcher.dispatchEventWith("news", "two");
    EXPECT_EQ(heard, "1rtwoa");
}

} // namespace
