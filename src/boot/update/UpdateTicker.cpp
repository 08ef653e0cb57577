/*
 * Reads the quotes once and then runs on tick, which sets its own timer again every 200 ms while
 * the widgets are on the stage. If the quotes cannot be read it starts all the same, without them.
 */
#include "boot/update/UpdateTicker.h"

#include "boot/loader/startFiles.h"
#include "boot/update/UpdateLoadingUI.h"
#include "core/stage/Global.h"
#include "engine/data/xml.h"

#include <random>

namespace {

constexpr const char* quoteTable = "Assets/Config/LoadJIT/yltalk.xml";
constexpr Millis period = 200;
constexpr int ticksPerQuote = 25;
constexpr double pseudoStep = 0.05, pseudoLimit = 0.91;

} // namespace

void UpdateTicker::start(Ref<UpdateLoadingUI> widgets) {
    ui = std::move(widgets);
    readStartFile(quoteTable, {this, &UpdateTicker::onQuotes}, {this, &UpdateTicker::tick});
}

void UpdateTicker::onQuotes(const SharedBytes& table) {
    const pugi::xml_document document = xml::parse(*table, quoteTable);
    for (const pugi::xml_node row : document.document_element().children("item"))
        quotes.push_back({row.attribute("name").value(), row.attribute("talkContent").value()});
    tick();
}

void UpdateTicker::tick() {
    // Counts up first, so steps 1 to 18 show 0.05 to 0.90; from 0.95 on the bar is left where it
    // stands.
    if (pseudoSteps && ++*pseudoSteps * pseudoStep < pseudoLimit)
        ui->showProgress(Global::getLoadProgress(*pseudoSteps * pseudoStep));
    // Ticks 0, 25, 50 and so on change the quote, so the first one appears at once.
    if (ticks++ % ticksPerQuote == 0 && !quotes.empty()) {
        std::random_device chance;
        const Quote& quote = quotes[std::uniform_int_distribution<std::size_t>(0, quotes.size() - 1)(chance)];
        ui->showQuote(quote.words, quote.speaker);
    }
    if (ui->stage())
        timer.start(period, {this, &UpdateTicker::tick});
}
