// The wishing pool's page, and the road of a wish from its request to its claim. The claim is kept here so that a paid
// wish is claimed whatever becomes of the page. It lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class NewQFView;
struct SCMD4016;

class WishingPoolCtrl : public Controller<WishingPoolCtrl> {
public:
    WishingPoolCtrl();

    // The page that begins a wish ends its show in one of three ways.
    void beginWish(int times);
    void onHitsShown();
    void onShowAbandoned(); // a result that still comes is claimed on arrival
    void onPageFreed();     // likewise; one that is there, at once

    static const SCMD4016* result(); // of the wish under way, once it has come

private:
    void endShow();
    void onResult(const SCMD4016& record);
    void onLinkBack();
    void claim();
    void onLoggedOut();

    PageSlot<NewQFView> page;
    bool isShowing = false, awaitsResult = false;
    Timer claimTimer, drawingFlagTimer;
};
