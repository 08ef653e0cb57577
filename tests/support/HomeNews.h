// Stands in for the features that the home page asks for its icons and dots.
// A test holds one and changes its members.
#pragma once

#include "home/sources/NewsSource.h"

#include <map>

class HomeNews : NewsSource {
public:
    void set(News news, int number) {
        counts[news] = number;
        NewsSource::provide({news}, this);
    }

private:
    int countOf(News news) const override { return counts.at(news); }

    std::map<News, int> counts;
};
