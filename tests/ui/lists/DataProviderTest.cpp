/*
 * Puts a DataProvider through its changes and compares the items it then holds and the text of the
 * events it sent. reset() makes a fresh provider of three items and hangs note() on six event
 * types, so each row of the table starts from "abc" and an empty log. The later tests turn to
 * DataProviderOf, which finds its records by address, by a key or by value, and to records read
 * from XML.
 */
#include "engine/data/xml.h"
#include "ui/lists/DataProviderOf.h"

#include <gmock/gmock.h>

#include <map>

namespace {

using testing::StrEq;
using testing::ThrowsMessage;

class Provider : public testing::Test, public Owner {
protected:
    // Holds "a", "b" and "c", and writes each event down as "type items@index".
    void reset() {
        provider = make<DataProvider>(ListItems{"a", "b", "c"});
        heard.clear();
        for (const auto type : {ListEvent::ItemAdd, ListEvent::ItemRemove, ListEvent::ItemRemoveAll,
                                ListEvent::ItemDataChange, ListEvent::ItemInvalidata, ListEvent::ItemSort})
            provider->addEventListener(type, {this, &Provider::note});
    }

    void note(Event& event) {
        const auto& change = event.data.get<ListEvent>();
        // The first four characters of the type are cut, which leaves "Add" of an ItemAdd. The
        // closing semicolon keeps several events of one change apart in the same string.
        heard += event.type.substr(4) + " " + joined(change.items) + "@" + std::to_string(change.index) + ";";
    }

    static std::string joined(const ListItems& items) {
        std::string text;
        for (const ListItem& item : items)
            text += item.label();
        return text;
    }

