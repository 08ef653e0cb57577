// What one dungeon has given: its turns and its first three awards.
#pragma once

#include "net/records/village.h"
#include "ui/lists/ItemCell.h"

class VillageDunAwardItem : public ItemCell<SCMD5006Info> {
public:
    static constexpr std::string_view LAYOUT = "village/village_dun_award_item.ui";

    VillageDunAwardItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const SCMD5006Info& result) override;
    void showAward(AnyControl slot, const SCMD5006Award& award);
};
