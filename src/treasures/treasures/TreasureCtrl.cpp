/*
 * Owns the pages of the three tabs and turns feeding and washing into requests. Both requests go
 * through order, which records the treasure as workedOn once the reply is there, so that
 * TreasurePage can find the slot for the outcome. The feeding request is kept in meal, where
 * isFeeding can see whether it is still open.
 */
#include "treasures/treasures/TreasureCtrl.h"

#include "core/display/PopKey.h"
#include "emblems/emblems/EmblemMgr.h"
#include "net/records/treasures.h"
#include "treasures/treasures/TComposeView.h"
#include "treasures/treasures/TStrongView.h"
#include "treasures/treasures/TWashView.h"

TreasureCtrl::TreasureCtrl()
    : strengthening(PopKey::UI_TREASURE_STRONG), washing(PopKey::UI_TREASURE_WASH, {.life = PageLife::kept}),
      composing(PopKey::UI_TREASURE_COMPOSE, {.life = PageLife::kept}) {}

void TreasureCtrl::request_qianghua(int id, const std::vector<int>& ids) {
    CCMD1241 request{.a_id = id};
    for (const int worldId : ids)
        request.b_list.push_back({static_cast<unsigned>(worldId)});
    meal = order(id, 1241, request);
}

void TreasureCtrl::request_wash(int id, int type, const std::vector<SCMDItemAttri>& locked, bool isComfit) {
    CCMD1242 request{.a_id = id, .b_type = type, .c_isComfit = isComfit ? 1 : 0};
    for (const SCMDItemAttri& line : locked)
        request.d_list.push_back({line.type, line.value});
    order(id, 1242, request);
}

// The bag answers it, and then comes its outcome.
Asked TreasureCtrl::order(int id, int cmd, const Message& request) {
    // Set on the reply and not on sending: otherwise a second request could change the id before
    // the first one's outcome arrives.
    return send(cmd, request).then({this, [id] { EmblemMgr::getInstance().workedOn = id; }});
}

void TreasureCtrl::disposeViewResource() {
    strengthening.dispose();
    washing.dispose();
    composing.dispose();
}
