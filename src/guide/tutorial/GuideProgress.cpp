/*
 * Turns an account's tutorial progress into bytes and back. decode reads in the order in which
 * encode writes, so a change to one needs the same change in the other.
 */
#include "guide/tutorial/GuideProgress.h"

#include "core/config/ConfigManager.h"

namespace {

constexpr std::size_t numberSize = 4, recordSize = 2 * numberSize;

int take(ByteView& rest) {
    std::uint32_t number = 0;
    for (const std::uint8_t byte : rest.first(numberSize))
        number = number << 8 | byte;
    rest = rest.subspan(numberSize);
    return static_cast<int>(number);
}

void put(Bytes& file, int number) {
    for (const int shift : {24, 16, 8, 0})
        file.push_back(static_cast<std::uint8_t>(number >> shift));
}

} // namespace

std::string GuideProgress::pathOf(int accountId) {
    return ConfigManager::EXTERNAL_SD_CARD() + "newerGuide/" + std::to_string(accountId);
}

GuideProgress GuideProgress::decode(ByteView file) {
    GuideProgress progress;
    if (file.size() >= numberSize)
        progress.passedCopies = take(file);
    // A tail shorter than a record is left unread: a file of 23 bytes gives the counter, two
    // records of eight bytes and three bytes that are ignored.
    while (file.size() >= recordSize) {
        const int id = take(file);
        progress.states.push_back({id, take(file)});
    }
    return progress;
}

Bytes GuideProgress::encode() const {
    Bytes file;
    put(file, passedCopies);
    for (const GuideStatVo& state : states) {
        put(file, state.Id);
        put(file, state.GuideStat);
    }
    return file;
}
