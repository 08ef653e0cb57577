// One mail in the list. A tap opens it; once it is read, it has a button that deletes it.
#pragma once

#include "social/mail/MailManager.h"
#include "ui/lists/ItemCell.h"

class MailCell : public ItemCell<MailTitleInfo> {
public:
    static constexpr std::string_view LAYOUT = "mail/mailCell.ui";

    MailCell() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const MailTitleInfo& mail) override;
};
