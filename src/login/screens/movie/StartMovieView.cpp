/*
 * Loads the opening movie, plays it frame by frame with captions and lets the player skip it. The
 * timeline file comes first, then its picture sheet is decoded as side work, and `play` builds the
 * scene and stops the engine. The last frame, a skip and a failed load all go through `end`, which
 * disposes the view and sends the end message, so the login goes on in each case. `dispose` alone
 * sends nothing, and the engine isn't started again here.
 */
#include "login/screens/movie/StartMovieView.h"

#include "core/color/Color.h"
#include "core/fields/record.h"
#include "core/files/FileLoader.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/XMLParser.h"
#include "engine/app/Engine.h"
#include "engine/data/xml.h"
#include "engine/display/Quad.h"
#include "engine/files/files.h"
#include "engine/loop/SideWork.h"
#include "engine/motion/TimelineMovie.h"
#include "engine/text/TextField.h"
#include "engine/texture/Picture.h"
#include "engine/texture/TextureAtlas.h"
#include "login/LoginMessage.h"
#include "login/screens/movie/MovieCaption.h"
#include "ui/view/TouchEventCheck.h"

#include <cmath>

BOOST_DESCRIBE_STRUCT(StartMovieCfg, (), (id, type, frame, text))

namespace {

constexpr std::string_view moviePath = "Assets/startMovie/startmovie.xml";
constexpr std::string_view sheetPath = "Assets/startMovie/pictures.png";
constexpr std::string_view atlasPath = "Assets/startMovie/pictures.xml";
constexpr int skipText = 1216;
constexpr std::uint32_t skipColor = 0xDEC47E;

// The movie plays once in an account's life, so its files don't stay in the cache.
SharedBytes readOnce(std::string_view path) {
    FileLoader& loader = FileLoader::getInstance();
    // Read before the storage is cleared; the returned handle keeps the bytes for the caller.
    SharedBytes bytes = loader.readFile(path);
    loader.clearFileStorage(path);
    return bytes;
}

Ref<TimelineMovie> makeMovie(ByteView file, const std::optional<Picture>& sheet) {
    // An empty `sheet` means that decoding failed. The exception is caught in `play` and becomes a
    // normal end of the movie.
    if (!sheet)
        throw std::runtime_error("its pictures are damaged");
    const TextureAtlas pictures(Texture::fromPicture(*sheet),
                                xml::parse(*readOnce(atlasPath), atlasPath).document_element());
    return make<TimelineMovie>(xml::parse(file, moviePath).document_element(), pictures);
}

} // namespace

void StartMovieView::init() {
    Sprite::init();
    name = "startMovie";
    FileLoader& loader = FileLoader::getInstance();
    // Added before the load starts, so that a failure at once is heard as well.
    loader.addEventListener(FileLoader::LOAD_ERROR, {this, &StartMovieView::onLoadError});
    loader.load(moviePath, {this, &StartMovieView::onLoaded}, Loadlevel::MID);
}

void StartMovieView::dispose() {
    // First, so that no pending load, decoding or frame calls back: `onFrame` uses `movie` and
    // `caption` without a check, and both are null after this.
    dropHandlers();
    removeChildren(true);
    movie = nullptr;
    caption = nullptr;
    captions.clear();
    Sprite::dispose();
}

void StartMovieView::onLoaded(const LoadedFile& file) {
    FileLoader::getInstance().clearFileStorage(moviePath);
    try {
        // The sheet is read while the first lambda is being made, so a `FileError` from it lands
        // in the `catch` below; the work itself is just the decoding. The second lambda holds
        // `file.content`, which keeps the timeline's bytes for `play`.
        SideWork::getInstance().run(
            [sheet = readOnce(sheetPath)] { return Picture::decode(*sheet); },
            {this, [this, timeline = file.content](const std::optional<Picture>& sheet) { play(*timeline, sheet); }});
    } catch (const FileError& error) {
        giveUp(error.what());
    }
}

void StartMovieView::play(ByteView timeline, const std::optional<Picture>& sheet) {
    try {
        movie = makeMovie(timeline, sheet);
        // Must precede `layOut`, which already looks for the caption of frame 0.
        readCaptions();
        layOut();
    } catch (const std::exception& error) {
        return giveUp(error.what());
    }
    // Comes once the whole scene stands, so a movie that fails to build never stops the engine.
    StageProxy::engine().stop();
    addFrameListener({this, &StartMovieView::onFrame});
}

