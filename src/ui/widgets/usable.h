// The one look of a button that cannot be used just now.
#pragma once

class CaptionButton;

// Usable, its caption is white. Otherwise it is grey, caption and all, and lets touches through.
void setUsable(CaptionButton& button, bool usable);
