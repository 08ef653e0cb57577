/*
 * Gives the hero picker 310 plus its current mode as key, so mode 2 becomes 312; other keys pass
 * unchanged.
 */
#include "guide/tutorial/windowKey.h"

#include "core/display/PopKey.h"
#include "heroes/picker/YLSelectManager.h"

int windowKeyOf(const Event& notification) {
    constexpr int beforeThePickersModes = 310;
    const int key = notification.data.get<int>();
    return key == PopKey::YINGLING_SELECT ? beforeThePickersModes + YLSelectManager::getInstance().TYPE() : key;
}