    Ref<DataProvider> provider;
    std::string heard;
};

TEST_F(Provider, AnnouncesEachChange) {
    using P = DataProvider&;
    const struct {
        void (*change)(P);
        const char *items, *events;
    } cases[] = {
        {[](P p) { p.addItemAt("d", 3); }, "abcd", "Add d@3;"},
        {[](P p) {
             p.addItemsAt({"x", "y"}, 1);
         },
         "axybc", "Add xy@1;"},
        {[](P p) {
             // "b" is held and the second "d" repeats the first, so one item goes in. A merge that
             // adds nothing, as in the next row, still sends an event, with no items and index -1.
             p.merge({"b", "d", "d"});
         },
         "abcd", "Add d@3;"},
        {[](P p) { p.merge({"b"}); }, "abc", "Add @-1;"},
        {[](P p) { p.removeItem("b"); }, "ac", "Remove b@1;"},
        {[](P p) { p.removeItem("z"), p.replaceItem("y", "z"), p.invalidateItem("z"); }, "abc", ""},
        {[](P p) { p.removeAll(), p.removeAll(); }, "", "RemoveAll abc@0;RemoveAll @0;"},
        {[](P p) { p.replaceItem("x", "c"); }, "abx", "DataChange x@2;"},
        {[](P p) { p.invalidateItem("b"); }, "abc", "Invalidata b@1;"},
        {[](P p) { p.sort([](auto& a, auto& b) { return a.label() > b.label(); }); }, "cba", "Sort cba@0;"},
        {[](P p) {
             p.update({"c", "b", "a"});
         },
         "cba", "DataChange cba@0;"},
        {[](P p) {
             // Stale items leave first: "a" from 0, then "b", which has moved up to 0. With "c"
             // alone at 0, "x" enters at 1 and "y" at 2, and DataChange closes with the whole
             // list.
             p.update({"c", "x", "y"});
         },
         "cxy", "Remove a@0;Remove b@0;Add x@1;Add y@2;DataChange cxy@0;"},
    };
    for (const auto& c : cases) {
        reset();
        c.change(*provider);
        EXPECT_EQ(joined(provider->toArray()), c.items);
        EXPECT_EQ(heard, c.events);
    }
}

TEST_F(Provider, RefusesBadIndexesAndRepeatedItems) {
    reset();
    // An insertion may name the length itself, which appends, so three items allow 0 to 3. A read
    // stops at length - 1, hence the upper bound of -1 for the empty provider.
    EXPECT_THAT([&] { provider->addItemAt("x", 4); },
                ThrowsMessage<std::out_of_range>(StrEq("DataProvider index (4) is not in acceptable range (0 - 3)")));
    EXPECT_THAT([&] { make<DataProvider>()->getItemAt(0); },
                ThrowsMessage<std::out_of_range>(StrEq("DataProvider index (0) is not in acceptable range (0 - -1)")));
    EXPECT_THROW(provider->removeItemAt(-1), std::out_of_range);
    // The repeated "c" is refused before anything changes: the log stays empty and the clone still
    // holds three items.
    EXPECT_THROW(provider->update({"a", "b", "c", "c"}), std::runtime_error);
    EXPECT_EQ(heard, "");
    EXPECT_EQ(provider->clone()->toString(), "DataProvider [a , b , c]");
}

TEST_F(Provider, FindsItemsAgainByAddressOrByKey) {
    struct Letter {
        int id, age;
    };
    const auto removals = [this](DataProvider& watched, const auto& fill) {
        const auto count = std::make_shared<int>();
        watched.addEventListener(ListEvent::ItemRemove, {this, [count] { ++*count; }});
        fill(), fill();
        return *count;
    };
    const auto shared = make<DataProviderOf<Ref<Letter>>>();
    const std::vector refs{std::make_shared<Letter>(), std::make_shared<Letter>()};
    EXPECT_EQ(removals(*shared, [&] { shared->update(refs); }), 0);
    EXPECT_EQ(shared->getItemIndex(refs[1]), 1);

    const auto numbers = make<DataProviderOf<int>>();
    EXPECT_EQ(removals(*numbers, [&] { numbers->update({7, 7, 8}); }), 3); // new records each time

    const auto keyed = make<DataProviderOf<Letter>>();
    int age = 0;
    // The id decides, so the second fill overwrites {5, 1} with {5, 2} where it stands and removes
    // nothing.
    EXPECT_EQ(removals(*keyed, [&] { keyed->update({{5, ++age}, {4, 0}}, &Letter::id); }), 0);
    keyed->sortOn(&Letter::id);
    EXPECT_EQ(keyed->getItemAt(1).age, 2);
    keyed->update({{5, 3}, {5, 4}, {4, 0}}, &Letter::id); // as a server may name one twice
    EXPECT_EQ(keyed->length(), 3);
    EXPECT_EQ(keyed->getItemAt(1).age, 4);
}

// True where removeItem(item) compiles without a key, so a call that must not compile can be
// checked without breaking the build.
template <class Item>
concept RemovesWithoutAKey = requires(DataProviderOf<Item>& provider, Item item) {
    provider.removeItem(item);
};

TEST_F(Provider, FindsARecordOnlyByAKeyAndANumberByItself) {
    struct Letter {
        int id, age;
    };
    static_assert(!RemovesWithoutAKey<Letter> && RemovesWithoutAKey<Ref<Letter>>);
    const auto letters = make<DataProviderOf<Letter>>();
    letters->update({{4, 0}, {5, 0}, {6, 0}});
    letters->removeItem({4, 9}, &Letter::id);
    // This also stores the record passed in. Once 4 is gone and 7 appended the ids are 5, 6 and 7,
    // and the age of 9 read at index 1 is that of 6.
    letters->invalidateItem({6, 9}, &Letter::id);
    letters->merge({{5, 9}, {7, 9}}, &Letter::id);
    EXPECT_EQ(letters->getItemIndex({7, 0}, &Letter::id), 2);
    EXPECT_EQ(letters->getItemAt(1).age, 9);

    const auto numbers = make<DataProviderOf<int>>();
    numbers->update({7, 8});
    numbers->removeItem(7);
    EXPECT_EQ(numbers->getItemIndex(8), 0);
}

TEST_F(Provider, MakesRecordsOfXml) {
    using Record = std::map<std::string, std::string>;
    const auto document = xml::parse(asBytes("<all><a id='1'><name>Ann</name><bag><gem/></bag></a><a/></all>"));
    // Attributes and child elements with text become entries. The bag has only an element inside
    // and leaves none, while the empty second record still counts as an item.
    const ListItems items = DataProvider::itemsOf(document.document_element());
    ASSERT_EQ(items.size(), 2);
    EXPECT_EQ(items[0].get<Record>(), (Record{{"id", "1"}, {"name", "Ann"}}));
}

} // namespace
