// What a header of records or table rows includes. A record is a plain aggregate followed by the list of its fields:
// `BOOST_DESCRIBE_STRUCT(CCMD1203, (), (a_role_id, b_item_id, c_change_id))`. `FieldKind` names the possible kinds.
#pragma once

#include "core/fields/List.h"
#include "core/fields/Text.h"
#include "core/fields/wireIntegers.h"

#include <boost/describe/class.hpp>
