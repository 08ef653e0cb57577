// The page of mail that the server sent last, as rows.
#pragma once

#include "net/records/mail.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <set>

struct MailTitleInfo {
    int mailId = 0, mailType = 0;
    std::string mailTitle, mailContent, mailDateStr;
    bool isRead = false;
};

class MailManager : public Model<MailManager> {
public:
    static constexpr std::string_view UPDATE_MAILLIST = "UPDATE_MAILLIST"; // on the model itself

    MailManager();

    const std::vector<MailTitleInfo>& mailList() const { return rows; }

    void awaitPage() { readMeanwhile.clear(); } // it has been asked for
    void setPage(const SCMD1400& page);
    void remove(const SCMD1402& deleted);
    void markRead(int mailId);
    void setUnreadCount(const SCMD1407& count); // only the server counts; the home page shows a dot for it

private:
    ForRole<std::vector<MailTitleInfo>> rows;
    ForRole<std::set<int>> readMeanwhile; // which the page may not know yet
};
