// The member page: the guild's members, on whom their seniors act through a menu, and the applications to it.
// `GuildContentCtrl` holds it.
#pragma once

#include "guild/cards/GuildRankLists.h"
#include "pages/ContentView.h"
#include "ui/widgets/FloatingMenu.h"

class BtnListMenu;
class ChatList;

class GuildRank : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    enum class Part { members, applications };

    void buildMenu();
    void showPart(Part wanted);
    void showMembers();
    void showApplications();
    void noteFinger(TouchEvent& event);
    void offerActions(const SCMD1301Node& member);
    void askAbout(int actionIndex);

    Part part = Part::members;
    Ref<GuildRankList2> members;
    Ref<ChatList> applications;
    Ref<BtnListMenu> menu;
    FloatingMenu floating;
    Point finger;
    int chosenMember = 0; // his account
};
