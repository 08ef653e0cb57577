#include "house/houseRules.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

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

TEST(House, EachRuleNamesTheOffendingInclude) {
    const SourceTree house = {
        {"engine/display/Sprite.h", "class Sprite : public DisplayObject {"},
        {"ui/view/BaseView.h", "class BaseView : public Sprite {"},
        {"mail/MailPage.h", "class MailPage : public Listener, public BaseView {"},
        {"mail/cards/LetterCard.h", "class LetterCard final : public BaseView {"},
        {"mail/Letters.h", "class Letters : public MGManager {"},
    };
    const struct {
        std::string file, included, rule;
    } cases[] = {
        {"pages/Tabs.cpp", "tips/SaleTip.h", ""},
        {"tips/SaleTip.cpp", "pages/Tabs.h", "includes go down"},
        {"core/Log.h", "mail/Letters.h", "includes go down"},
        {"guild/GuildCtrl.cpp", "mail/Letters.h", ""},
        {"guild/GuildCtrl.cpp", "mail/cards/LetterCard.h", ""},
        {"guild/GuildCtrl.cpp", "mail/MailPage.h", "screens are private"},
        {"features.cpp", "mail/MailPage.h", "screens are private"},
        {"mail/list/MailCtrl.cpp", "mail/MailPage.h", ""},
        {"mail/Letters.cpp", "mail/MailPage.h", "models and rules hold no view"},
        {"mail/Letters.cpp", "ui/modal/Alert.h", ""},
        {"mail/mailRules.cpp", "mail/cards/LetterCard.h", "models and rules hold no view"},
        {"guild/GuildMgr.h", "engine/display/Sprite.h", "models and rules hold no view"},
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
