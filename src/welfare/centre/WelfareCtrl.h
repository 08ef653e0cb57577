// Opens the centre's boards, award lists and gift pages; the daily games have controllers of their own.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class DHView;
class FLView;
class HDView;
class JLView;
class SWView;
class TLView;

class WelfareCtrl : public Controller<WelfareCtrl> {
public:
    WelfareCtrl();

private:
    PageSlot<HDView> activityBoard;
    PageSlot<FLView> welfareBoard;
    PageSlot<JLView> chargeAwards;
    PageSlot<SWView> targets;
    PageSlot<TLView> staminaGift;
    PageSlot<DHView> giftCodes;
};
