// What a decomposed hero of one star grade gives. A row of "yingling_decompose.xml".
#pragma once

#include <string>

struct MercStuff3Vo {
    int star = 0;
    std::string des;
};
