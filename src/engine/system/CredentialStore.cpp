/*
 * Keeps the one store of the process behind a shared pointer, which starts out with the file store
 * at the first use.
 */
#include "engine/system/CredentialStore.h"

#include "engine/base/singleton.h"
#include "engine/system/FileCredentialStore.h"

namespace {

std::shared_ptr<CredentialStore>& storeInUse() {
    static auto& store = forever(new std::shared_ptr<CredentialStore>(std::make_shared<FileCredentialStore>()));
    return store;
}

} // namespace

CredentialStore& CredentialStore::current() {
    return *storeInUse();
}

void CredentialStore::replace(std::shared_ptr<CredentialStore> replacement) {
    // Lets go of the former store, so a reference from an earlier `current` may no longer be
    // valid.
    storeInUse() = std::move(replacement);
}
