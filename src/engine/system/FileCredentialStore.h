// The credential store of a desktop: one file an entry in `Folders::secrets`, which only their owner can read. They are
// sealed by AES-256-GCM under a random key of this installation, or on Windows by the system under the user's own.
#pragma once

#include "engine/system/CredentialStore.h"

class FileCredentialStore : public CredentialStore {
public:
    std::optional<std::string> get(const std::string& name) override;
    void set(const std::string& name, std::string_view secret) override;
    void remove(const std::string& name) override;
};
