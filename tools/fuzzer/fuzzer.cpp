/*
 * Joins a reader to libFuzzer and gives the readers their common tools. Start-up sets the folders,
 * starts the engine on a recording device and asks the reader for sound inputs, which are saved as
 * files; after that each input goes to readInput.
 */
#include "fuzzer.h"

#include "engine/app/Engine.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/loop/EventLoop.h"
#include "support/RecordingGpu.h"

#include <gtest/gtest.h>

// Paths are filtered first, so only files with the right ending are read. Finding none throws,
// since a reader would otherwise start with no inputs unnoticed.
std::vector<Bytes> packFiles(std::string_view ending, std::string_view holding) {
    std::vector<Bytes> found;
    for (const std::string& path : files::listTree(Folders::getInstance().install))
        if (path.ends_with(ending))
            found.push_back(files::read(path));
    std::erase_if(found, [&](const Bytes& file) { return asText(file).find(holding) == std::string_view::npos; });
    if (found.empty())
        throw std::runtime_error("the pack has no such file: " + std::string(ending));
    return found;
}

std::vector<Bytes> texts(std::initializer_list<std::string_view> all) {
    std::vector<Bytes> inputs;
    for (const std::string_view text : all)
        inputs.emplace_back(text.begin(), text.end());
    return inputs;
}

void showForAFrame(const Ref<DisplayObject>& object) {
    Engine::getInstance().stage().addChild(object);
    EventLoop::getInstance().turn();
    Engine::getInstance().frame();
    // The stage outlives the input, so the object must leave it before the next one is shown.
    object->removeFromParent(true);
}

std::vector<Bytes> soundInputs() {
    // Folders come first because packFiles lists the install folder, and prepare comes last
    // because it may need the running engine.
    Folders::getInstance() = {"pack/", "storage/", "documents/", "cache/", "secrets/"};
    // A failed expectation would otherwise be noted and passed over; breaking makes it a crash
    // that the fuzzer sees.
    GTEST_FLAG_SET(break_on_failure, true); // the recording device checks what it is asked
    Engine::getInstance().setGpu(std::make_unique<RecordingGpu>());
    Engine::getInstance().start();
    return prepare();
}

extern "C" int LLVMFuzzerInitialize(int*, char***) {
    int number = 0;
    for (const Bytes& input : soundInputs())
        files::write("inputs/sound" + std::to_string(++number), input);
    return 0;
}

// Anything thrown that is not a std::exception still gets out and counts as a crash.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) try {
    readInput({data, size});
    return 0;
} catch (const std::exception&) {
    return 0;
}
