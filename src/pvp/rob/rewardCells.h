// The cells of the weekly page and of the result (the fragment "rob-reward"): a reward card with its count beneath.
#pragma once

#include "net/records/items.h"
#include "ui/view/BaseView.h"

void showRewardCell(BaseView& view, std::string_view cellName, SCMD1299Info reward, std::string_view beforeCount);
