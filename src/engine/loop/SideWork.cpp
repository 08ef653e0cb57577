/*
 * Gives jobs to one detached thread and hands their results back on the event thread. `jobs` owns
 * them in the order given and belongs to the event thread alone; the worker gets plain pointers
 * through `Shared::waiting`. A job's `ended`, set under the mutex, tells that the worker is done
 * with it, and only then may it be destroyed.
 */
#include "engine/loop/SideWork.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <condition_variable>
#include <thread>

// What both threads touch, and the ends of the jobs.
struct SideWork::Shared {
    std::mutex mutex;
    std::condition_variable given, ended;
    std::deque<Job*> waiting;
};

SideWork::SideWork() : shared(std::make_unique<Shared>()) {
    std::thread([this] { workThrough(); }).detach();
}

SideWork::~SideWork() = default;

SideWork& SideWork::getInstance() {
    static auto& instance = forever(new SideWork);
    return instance;
}

void SideWork::Job::run() {
    try {
        work();
    } catch (...) {
        error = std::current_exception();
    }
}

void SideWork::add(std::unique_ptr<Job> job) {
    // Runs the job at once, yet its result still comes through `handOn` in a later turn.
    if (worksAlone) {
        job->run();
        job->ended = true;
    } else {
        const std::lock_guard lock(shared->mutex);
        shared->waiting.push_back(job.get());
        shared->given.notify_one();
    }
    jobs.push_back(std::move(job));
    EventLoop::getInstance().post({this, &SideWork::handOn});
}

void SideWork::handOn() {
    // Looks only at the front, so a result that is ready early waits for those before it.
    while (!jobs.empty() && firstEnded()) {
        const std::unique_ptr<Job> job = std::move(jobs.front());
        // The job leaves the queue before its handler runs, since that may add further jobs.
        jobs.pop_front();
        EventLoop::getInstance().runEvent([&] {
            if (job->error)
                std::rethrow_exception(job->error);
            job->finish();
        });
    }
    // The front job is still at work, so this looks again after a millisecond.
    if (!jobs.empty())
        nextLook.start(1, {this, &SideWork::handOn});
}

bool SideWork::firstEnded() {
    std::unique_lock lock(shared->mutex);
    if (holdsTheLoop)
        shared->ended.wait(lock, [this] { return jobs.front()->ended; });
    return jobs.front()->ended;
}

void SideWork::workThrough() {
    std::unique_lock lock(shared->mutex);
    for (;;) {
        shared->given.wait(lock, [this] { return !shared->waiting.empty(); });
        Job& job = *shared->waiting.front();
        shared->waiting.pop_front();
        // The lock is open during the work, so that `add` and `firstEnded` need not wait for a
        // long job.
        lock.unlock();
        job.run();
        lock.lock();
        job.ended = true;
        shared->ended.notify_one();
    }
}
