// Loads a code module when its "show" notification first comes, and keeps what modules and features register under
// a module id. One for the run; it owns none of the controllers and models, which are singletons.
#pragma once

#include "engine/base/EventDispatcher.h"

#include <map>
#include <set>

class DisplayObject;
class MGController;
class MGManager;
struct LoadedFile;

class ModuleFactory : public EventDispatcher {
public:
    // Notifications, with a `Registered`.
    static constexpr std::string_view EVENT_MODULE_M_INITED = "evt_module_M_inited";
    static constexpr std::string_view EVENT_MODULE_V_INITED = "evt_module_V_inited";
    static constexpr std::string_view EVENT_MODULE_C_INITED = "evt_module_C_inited";
    // On the factory itself, with the name of the module's file.
    static constexpr std::string_view EVENT_MODULE_INITCOMPLETED = "evt_module_init_completed";

    static constexpr int LOAD_TYPE_LOAD_ONLY = 1, LOAD_TYPE_LOAD_AND_SHOW = 2;

    struct Registered {
        int Id;
    };
    // A "show" notification with any other payload loads and shows.
    struct Request {
        int LoadType = LOAD_TYPE_LOAD_AND_SHOW;
    };

    static ModuleFactory& getInstance(); // listens from the first call on

    // Each replaces what the id had. What is registered must live until it is replaced; null is allowed.
    void SetModuleController(int moduleId, MGController* controller);
    void SetModuleModel(int moduleId, MGManager* model);
    void SetModuleView(int moduleId, Ref<DisplayObject> view);

    MGController* GetModuleController(int moduleId) const;
    MGManager* GetModuleModel(int moduleId) const;
    Ref<DisplayObject> GetModuleView(int moduleId) const;
    const std::map<int, MGManager*>& ModelInstanceDict() const { return models; }

private:
    ModuleFactory();

    void onShowRequested(Event& request);
    void onLoaded(const LoadedFile& file);
    void onLoadError(Event& event);
    void openIfWanted(const std::string& moduleFile);

    std::map<int, MGController*> controllers;
    std::map<int, MGManager*> models;
    std::map<int, Ref<DisplayObject>> views;
    std::set<std::string> toShow, loading; // module files
};
