// What one reward icon shows. A plain value.
#pragma once

struct IconEntry {
    int id = 0; // of the item table
    int num = 0;
};
