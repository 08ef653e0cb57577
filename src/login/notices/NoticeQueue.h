// The notices that wait for the marquee or the top banner, in the order of their arrival.
// Each of the two holds its own. A notice that finds five waiting is dropped.
#pragma once

#include <deque>
#include <string>

class NoticeQueue {
public:
    void offer(std::string_view text) {
        if (texts.size() < mostWaiting)
            texts.emplace_back(text);
    }

    std::size_t waiting() const { return texts.size(); }

    // Only while one waits.
    std::string take() {
        std::string first = std::move(texts.front());
        texts.pop_front();
        return first;
    }

private:
    static constexpr std::size_t mostWaiting = 5;

    std::deque<std::string> texts;
};
