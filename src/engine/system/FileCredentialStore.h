// The credential store of a system without a keychain: one file an entry in `Folders::secrets`, sealed by
// AES-256-GCM under a random key of this installation. Only their owner can read the entries and the key.
#pragma once

#include "engine/system/CredentialStore.h"

class FileCredentialStore : public CredentialStore {
public:
    std::optional<std::string> get(const std::string& name) override;
    void set(const std::string& name, std::string_view secret) override;
    void remove(const std::string& name) override;
};
