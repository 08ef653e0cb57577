// The base of a small interface through which a room asks something of a later one. That room's model derives from
// the interface and provides itself at start; until then the interface answers "nothing there" by itself.
//
//     class GuildSource : public Source<GuildSource> {
//     public:
//         static bool hasGuild() { return provider() && provider()->isMember(); }
//     protected:
//         virtual bool isMember() const = 0;
//     };
#pragma once

#include <typeinfo>

// One for each interface, shared by all code modules.
void*& providerSlot(const std::type_info& type);

template <class Interface>
class Source {
public:
    // Not owned: it withdraws itself when it ends.
    static void provide(Interface* source) { slot() = static_cast<Source*>(source); }

    // Null while nobody has provided one.
    static Interface* provider() { return static_cast<Interface*>(static_cast<Source*>(slot())); }

protected:
    virtual ~Source() {
        if (slot() == this)
            slot() = nullptr;
    }

private:
    static void*& slot() { return providerSlot(typeid(Interface)); }
};
