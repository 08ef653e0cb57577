// The platforms and prices of "pdovrel_charge.xml", and the billing prices that the payment service puts in place of
// the table's.
#pragma once

#include "core/fields/record.h"

#include <map>
#include <vector>

class Value;

struct PDovrelRechargeCfg {
    std::string googlePlaySku() const { return "pelk" + std::to_string(price_id); }

    std::string type;       // the platform's key
    std::string title, dsc; // of the platform; like the four lines, they count in its first row
    std::string dsc1, dsc2, dsc3, dsc4;
    int price_id = 0;
    int cost = 0;
    std::string cost_label;
    int gain = 0;
};
BOOST_DESCRIBE_STRUCT(PDovrelRechargeCfg, (),
                      (type, title, dsc, dsc1, dsc2, dsc3, dsc4, price_id, cost, cost_label, gain))

struct PayMethod {
    int price = 0;
    std::string title, sku;
};

class PriceTable {
public:
    using Rows = std::vector<PDovrelRechargeCfg>;

    explicit PriceTable(Rows tableRows) : rows(std::move(tableRows)) {}

    Rows platforms() const; // the first row of each, in the table's order
    Rows getPriceList(std::string_view platform) const;
    const PDovrelRechargeCfg* getCfg(std::string_view platform,
                                     int price) const; // the table's last; never a billing tier
    int getMaxPrice(std::string_view platform) const;
    std::int64_t gainFor(std::string_view platform, int price) const;

    void takeBillingGroups(const Value& groups);
    bool hasBilling() const { return billingIsKnown; }
    std::vector<PayMethod> getMethods(int price) const;

private:
    Rows rowsOf(std::string_view platform) const;

    Rows rows, billingTiers;
    std::map<int, std::vector<PayMethod>> methodsByPrice;
    int dearestMethod = 0;
    bool billingIsKnown = false;
};
