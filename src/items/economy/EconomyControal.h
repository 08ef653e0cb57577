// Keeps the currencies as the server sends them.
// It listens from its first use until `disposeStatic`.
#pragma once

#include "ui/mvc/MGController.h"

struct SCMD2500;
struct SCMD2501;

class EconomyControal : public MGController {
public:
    static EconomyControal& getInstance();

    void initEconomy();
    void disposeStatic() override;

private:
    EconomyControal();

    void onAllAmounts(const SCMD2500& record);
    void onChanges(const SCMD2501& record);
};
