// What rewards and tips ask about items and heroes. The items' room derives from it and provides itself at start;
// until then no item and no hero is known.
#pragma once

#include "core/Source.h"

#include <optional>
#include <string>

class AwardSource : public Source<AwardSource> {
public:
    struct Item {
        int id = 0;
        std::string name;
        int quality = 0;
        std::string IconPath; // from "Assets/" on
        std::string describe; // as in the table: a backslash and "n" stand for a line break
        int role_cfg = 0;     // the hero template that it belongs to, or 0
    };
    struct Hero {
        std::string name;
        int star = 0;
        int resId = 0; // the number of its pictures
        int rank = 0;  // its elite grade, or 0
    };

    static std::optional<Item> item(int cfgId) { return provider() ? provider()->findItem(cfgId) : std::nullopt; }
    static int owned(int cfgId) { return provider() ? provider()->countOwned(cfgId) : 0; }
    static std::string attribute(std::string_view key, double value) {
        return provider() ? provider()->attributeText(key, value) : std::string();
    }

    static std::optional<Hero> hero(int cfgId) { return provider() ? provider()->findHero(cfgId) : std::nullopt; }
    static void showHero(int cfgId) {
        if (provider())
            provider()->showHeroDetail(cfgId);
    }

protected:
    virtual std::optional<Item> findItem(int /*cfgId*/) const { return std::nullopt; }
    virtual int countOwned(int /*cfgId*/) const { return 0; }
    virtual std::string attributeText(std::string_view /*key*/, double /*value*/) const { return {}; }
    virtual std::optional<Hero> findHero(int /*cfgId*/) const { return std::nullopt; }
    virtual void showHeroDetail(int /*cfgId*/) const {}
};
