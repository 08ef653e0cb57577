#include "core/config/ServerList.h"

Value::Array ServerList::list;
