#include "core/config/AccountInfo.h"

#include "core/files/FileUtil.h"
#include "core/files/GetPath.h"
#include "core/log/SLOG.h"
#include "engine/data/Value.h"
#include "engine/data/compression.h"
#include "engine/files/files.h"
#include "engine/system/CredentialStore.h"

Text AccountInfo::userName, AccountInfo::nickName, AccountInfo::passWord, AccountInfo::phone;
Text AccountInfo::signStr, AccountInfo::mac, AccountInfo::bindAccount;
Text AccountInfo::suid = "";
int AccountInfo::id, AccountInfo::sex, AccountInfo::profession, AccountInfo::serverId;
int AccountInfo::timestamp, AccountInfo::bindphone, AccountInfo::isBindAccount;
int AccountInfo::level, AccountInfo::headIcon, AccountInfo::unReadMail, AccountInfo::creat_cfg;
std::uint32_t AccountInfo::currExp, AccountInfo::totalExp;
int AccountInfo::money, AccountInfo::crystal, AccountInfo::diamond;
int AccountInfo::isLogout = 1;
bool AccountInfo::switchAndLogin;

namespace {

constexpr const char* passwordEntry = "passWord";
constexpr std::size_t largestAccount = 64 * 1024;

bool accountFileRead = false;

std::string accountFile() {
    return GetPath::SDCardPath("cookie.data");
}

std::optional<Value> rememberedAccount() {
    if (!FileUtil::exist(accountFile()))
        return std::nullopt;
    if (const auto stream = files::tryRead(accountFile()))
        if (const auto bytes = compression::inflate(*stream, largestAccount))
            if (auto account = Value::decode(*bytes); account && account->kind() == Value::Kind::Object)
                return account;
    SLOG::WARN("cookie.data is damaged and is ignored");
    return std::nullopt;
}

Value stored(const Text& text) {
    return text.isSet() ? Value(std::string(text)) : Value();
}

void fill(Text& field, const Value& remembered) {
    if (!field.isSet() && !remembered.isNull())
        field = remembered.toText();
}

void fill(int& field, const Value& remembered) {
    if (field == 0)
        field = remembered.toInt();
}

} // namespace

void AccountInfo::save() {
    phone = "12345678";
    const Value account(Value::Object{{"nickName", stored(nickName)},
                                      {"userName", stored(userName)},
                                      {"phone", stored(phone)},
                                      {"serverId", serverId},
                                      {"profession", profession},
                                      {"sex", sex}});

    // The store comes first: an old account file may hold the only other copy of the password.
    if (passWord.isSet())
        CredentialStore::current().set(passwordEntry, passWord);
    else
        CredentialStore::current().remove(passwordEntry);
    FileUtil::quietSave(compression::deflate(account.encode()), accountFile());
}

void AccountInfo::readSDCard() {
    if (std::exchange(accountFileRead, true))
        return;
    const Value account = rememberedAccount().value_or(Value());
    fill(userName, account["userName"]);
    fill(nickName, account["nickName"]);
    fill(phone, account["phone"]);
    fill(profession, account["profession"]);
    fill(serverId, account["serverId"]);
    fill(sex, account["sex"]);
    const std::optional<std::string> password = CredentialStore::current().get(passwordEntry);
    fill(passWord, password ? Value(*password) : account[passwordEntry]);
}

void AccountInfo::clear() {
    FileUtil::delFile(accountFile());
    CredentialStore::current().remove(passwordEntry);
    accountFileRead = false;
    isLogout = 1;
    bindAccount = "";
    suid = "";
}