void StartMovieView::onLoadError(Event& event) {
    // The loader is shared and names the failed file in the event, so failures of other files are
    // passed over.
    if (event.data.toText() == moviePath)
        giveUp("its file cannot be read");
}

void StartMovieView::giveUp(std::string_view reason) {
    SLOG::INFO("The opening movie could not be loaded: " + std::string(reason));
    end();
}

void StartMovieView::readCaptions() {
    // Captions are keyed by frame; of two rows for the same frame, the one read later replaces the
    // other.
    for (auto& [id, row] : XMLParser::parseItemToDic(&StartMovieCfg::id, "start_movie.xml"))
        captions[row.frame] = std::move(row.text);
}

void StartMovieView::layOut() {
    const double screenWidth = StageProxy::NativeStage().stageWidth();
    const double screenHeight = StageProxy::NativeStage().stageHeight();
    // The larger ratio makes the picture cover the screen both ways: of 1.5 and 1.6 it takes 1.6.
    const double scale = std::max(screenWidth / StageProxy::UI_WIDTH, screenHeight / StageProxy::UI_HEIGHT);
    // On a screen of 1080 by 1920 the top band is 108 high, the bottom band 288, the margin 21 and
    // the font size 54.
    const double topBand = std::trunc(0.1 * screenWidth), bottomBand = std::trunc(0.15 * screenHeight);
    const double margin = std::trunc(0.02 * screenWidth), fontSize = 0.05 * screenWidth;

    addChild(movie);
    movie->setY(topBand);
    // The height is stretched a little more than the width: at scale 1.6 a movie of 400 by 600
    // becomes 640 by 1020.
    movie->setSize(movie->ownWidth() * scale, movie->ownHeight() * (scale + 0.1));
    // Later children lie on top, so the bands cover the movie's edges, and the caption and skip
    // label lie over the bands.
    add<Quad>(screenWidth, topBand, Color::COLOR_BLACK);
    add<Quad>(screenWidth, bottomBand, Color::COLOR_BLACK)->setY(screenHeight - bottomBand);
    caption = add<MovieCaption>(screenWidth - margin, bottomBand, fontSize);
    caption->name = "caption";
    caption->setPosition(margin, screenHeight - bottomBand + margin);
    // `onFrame` counts up before it shows, so its first frame is 1 and a caption for frame 0 would
    // otherwise be missed.
    showCaption(0);
    addSkipLabel(fontSize, {screenWidth, 0.2 * topBand});
}

void StartMovieView::addSkipLabel(double fontSize, Point topRight) {
    const auto words = make<TextField>(0, 0, LanguageConfig::Get(skipText), gameFontName, fontSize, skipColor, true);
    words->setWordWrap(false);
    // Measured without wrapping, before the field gets its size. At font size 54 the padding is 27
    // and the underline 4 thick.
    const double wordsWidth = words->textWidth(), wordsHeight = words->textHeight();
    const double padding = std::round(fontSize / 2), underline = std::ceil(fontSize / 16);
    words->setSize(wordsWidth + 2 * padding, wordsHeight);

    const auto label = add<Sprite>();
    label->name = "skip";
    label->useHandCursor = true;
    label->add<Quad>(words->width(), wordsHeight, Color::COLOR_BLACK);
    label->add<Quad>(wordsWidth, underline, skipColor)->setPosition(padding, wordsHeight - 2 * underline);
    label->addChild(words);
    // Set last, because the label's width comes from the children added above.
    label->setPosition(topRight.x - label->width(), topRight.y);
    label->addTouchListener({this, &StartMovieView::onSkipTouch});
}

void StartMovieView::showCaption(int atFrame) {
    // A frame without an entry leaves the caption as it is, so each one stands until the next.
    if (const auto found = captions.find(atFrame); found != captions.end())
        caption->setMarkup(found->second);
}

void StartMovieView::onFrame() {
    movie->showFrame(++frame);
    showCaption(frame);
    // The last frame is still shown before the end. `end` must stay the final step, since it
    // clears `movie` and `caption`.
    if (frame == movie->totalFrames())
        end();
}

void StartMovieView::onSkipTouch(TouchEvent& event) {
    if (TouchEventCheck::isRelease(event))
        end();
}

// Disposing ends every handler of the view, so nothing can end it a second time.
void StartMovieView::end() {
    // Comes before the message, because the host answers by taking this view off and making the
    // hero pick. The host's own reference keeps the object alive meanwhile.
    dispose();
    GameDispatcher::sendNotify(LoginMessage::START_MOVIE_END);
}
