// One row of the reward list: picture, name and count, and for an item its description.
// The list owns it; its picture is released with it.
#pragma once

#include "net/records/items.h"
#include "ui/view/ModuleBaseView.h"

class AwardItem : public ModuleBaseView {
public:
    void setInfo(const SCMD1299Info& value);

protected:
    void init() override;
    void onInitView() override;

private:
    void showEntry();
    void showFirstLine(std::string_view text, double size, std::uint32_t color);
    void onPictureTap();

    std::optional<SCMD1299Info> entry;
    Control<BitmapEx> picture;
};
