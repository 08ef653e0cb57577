/*
 * Starts test programs through the shell and reads what they leave in temporary files: the list of
 * their tests, or the JSON report of a single one. Running many at once spreads the names over as
 * many threads as the machine has processors.
 */
#include "walkRuns.h"

#include "engine/files/files.h"

#include <algorithm>
#include <atomic>
#include <cstdlib>
#include <filesystem>
#include <sstream>
#include <thread>
#include <unistd.h>

namespace {

// A file for the output of a program, which goes when it has been read.
class Report {
public:
    // The process id and the name keep programs and walks that run side by side from writing to
    // the same file.
    explicit Report(const std::string& name)
        : path(std::filesystem::temp_directory_path() / ("bench-" + std::to_string(getpid()) + '-' + name)) {}
    ~Report() { files::remove(path); }

    // A file that was never written reads as an empty text.
    std::string text() const { return std::string(asText(files::tryRead(path).value_or(Bytes{}))); }

    const std::string path;
};

// With every symbol bound at the start, as in the client's modules.
std::string commandFor(std::string_view program, const std::string& arguments) {
    return "LD_BIND_NOW=1 " TEST_PROGRAMS + std::string(program) + ' ' + arguments;
}

} // namespace

std::vector<std::string> walkRuns::listOf(std::string_view program) {
    const Report report("list");
    if (std::system(commandFor(program, "--gtest_list_tests >" + report.path).c_str()) != 0)
        throw std::runtime_error("cannot run " + std::string(program));
    std::vector<std::string> names;
    std::istringstream lines(report.text());
    std::string suite;
    for (std::string line; std::getline(lines, line);) {
        if (line.starts_with("  "))
            names.push_back(suite + line.substr(2, line.find("  #") - 2));
        else
            suite = line;
    }
    return names;
}

WalkRun walkRuns::run(std::string_view program, const std::string& name) {
    const Report report(name);
    const std::string arguments = "--gtest_filter=" + name + " --gtest_output=json:" + report.path + " >/dev/null 2>&1";
    const bool passed = std::system(commandFor(program, arguments).c_str()) == 0;
    const Value document = Value::fromJson(report.text()).value_or(Value());
    // The filter names one test, so the first in the report is the one. Its figures are returned
    // even if it failed.
    for (const Value& suite : document["testsuites"].array())
        for (const Value& test : suite["testsuite"].array())
            return {name, passed, test};
    // Without a test in the report the run counts as not passed, whatever the exit code was.
    return {name};
}

std::vector<WalkRun> walkRuns::runAll(std::string_view program, const std::vector<std::string>& names) {
    std::vector<WalkRun> runs(names.size());
    std::atomic<std::size_t> next = 0;
    const auto work = [&] {
        // The atomic counter gives each index to one worker, and `runs` has its full size already,
        // so the workers write to separate elements without a lock.
        for (std::size_t index = next++; index < names.size(); index = next++)
            runs[index] = run(program, names[index]);
    };
    std::vector<std::jthread> workers;
    for (unsigned count = std::max(std::thread::hardware_concurrency(), 1u); count > 0; --count)
        workers.emplace_back(work);
    // Destroying the threads joins them, so every result is in place before `runs` is returned.
    workers.clear();
    return runs;
}
