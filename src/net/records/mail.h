// The records of the mail.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

namespace MailType {

constexpr int ALL = 0, BATTLEINFO = 1, NOTICE = 2;

} // namespace MailType

struct CCMD1400 {
    Int8 a_type;
    // A request that leaves the page unset asks for page 1, not 0.
    Int16 b_page{1};
};
BOOST_DESCRIBE_STRUCT(CCMD1400, (), (a_type, b_page))

struct SCMD1400Mail {
    static constexpr int READ = 1; // as `f_stauts`

    int a_id{};
    std::string b_fromName;
    int c_accountId{};
    // Three names share the letter c and are told apart by what follows: c_accountId, c_type, then
    // cz_mininType, as an underscore sorts before z. All of them stay ahead of d_title.
    Int8 c_type, cz_mininType;
    std::string d_title, e_content;
    Int8 f_stauts;
    int g_time{};
};
BOOST_DESCRIBE_STRUCT(SCMD1400Mail, (),
                      (a_id, b_fromName, c_accountId, c_type, cz_mininType, d_title, e_content, f_stauts, g_time))

struct SCMD1400 {
    // The page comes before the type here, the reverse of the request.
    Int16 a_cPage;
    Int8 b_type;
    List<SCMD1400Mail> c_mails;
};
BOOST_DESCRIBE_STRUCT(SCMD1400, (), (a_cPage, b_type, c_mails))

struct SCMD1402 {
    int a_deleteId{};
};
BOOST_DESCRIBE_STRUCT(SCMD1402, (), (a_deleteId))

struct SCMD1406NewMail {
    // A headline only: unlike SCMD1400Mail it has no content, status or time.
    Int32 a_id;
    std::string b_fromName;
    Int8 c_type, cz_type;
    std::string d_title;
};
BOOST_DESCRIBE_STRUCT(SCMD1406NewMail, (), (a_id, b_fromName, c_type, cz_type, d_title))

struct SCMD1406 {
    List<SCMD1406NewMail> mailList;
};
BOOST_DESCRIBE_STRUCT(SCMD1406, (), (mailList))

struct SCMD1407 {
    Int16 a_unReadNum;
};
BOOST_DESCRIBE_STRUCT(SCMD1407, (), (a_unReadNum))
