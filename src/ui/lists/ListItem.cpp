/*
 * Boxes a value to be shared, with the box's own address as its identity until a key replaces it.
 */
#include "ui/lists/ListItem.h"

ListItem ListItem::record(Payload value) {
    ListItem item;
    item.box = std::make_shared<const Payload>(std::move(value));
    item.identity = static_cast<const void*>(item.box.get());
    return item;
}

const Payload& ListItem::data() const {
    static const Payload nothing;
    return box ? *box : nothing;
}
