// A list of things to pay with, each with a button: the payment platforms, or the methods of a billing price.
#pragma once

#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVList.h"

struct PayChoice {
    std::string key; // also the name of its cell
    std::string title, description;
    Handler<> chosen;
};

class ChoiceCell : public ItemCell<PayChoice> {
public:
    explicit ChoiceCell(std::string_view layout) : ItemCell(layout) {}

private:
    void onInitView() override;
    void showItem(const PayChoice& choice) override;
};

class ChoiceList : public QVList<PayChoice, ChoiceCell> {
public:
    explicit ChoiceList(std::string_view cellLayout);

    void setChoices(std::vector<PayChoice> choices) { setItems(std::move(choices), &PayChoice::key); }

private:
    Ref<ChoiceCell> fillCell(const PayChoice& choice) override;

    std::string cellLayout;
};
