/*
 * Turns a "show" notification into an open view. `onShowRequested` finds the module's row and
 * either opens its controller at once or has the file loaded, and `onLoaded` then goes on to
 * `openIfWanted`. Two sets of file names carry this: `toShow` has the modules whose view is still
 * to be opened, `loading` those on their way, so a second request starts no second load.
 */
#include "ui/modules/ModuleFactory.h"

#include "core/files/FileLoader.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "ui/modal/Loading.h"
#include "ui/modules/UIEvent2ModuleMap.h"
#include "ui/mvc/MGController.h"

namespace {

// Empty for a path outside the modules' folder.
std::string moduleFileOf(std::string_view path) {
    using UIEvent2ModuleMap::MODULEBIN;
    // Cutting off the folder leaves the name as the table and both sets have it.
    return path.starts_with(MODULEBIN) ? std::string(path.substr(MODULEBIN.size())) : std::string();
}

} // namespace

ModuleFactory::ModuleFactory() {
    for (const UIEvent2ModuleMap::Row& row : UIEvent2ModuleMap::rows())
        GameDispatcher::addNotify(row.event, {this, &ModuleFactory::onShowRequested});
    FileLoader::getInstance().addEventListener(FileLoader::LOAD_ERROR, {this, &ModuleFactory::onLoadError});
}

ModuleFactory& ModuleFactory::getInstance() {
    static auto& instance = forever(new ModuleFactory);
    return instance;
}

void ModuleFactory::SetModuleController(int moduleId, MGController* controller) {
    // Stored before the notification goes out, so its listeners can already fetch the controller.
    // Model and view keep the same order.
    controllers[moduleId] = controller;
    GameDispatcher::sendNotify(EVENT_MODULE_C_INITED, Registered{moduleId});
}

void ModuleFactory::SetModuleModel(int moduleId, MGManager* model) {
    models[moduleId] = model;
    GameDispatcher::sendNotify(EVENT_MODULE_M_INITED, Registered{moduleId});
}

void ModuleFactory::SetModuleView(int moduleId, Ref<DisplayObject> view) {
    views[moduleId] = std::move(view);
    GameDispatcher::sendNotify(EVENT_MODULE_V_INITED, Registered{moduleId});
}

MGController* ModuleFactory::GetModuleController(int moduleId) const {
    return valueIn(controllers, moduleId);
}

MGManager* ModuleFactory::GetModuleModel(int moduleId) const {
    return valueIn(models, moduleId);
}

Ref<DisplayObject> ModuleFactory::GetModuleView(int moduleId) const {
    return valueIn(views, moduleId);
}

void ModuleFactory::onShowRequested(Event& request) {
    SLOG::INFO("OnLoadModuleHandler");
    // Only the table's own events lead here, so there is a row to find.
    const UIEvent2ModuleMap::Row& module = *UIEvent2ModuleMap::find(request.type);
    // A load-only request adds nothing, but an earlier wish to show the module stays in force.
    if (const auto* asked = request.data.find<Request>(); !asked || asked->LoadType != LOAD_TYPE_LOAD_ONLY)
        toShow.insert(module.file);

    if (MGController* controller = GetModuleController(module.moduleId)) {
        // Here the request itself is passed on; a view that opens by way of `openIfWanted` gets
        // null.
        if (toShow.erase(module.file) > 0)
            controller->openView(&request);
        return;
    }
    // An earlier request may have put it up. It comes back below only for a module that is to be
    // shown.
    Loading::Hide();
    // A module that has registered a model counts as loaded, even without a controller.
    if (GetModuleModel(module.moduleId))
        return openIfWanted(module.file);
    if (toShow.contains(module.file))
        Loading::Show();
    if (loading.insert(module.file).second)
        FileLoader::getInstance().load(std::string(UIEvent2ModuleMap::MODULEBIN) + module.file,
                                       {this, &ModuleFactory::onLoaded}, Loadlevel::HIGHT, true);
}

void ModuleFactory::onLoaded(const LoadedFile& file) {
    const std::string moduleFile = moduleFileOf(file.url);
    loading.erase(moduleFile);
    FileLoader::getInstance().clearFileStorage(file.url); // the code has been loaded for good
    dispatchEventWith(EVENT_MODULE_INITCOMPLETED, moduleFile);
    openIfWanted(moduleFile);
}

// A refused module is reported like a missing file, and the game shows its alert for either.
void ModuleFactory::onLoadError(Event& event) {
    const std::string moduleFile = moduleFileOf(event.data.toText());
    // Other files give the empty name, which is in neither set, so their errors pass by. A failed
    // module leaves both sets, and the next request loads it again.
    if (loading.erase(moduleFile) > 0 && toShow.erase(moduleFile) > 0)
        Loading::Hide();
}

void ModuleFactory::openIfWanted(const std::string& moduleFile) {
    if (toShow.erase(moduleFile) == 0)
        return;
    Loading::Hide();
    if (MGController* controller = GetModuleController(UIEvent2ModuleMap::getModuleId(moduleFile)))
        controller->openView(nullptr);
}
