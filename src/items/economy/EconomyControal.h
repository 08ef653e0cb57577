// Keeps the currencies as the server sends them.
// It listens from its first use on.
#pragma once

#include "ui/mvc/MGController.h"

struct SCMD2500;
struct SCMD2501;

class EconomyControal : public Controller<EconomyControal> {
public:
    EconomyControal();

    void initEconomy();

private:
    void onAllAmounts(const SCMD2500& record);
    void onChanges(const SCMD2501& record);
};
