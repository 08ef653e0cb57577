// The records of the home page: the line-up presets, and the news of a title.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD1562 {};
BOOST_DESCRIBE_STRUCT(CCMD1562, (), ())

struct CCMD1563 {
    Int8 a_zhengrongId;
};
BOOST_DESCRIBE_STRUCT(CCMD1563, (), (a_zhengrongId))

struct SCMD1562 {
    Int8 a_zhengrongId;
};
BOOST_DESCRIBE_STRUCT(SCMD1562, (), (a_zhengrongId))

struct SCMD4801 {};
BOOST_DESCRIBE_STRUCT(SCMD4801, (), ())
