/*
 * Ties each page of the centre to its pop key through a slot. The slots are members, so they last
 * as long as the controller does.
 */
#include "welfare/centre/WelfareCtrl.h"

#include "core/display/PopKey.h"
#include "welfare/activities/FLView.h"
#include "welfare/activities/HDView.h"
#include "welfare/awards/JLView.h"
#include "welfare/awards/SWView.h"
#include "welfare/gifts/DHView.h"
#include "welfare/gifts/TLView.h"

WelfareCtrl::WelfareCtrl()
    : activityBoard(PopKey::UI_WELFARE_HD), welfareBoard(PopKey::UI_WELFARE_FL), chargeAwards(PopKey::UI_WELFARE_JL),
      targets(PopKey::UI_WELFARE_SW), staminaGift(PopKey::UI_WELFARE_TL), giftCodes(PopKey::UI_WELFARE_DH) {}
