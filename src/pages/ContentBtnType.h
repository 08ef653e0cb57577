// The styles of the content area's return button: each page picks one, which gives the button its look and its action.
// Any other number means no button.
#pragma once

#include <optional>

namespace ContentBtnType {

enum : int {
    BTN_RETURN = 0,                      // back to the previous page
    BTN_SURE_RETURN = 1,                 // the same, with the confirm look
    BTN_SURE = 2,                        // the page hears "EXTEND_BTN_CLICK"; confirm look
    BTN_RETURN_CUSTOM = 3,               // the same, with the return look
    BTN_RETURN_GEM_COPY_MAIN_BEFORE = 4, // to the gem tower's entry page
    BTN_RETURN_BUY_FOR_FRIEND = 5,       // asks whether to buy for the chosen friend
    BTN_RETURN_MYS = 6,                  // to the guild page
};

// The number of each style's "Button" entry in the style sheet.
constexpr int returnSkin = 18, confirmSkin = 19;
constexpr int TYPE_DIC[] = {returnSkin, confirmSkin, confirmSkin, returnSkin, returnSkin, confirmSkin, returnSkin};

constexpr std::optional<int> skinOf(int style) {
    if (style < BTN_RETURN || style > BTN_RETURN_MYS)
        return std::nullopt;
    return TYPE_DIC[style];
}

} // namespace ContentBtnType
