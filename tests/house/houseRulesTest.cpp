#include "house/houseRules.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <regex>

using testing::ElementsAre, testing::IsEmpty;

TEST(House, NoIncludeBreaksARule) {
    SourceTree tree;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(SOURCE_FOLDER)) {
        const std::filesystem::path& path = entry.path();
        if (path.extension() == ".h" || path.extension() == ".cpp")
            std::getline(std::ifstream(path), tree[path.lexically_relative(SOURCE_FOLDER).generic_string()], '\0');
    }
    ASSERT_TRUE(tree.contains("features.cpp"));
    for (const std::string& complaint : brokenHouseRules(tree))
        ADD_FAILURE() << complaint;
}

// A page or window that takes another's number would open with it.
TEST(House, EachPageHasANumberOfItsOwn) {
    constexpr std::string_view sharing[] = {"ITEM_EQUIPMENT", "UI_TEST_2", "UI_RUNNING_CONSUMPTION", "YLD_COPY_ENEMY",
                                            "YL_CALL_ACTIVITY_LIST"};
    std::string keys;
    std::getline(std::ifstream(SOURCE_FOLDER "/core/display/PopKey.h"), keys, '\0');
    const std::regex entry(R"((\w+) = (-?\d+),)");
    std::map<int, std::string> owners;
    for (std::sregex_iterator next(keys.begin(), keys.end(), entry), end; next != end; ++next) {
        const std::string name = (*next)[1];
        const auto [owner, isFree] = owners.try_emplace(std::stoi((*next)[2]), name);
        EXPECT_TRUE(isFree || std::ranges::count(sharing, name))
            << name << " takes " << owner->first << ", the number of " << owner->second;
    }
    EXPECT_FALSE(owners.empty());
}

TEST(House, EachRuleNamesTheOffendingInclude) {
    const SourceTree house = {
        {"engine/display/Sprite.h", "class Sprite : public DisplayObject {"},
        {"ui/view/BaseView.h", "class BaseView : public Sprite {"},
        {"social/MailPage.h", "class MailPage : public Listener, public BaseView {"},
        {"social/cards/LetterCard.h", "class LetterCard final : public BaseView {"},
        {"social/Letters.h", "class Letters : public MGManager {"},
    };
    const struct {
        std::string file, included, rule;
    } cases[] = {
        {"pages/Tabs.cpp", "tips/SaleTip.h", ""},
        {"tips/SaleTip.cpp", "pages/Tabs.h", "includes go down"},
        {"core/Log.h", "social/Letters.h", "includes go down"},
        {"guild/GuildCtrl.cpp", "social/Letters.h", "includes go down"},
        {"home/HomeCtrl.cpp", "social/Letters.h", ""},
        {"home/HomeCtrl.cpp", "social/cards/LetterCard.h", ""},
        {"home/HomeCtrl.cpp", "social/MailPage.h", "screens are private"},
        {"features.cpp", "social/MailPage.h", "screens are private"},
        {"social/list/MailCtrl.cpp", "social/MailPage.h", ""},
        {"social/Letters.cpp", "social/MailPage.h", "models and rules hold no view"},
        {"social/Letters.cpp", "ui/modal/Alert.h", ""},
        {"social/mailRules.cpp", "social/cards/LetterCard.h", "models and rules hold no view"},
        {"guild/GuildMgr.h", "engine/display/Sprite.h", "models and rules hold no view"},
        {"quiz/QuizCtrl.cpp", "core/Log.h", "its room has no place in the order"},
    };
    for (const auto& c : cases) {
        SourceTree tree = house;
        tree[c.file] = "// A file.\n#include \"" + c.included + "\"\n";
        if (c.rule.empty())
            EXPECT_THAT(brokenHouseRules(tree), IsEmpty());
        else
            EXPECT_THAT(brokenHouseRules(tree), ElementsAre(c.file + ":2 includes " + c.included + ": " + c.rule));
    }
}
