/*
 * Creates the one `ItemReplies` at the first call and returns that same object afterwards.
 */
#include "items/bag/ItemReplies.h"

#include "engine/base/singleton.h"

ItemReplies& ItemReplies::getInstance() {
    static auto& instance = forever(new ItemReplies);
    return instance;
}
