// An owned fairy with its level, or a piece of gear with the level that it asks for. It is ticked if its page was
// working on it when it was last drawn. Its list or its page holds it.
#pragma once

#include "items/bag/ItemBase.h"
#include "treasures/cards/FairyCard.h"

class FairyItem : public FairyCard {
public:
    explicit FairyItem(ItemRef item = nullptr, int mode = 0, int slot = 0)
        : _vo(std::move(item)), mode(mode), _isEquip(slot) {}

    void setInfo(ItemRef item);

    ItemRef _vo;
    int mode;     // its page's key in `EmblemMgr::select_dic`
    int _isEquip; // the slot of gear, 1 to 4, whose picture it shows while it is empty; else 0

protected:
    virtual bool isChosen(int worldId) const;

private:
    Face face() const override;
};
