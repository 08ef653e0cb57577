// Draws the sample's pictures, effects and font and synthesises its sounds. See sample/pictures/README.md.

#include "description/reading.h"
#include "output/Ledger.h"
#include "output/files.h"

#include <atomic>
#include <cstdio>
#include <future>

namespace fs = std::filesystem;

namespace {

// An error in any thread comes out here, once all have ended.
template <typename T>
void forEachInParallel(const std::vector<T>& items, const auto& work) {
    // The counter is declared before the futures because a future from std::async waits for its
    // thread when destroyed. So it outlives the threads that read it, even when get() throws
    // below.
    std::atomic<std::size_t> next = 0;
    // hardware_concurrency() may give 0, and the 1 added still leaves a worker. There are never
    // more workers than items: with 8 cores and 3 items it is min(9, 3) = 3, and an empty list
    // starts none.
    std::vector<std::future<void>> workers(
        std::min<std::size_t>(std::thread::hardware_concurrency() + 1, items.size()));
    for (auto& worker : workers)
        worker = std::async(std::launch::async, [&] {
            for (auto index = next++; index < items.size(); index = next++)
                work(items[index]);
        });
    // get() rethrows what its worker threw, so the first failed worker in this order decides the
    // error. A failed worker takes no further items, while the others go on until the list is used
    // up.
    for (auto& worker : workers)
        worker.get();
}

void drawPicturesOf(const std::vector<const Job*>& jobs, const PictureStore& store) {
    // Jobs may share a picture. Leaving out repeated hashes keeps two threads from drawing into
    // the same store file at once.
    std::set<Hash> seen;
    std::vector<const Node*> pictures;
    for (const Job* job : jobs)
        for (const auto& picture : job->pictures)
            if (seen.insert(picture.hash()).second)
                pictures.push_back(&picture);
    forEachInParallel(pictures, [&](const Node* picture) { store.drawIfMissing(*picture); });
}

void writeFilesOf(const Job& job, const PictureStore& store, const fs::path& assetFolder) {
    // The contents pair with job.files by index, and at() throws if makeFiles gave too few. All
    // contents exist before the first is written, so a job that fails while making them leaves its
    // old files alone.
    const auto contents = job.description.blame([&] { return job.makeFiles(job.description, store); });
    for (std::size_t i = 0; i < job.files.size(); ++i)
        writeFile(assetFolder / job.files[i], contents.at(i));
}

std::set<Hash> picturesOf(const std::vector<Job>& jobs) {
    std::set<Hash> pictures;
    for (const auto& job : jobs)
        for (const auto& picture : job.pictures)
            pictures.insert(picture.hash());
    return pictures;
}

void paint(const std::vector<Job>& jobs, const fs::path& outFolder, Hash painterVersion) {
    const fs::path assetFolder = outFolder / "Assets", memory = outFolder / ".painter";
    const PictureStore store(memory / "pictures", painterVersion);
    Ledger ledger(memory / "ledger", assetFolder, painterVersion);
    std::vector<const Job*> outdated;
    for (const auto& job : jobs)
        if (!ledger.isUpToDate(job))
            outdated.push_back(&job);

    // The order matters. begin() marks the outdated files before any is overwritten, the pictures
    // must be stored before makeFiles loads them, and finish() records the hashes only once every
    // file is written.
    ledger.begin(jobs);
    drawPicturesOf(outdated, store);
    forEachInParallel(outdated, [&](const Job* job) { writeFilesOf(*job, store, assetFolder); });
    ledger.finish(jobs);
    // The pictures of all jobs stay, not just those of the outdated ones, because an atlas that is
    // up to date now needs its unchanged frames again when one is added.
    if (!outdated.empty())
        store.keepOnly(picturesOf(jobs));
}

} // namespace

int main(int count, char** arguments) try {
    if (count < 3 || count > 4 || !fs::is_directory(arguments[1])) {
        std::fputs("usage: painter SAMPLE_DIR OUT_DIR [CODE_DIR]\n", stderr);
        return 2;
    }
    std::vector<fs::path> textFolders = {arguments[1]};
    if (count == 4)
        textFolders.emplace_back(arguments[3]);
    // A changed painter may draw the same description otherwise.
    const Hash painterVersion = fs::is_regular_file(arguments[0]) ? hashOf(readFile(arguments[0])) : 0;
    paint(planJobs(readDescriptions(arguments[1]), textFolders), arguments[2], painterVersion);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "painter: %s\n", error.what());
    return 1;
}
