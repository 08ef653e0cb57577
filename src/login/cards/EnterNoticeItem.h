// A bulletin's title in the list; a tap anywhere on it opens the bulletin.
// The list holds it.
#pragma once

#include "engine/data/Value.h"
#include "ui/lists/ItemCell.h"

class EnterNoticeItem : public ItemCell<Value> {
public:
    EnterNoticeItem() : ItemCell("login/login_enterNoticeItem.ui") {}

private:
    void showItem(const Value& bulletin) override;
};
