// The list of mails. It asks for them whenever it is opened.
#pragma once

#include "pages/ContentView.h"
#include "social/mail/MailCell.h"
#include "ui/virtual/QVList.h"

class MailView : public ContentView {
public:
    void onActive() override { updateTitleView(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void onLetterDeleted();
    void updateTitleView();

    Ref<QVList<MailTitleInfo, MailCell>> list;
};
