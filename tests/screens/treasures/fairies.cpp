#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "ui/view/BaseView.h"

TEST_F(Screen, fairyShop) {
    loginAndOpen(PopKey::UI_FAIRY_CHANGE);
    waitFor("offer4");
}

TEST_F(Screen, summonShop) {
    loginAndOpen(PopKey::YINGLING_ZH_CHANGE);
    waitFor("offer4");
}

TEST_F(Screen, fairyPreview) {
    loginAndOpen(PopKey::UI_FAIRY_CHANGE);
    tap(*dynamic_cast<BaseView&>(*waitFor("offer3")).q("goods"));
    waitFor("_N_label_skilldes");
}
