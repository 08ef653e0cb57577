// The steps of a player who meets the tutorial and the stories, which other walks are spared. For a `Walk` or a
// `Screen`.
#pragma once

#include "Walk.h"
#include "core/color/ColorTxt.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "guide/story/StoryMgr.h"
#include "guide/tutorial/NewerGuideController.h"
#include "guide/tutorial/SingleGuide.h"
#include "pages/MainContent.h"

#include <filesystem>

template <class Base = Walk>
class GuideWalk : public Base {
protected:
    static constexpr int newPlayerId = 20001, level18Id = 10001;
    static constexpr Point blankPlace{320, 780};

    // Before its login. An empty file is as good as none.
    static void leaveTutorialTo(int accountId) { files::write(GuideProgress::pathOf(accountId), {}); }

    // The installed tree is made of links to the pack: those on the way become folders of links.
    static void uninstall(const std::filesystem::path& file) {
        namespace fs = std::filesystem;
        fs::path folder = Folders::getInstance().install;
        for (const fs::path& part : file.parent_path()) {
            if (!fs::is_symlink(folder /= part))
                continue;
            const fs::path shared = fs::canonical(folder);
            fs::remove(folder);
            fs::create_directory(folder);
            for (const fs::path& entry : fs::directory_iterator(shared))
                fs::create_symlink(entry, folder / entry.filename());
        }
        fs::remove(folder / file.filename());
    }

    static std::vector<int> rowsShowing() {
        std::vector<int> ids;
        for (const Ref<SingleGuide>& step : NewerGuideController::getInstance().steps())
            ids.push_back(step->Data.id);
        return ids;
    }

    void awaitRow(int id, Millis limit = 5000) {
        this->await(
            "the tutorial's row " + std::to_string(id), [&] { return rowsShowing() == std::vector{id}; }, limit);
        this->pass(700);
    }

    // A tap in the middle of what a pointer shows, or anywhere for a dialogue.
    void obey() {
        const GuideConfigVo& row = NewerGuideController::getInstance().steps().at(0)->Data;
        this->tap(row.hasPointer() ? row.TargetRect.center() : blankPlace);
    }

    void tellStory(int firstLine) {
        StoryMgr::getInstance().StoryID = firstLine;
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::STORY_ENTRY));
    }

    void nextLine() {
        this->tap(blankPlace);
        this->pass(900);
    }

    std::string wordsOf(std::string_view block) const { return dynamic_cast<ColorTxt&>(*this->shown(block)).text(); }

    void logOut() {
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        this->pass(1000);
    }
};
