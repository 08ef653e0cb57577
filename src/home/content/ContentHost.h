// Whoever has the content area on screen: the HUD derives from it and provides itself when it is made.
// Until then content notifications change nothing.
#pragma once

class ContentHost {
public:
    static ContentHost* find();
    static void provide(ContentHost* host); // not owned; it withdraws itself when it ends

    // Puts the content area on screen if it is not there yet, and calls its `setType`.
    virtual void setContentType(int type, int panelKey) = 0;

protected:
    virtual ~ContentHost();
};
