#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "game/Game.h"

namespace toolkit {
class Atlas;
}

namespace game {

enum class AssetBundleId : int;

/// The root of a scene: a component on a node tagged "SceneRoot" at the top of a scene file. The
/// scene manager calls the hooks during a scene change.
class SceneBase : public Component {
public:
    INNER_ENUM(BootFrom, GAME = 0, WEB)  // entered from another scene, or opened by the host

    /// The screen is covered and the next scene is about to load. Stopping the sound, and whatever
    /// should outlive the scene, happens here.
    virtual void onLeaveScene() {}
    /// All nodes of the scene have begun; the screen is still covered. Ends in
    /// notifyEndPrepareScene, now or later. A kept scene that comes back gets it again.
    virtual void onEnterScene() {}
    /// The screen is uncovered.
    virtual void onCloseScreenAnim() {}
    /// Whether what it shows runs out by itself: a day's matches, energy, a start that is awaited.
    /// After a long sleep of the phone, and after the moment that it has named by
    /// SceneManager::KeepScene, it is then entered anew, as soon as nothing lies over it and the
    /// server answers. What the player has chosen there and not sent is lost, and so is what the
    /// server tells only once: a scene says no until he has read that.
    virtual bool GrowsOld() const { return false; }

    /// The scene can be seen now. The callback runs when the screen is uncovered.
    void notifyEndPrepareScene(std::function<void()> callbackOnCloseScreenAnim = nullptr);
    void onLeaveScenePrev();  // stops all sound

    void setBootFrom(BootFrom bootFrom) { m_bootFrom = bootFrom; }
    BootFrom getBootFrom() const { return m_bootFrom; }

    // A scene's first request can travel while its file loads. The class has a static function
    //     void PennantRoot::PreloadAction() {
    //         Preload([](auto onReply, auto onError) { ...run(onReply, onError); });
    //     }
    // and a line PRELOAD_ACTION(PennantRoot) in its .cpp. Its onEnterScene starts the routine
    // AwaitPreload.

    using ReplyCallback = std::function<void(std::string& reply)>;
    using ErrorCallback = std::function<void(int errorId, const std::string& message)>;

    /// Forgets the last answer and has the next request sent. Only its answer counts from now on:
    /// one that belongs to an earlier scene is dropped.
    static void Preload(const std::function<void(ReplyCallback, ErrorCallback)>& send);
    /// Waits for the answer and hands it on. After an error the view leaves for the news page.
    Routine AwaitPreload(ReplyCallback start);

    static void ClearPreloadData();
    static void SuccessPreload(const std::string& json);
    static void FailurePreload(int errorno, const std::string& errormsg);

    static inline std::optional<std::string> preloadJson;
    static inline bool preloadError = false;
    static inline bool preloadDBRequestEnd = false;

protected:
    /// Fills an atlas from its bundle, unless something is there. In OnBegin; onLeaveScene gives
    /// the memory back.
    static void LoadAtlas(const Ref<Atlas>& atlas, AssetBundleId bundle, const char* name);
    static void UnloadAtlas(const Ref<Atlas>& atlas);

    BootFrom m_bootFrom = BootFrom::GAME;

private:
    static inline int s_preloadRound = 0;
};

/// The preload action of the scene root class of that name; null when it has none.
using PreloadAction = void (*)();
PreloadAction FindPreloadAction(std::string_view sceneRoot);

struct PreloadActionRegistration {
    PreloadActionRegistration(std::string_view sceneRoot, PreloadAction action);
};

}  // namespace game

/// In the scene root's own .cpp.
#define PRELOAD_ACTION(Class)                                                           \
    static const ::game::PreloadActionRegistration ENGINE_JOIN(s_preload, __COUNTER__){ \
        #Class, &Class::PreloadAction};
