// A prize of any race, 596 x 110. A tap on its gift asks the server what is inside.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/lists/ItemCell.h"

struct Prize {
    // One that the server hands out leads to its ranking; the others are claimed here.
    enum class Button { look, claim, greyClaim };

    int id = 0;
    int giftId = 0; // an item
    std::string condition;
    Button button = Button::look;
    std::string winner{}; // of one that is claimed, once there is any
    Handler<> pressed{};
};

class YLCallActivityItem : public ItemCell<Prize> {
public:
    static constexpr std::string_view LAYOUT = "yingling/zhaohuan/huodong_item.ui";

    YLCallActivityItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const Prize& prize) override;
    void showGift(int giftId);
    void showClaim(const Prize& prize);

    CardFrame gift;
};
