// The requests and pages of the player's guild.
#pragma once

#include "pages/ShowContentEvent.h"
#include "ui/mvc/MGController.h"

class GuildController : public Controller<GuildController> {
public:
    void openCKYB() { ShowContentEvent::send(ContentType::TYPE_GUILD_CKYB, PopKey::GUILD_CKYB); } // the lent heroes
};
