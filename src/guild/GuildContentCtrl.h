// The way into every page and window of the guild. The guild's tab shows the join screen or the main view, and whoever
// has seen the join screen is taken to his guild as soon as he has one. It lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class GuildApplyView;
class GuildBuildView;
class GuildCKYB;
class GuildCreate;
class GuildHJYB;
class GuildNameChangeView;
class GuildPCYB;
class GuildRank;
class GuildShopView;
class GuildView;

class GuildContentCtrl : public Controller<GuildContentCtrl> {
public:
    GuildContentCtrl();

    void openGuildUI();
    void leaveMembersPages(); // whoever is on one finds the join screen
    void disposeViewResource() override;

private:
    void answerTab(int key, Handler<> open);
    void showToMembers(PageSlotBase& page);
    void showHJYB();
    void onMembership();
    bool showsMembersPage() const;

    PageSlot<GuildApplyView> joinPage;
    PageSlot<GuildView> mainPage;
    PageSlot<GuildCreate> createPage;
    PageSlot<GuildRank> memberPage;
    PageSlot<GuildBuildView> constructionPage;
    PageSlot<GuildShopView> shopPage;
    PageSlot<GuildCKYB> borrowedPage;
    PageSlot<GuildPCYB> lendPage;
    WindowSlot<GuildHJYB> callWindow;
    WindowSlot<GuildNameChangeView> renameWindow;
    bool awaitsGuild = false; // until a logout
};
