/*
 * Forks the process, runs the work in the child and brings its text back through a file, for which
 * the parent waits.
 */
#include "support/inACopy.h"

#include "engine/files/files.h"
#include "engine/loop/SideWork.h"
#include "support/scratch.h"

#include <cstdio>
#include <sys/wait.h>
#include <unistd.h>

std::optional<std::string> inACopy(const std::function<std::string()>& work) {
    const std::string report = scratchFolder() / "copy.txt";
    // A report from an earlier call would otherwise pass for this one's if the copy fails.
    files::remove(report);
    const pid_t copy = fork();
    if (copy < 0)
        throw std::runtime_error("no copy of the process");
    if (copy == 0) {
        // A fork takes along only the calling thread, so no other thread is there to do work.
        SideWork::getInstance().worksAlone = true;
        try {
            files::write(report, asBytes(work()));
        } catch (const std::exception& error) {
            std::fprintf(stderr, "in a copy: %s\n", error.what());
        }
        // Ends without destructors or exit handlers, which belong to the parent. The status is 0
        // even after an error; the missing report tells of it.
        _exit(0);
    }
    waitpid(copy, nullptr, 0);
    const std::optional<Bytes> told = files::tryRead(report);
    return told ? std::optional(std::string(asText(*told))) : std::nullopt;
}
