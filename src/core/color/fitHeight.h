// For coloured text of any length: a block that is higher than its place is drawn smaller.
#pragma once

class ColorBlock;

void fitHeight(ColorBlock& block, double height);
