// A key that went down. It lives on the application's stack for the time of the dispatch.
// Letters come as text, not as keys.
#pragma once

// `back` is a phone's back key, and Escape on a desktop.
enum class Key { other, back, enter, tab, backspace, del, left, right, up, down, home, end, paste };

struct KeyEvent {
    Key key = Key::other;
    bool consumed = false; // set it to keep later listeners and the system from acting on the key
};
