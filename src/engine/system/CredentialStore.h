// Secrets by name, kept from one run to the next where other users of the device cannot read them.
// One store serves the process: encrypted files, unless a system with a keychain puts in its own.
#pragma once

#include <memory>
#include <optional>
#include <string>

class CredentialStore {
public:
    static CredentialStore& current();
    static void replace(std::shared_ptr<CredentialStore> replacement);

    virtual ~CredentialStore() = default;

    virtual std::optional<std::string> get(const std::string& name) = 0; // a damaged entry counts as absent

    // Both throw when the store cannot be changed.
    virtual void set(const std::string& name, std::string_view secret) = 0;
    virtual void remove(const std::string& name) = 0;
};
