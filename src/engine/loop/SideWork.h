// Work on plain values that would hold up a frame, such as decoding a picture. It runs on one thread beside the event
// thread, and its result comes back in a later turn of the event loop, in the order in which the work was given.
//
//     SideWork::getInstance().run([bytes] { return Picture::decode(*bytes); }, {this, &Page::onPicture});
#pragma once

#include "engine/base/Handler.h"
#include "engine/loop/Timer.h"

#include <deque>
#include <exception>

class SideWork : public Owner {
public:
    static SideWork& getInstance();

    // `work` may touch nothing that the event thread can reach. What it throws, the event loop reports.
    template <class Work, class Result = std::invoke_result_t<Work>>
    void run(Work work, std::type_identity_t<Handler<Result&>> done) {
        add(std::make_unique<JobOf<Work, Result>>(std::move(work), std::move(done)));
    }

    // With a clock that is turned by hand: it stands still while work is done, so that results come in the next turn.
    bool holdsTheLoop = false;

    // In a copy of the process, which has the event thread alone: that one does the work.
    bool worksAlone = false;

private:
    // Made and destroyed on the event thread, since a handler may hold the last reference to anything.
    struct Job {
        virtual ~Job() = default;
        virtual void work() = 0; // on the other thread
        virtual void finish() = 0;

        void run(); // notes what `work` throws

        std::exception_ptr error;
        bool ended = false;
    };

    template <class Work, class Result>
    struct JobOf : Job {
        JobOf(Work todo, Handler<Result&> done) : todo(std::move(todo)), done(std::move(done)) {}

        void work() override { result = todo(); }
        void finish() override { done(result); }

        Work todo;
        Handler<Result&> done;
        Result result{};
    };

    SideWork();
    ~SideWork() override;

    void add(std::unique_ptr<Job> job);
    bool firstEnded();
    void handOn();
    void workThrough();

    struct Shared;
    std::unique_ptr<Shared> shared;
    std::deque<std::unique_ptr<Job>> jobs;
    Timer nextLook;
};
