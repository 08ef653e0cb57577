// What the home page asks of the other features for its icons and red dots. A feature's model derives from it and
// provides itself at start for the news that are its own; until then each of them is 0.
#pragma once

#include <initializer_list>

// Each is a count; one that reads as a statement is 1 while it holds.
enum class News {
    discoveredBosses,
    worldBossIsOpen,
    guildBossIsOpen,
};

class NewsSource {
public:
    static int count(News news);
    static bool any(News news) { return count(news) > 0; }

    // Not owned; it withdraws itself when it ends.
    static void provide(std::initializer_list<News> answered, const NewsSource* source);

protected:
    virtual ~NewsSource();
    virtual int countOf(News news) const = 0;
};
