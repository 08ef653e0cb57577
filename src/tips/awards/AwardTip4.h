// The card of one item: what it is and how many the player owns. Only its button closes it.
// It lives for the whole run. Set `itemCfg`, then call `showTip`.
#pragma once

#include "tips/awards/AwardSource.h"
#include "ui/view/ModuleBaseView.h"

class Image;

class AwardTip4 : public ModuleBaseView {
public:
    static AwardTip4& getInstance();

    std::optional<AwardSource::Item> itemCfg; // `AwardSource::item(id)`
    void showTip();

protected:
    void init() override;
    void onInitView() override;

private:
    void close();

    Ref<Image> mask;
    Control<BitmapEx> picture;
};
