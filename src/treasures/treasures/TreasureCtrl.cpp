#include "treasures/treasures/TreasureCtrl.h"

#include "core/display/PopKey.h"
#include "emblems/emblems/EmblemMgr.h"
#include "net/CustomSocket.h"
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
    _Socket.sendMessage(1241, request);
    EmblemMgr::getInstance().orders.add(id);
    meal.await(1200);
}

void TreasureCtrl::request_wash(int id, int type, const std::vector<SCMDItemAttri>& locked, bool isComfit) {
    CCMD1242 request{.a_id = id, .b_type = type, .c_isComfit = isComfit ? 1 : 0};
    for (const SCMDItemAttri& line : locked)
        request.d_list.push_back({line.type, line.value});
    _Socket.sendMessage(1242, request);
    EmblemMgr::getInstance().orders.add(id);
}

void TreasureCtrl::disposeViewResource() {
    strengthening.dispose();
    washing.dispose();
    composing.dispose();
}
