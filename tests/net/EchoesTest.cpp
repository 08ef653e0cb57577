/*
 * Takes marks, lets time pass so that keep-alives go out, feeds in data or echoes by hand and asks
 * whether a mark counts as heard. The link is a lambda that accepts keep-alives while isUp holds.
 * When the link is reported dead, the fixture counts it and closes the link from within that
 * report.
 */
#include "net/Echoes.h"

#include "support/LoopTest.h"

namespace {

// A link that counts the keep-alives.
class EchoesTest : public LoopTest {
protected:
    EchoesTest() {
        echoes.linkDied.add({this, [this] {
                                 ++deaths;
                                 echoes.onLinkClosed();
                             }});
    }

    void arrive(bool isEcho) {
        // An echo is data as well, so onData() runs in both cases and before onEcho().
        echoes.onData();
        if (isEcho)
            echoes.onEcho();
    }

    bool isUp = true;
    int sent = 0, deaths = 0;
    Echoes echoes{[this] {
        // Adds 1 while the link is up and 0 while it is down, so a refused keep-alive leaves no
        // trace in sent.
        sent += isUp;
        return isUp;
    }};
};

TEST_F(EchoesTest, TellWhatHasBeenHeard) {
    const Echoes::Mark first = echoes.markHere();
    EXPECT_EQ(echoes.markHere().echo, first.echo) << "one echo for all that is asked in an event";
    pass(1);
    const Echoes::Mark second = echoes.markHere();
    pass(1);
    EXPECT_EQ(sent, 2);
    arrive(false);
    EXPECT_FALSE(echoes.isHeardUpTo(first));
    arrive(true);
    EXPECT_TRUE(echoes.isHeardUpTo(first));
    EXPECT_FALSE(echoes.isHeardUpTo(second));
}

TEST_F(EchoesTest, AreAskedForAgainOnTheNextLink) {
    const Echoes::Mark mark = echoes.markHere();
    pass(1);
    isUp = false;
    echoes.onLinkClosed();
    const Echoes::Mark meanwhile = echoes.markHere();
    pass(10'000);
    EXPECT_EQ(sent, 1);
    isUp = true;
    echoes.onLink();
    pass(1);
    EXPECT_EQ(sent, 2);
    arrive(true);
    // One echo on the new link settles both the mark from before the loss and the one taken
    // without a link.
    EXPECT_TRUE(echoes.isHeardUpTo(mark) && echoes.isHeardUpTo(meanwhile));
}

TEST_F(EchoesTest, AreWaitedForSixSecondsAndThenTellWhetherTheLinkLives) {
    for (const bool isSilent : {false, true}) {
        const Echoes::Mark mark = echoes.markHere();
        pass(100);
        if (!isSilent)
            arrive(false); // the server leaves some echoes out
        // 100 + 5899 = 5999 ms, just short of six seconds; the 2 ms that follow cross the limit.
        pass(5899);
        EXPECT_FALSE(echoes.isHeardUpTo(mark));
        pass(2);
        EXPECT_EQ(echoes.isHeardUpTo(mark), !isSilent);
        EXPECT_EQ(deaths, isSilent);
    }
}

TEST_F(EchoesTest, FindADeadLinkByThemselvesWhereTheServerSendsThem) {
    for (const bool echoed : {false, true}) {
        echoes.markHere();
        pass(1);
        arrive(echoed);
        pass(20'000);
        // Silence after plain data is no proof of death. Once an echo has come, the next one
        // missing is.
        EXPECT_EQ(deaths, echoed);
    }
}

TEST_F(EchoesTest, FindALinkSoonerThatDiesAmidAnswers) {
    echoes.markHere();
    pass(1);
    arrive(true);
    echoes.markHere();
    pass(100);
    arrive(false);
    // The data at 100 ms doesn't save the link, because this server has echoed before.
    pass(8000);
    EXPECT_EQ(deaths, 1);
}

} // namespace
