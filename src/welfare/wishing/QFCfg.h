// One cell of the wishing pool, as the server has laid it out.
#pragma once

struct QFCfg {
    int id = 0;    // its number, from 1
    int type = 0;  // 1 an item, 2 a hero, 3 to 6 currencies
    int value = 0; // the item's or the hero's table id
    int num = 0;   // for each hit
    int blick = 0; // the number of its highlight; 0: none
};
