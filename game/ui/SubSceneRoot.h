#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/app/SingletonComponent.h"
#include "game/net/CommonData.h"
#include "game/ui/PreloadedScene.h"
#include "game/ui/SubScene.h"

namespace game {

/// What SubSceneRoot does for all of its scenes. Their GameStart ends in ChangeSubScene.
class SubSceneRootBase : public PreloadedScene {
public:
    using Action = std::function<void()>;

    void onLeaveScene() override;

protected:
    /// Whether the screen goes black between two sub-scenes. `from` is NONE the first time.
    virtual bool IsFade(int /*from*/, int /*to*/) const { return true; }
    /// Just before its Show: tells the sub-scene what to open with.
    virtual void Prepare(SubScene& /*next*/) {}

    /// The bar at the foot, without a current button.
    static void ShowFooter(const CommonData::MenuData& badges);

    virtual std::string_view FileOf(int subScene) const = 0;
    Ref<SubScene> FindLoaded(int subScene) const;  // none before its first visit
    void StartChange(int subScene, Action callback);

    int m_SubScene = -1, m_PrevScene = -1;

private:
    struct Target {
        int subScene;
        Action callback;
    };

    Routine Change();

    std::map<std::string_view, Ref<SubScene>> m_loaded;  // by file
    Ref<SubScene> m_shown;
    std::optional<Target> m_next;  // where to go, until it goes there
    bool m_isChanging = false;
};

/// Base of a scene that is made of sub-scenes. It waits for the first reply, adds the file of a
/// sub-scene on the first visit, keeps it, and changes between them. A whole one:
///
///     class SceneRoot : public SubSceneRoot<SceneRoot> {
///     public:
///         INNER_ENUM(SUBSCENE, NONE = -1, MAIN, RANKING)
///         static constexpr std::array SUBSCENE_FILES{"SugorokuMain", "SugorokuRanking"};
///
///         static void PreloadAction() { PreloadBy<DBRequestSugorokuGame>(); }
///
///     private:
///         void GameStart(const JSONElement& reply) override {
///             SugorokuGameData::DeserializeTopData(reply);
///             ShowFooter(SugorokuGameData::Top().footerData);
///             ChangeSubScene(SUBSCENE::MAIN);
///         }
///     };
///     COMPONENT(SceneRoot)
///     PRELOAD_ACTION(SceneRoot)
///
/// Several sub-scenes may have one file, and one without any has "". Atlases from bundles stand in
/// the scene file, and so do backgrounds, as a BundleTexture.
template <class Root>
class SubSceneRoot : public SingletonComponent<Root, SubSceneRootBase> {
public:
    /// Closes all dialogs and shows that sub-scene, also when it is shown already. The callback
    /// runs after its Show, but never for the one with which the scene opens.
    template <class R = Root>
    void ChangeSubScene(typename R::SUBSCENE subScene, SubSceneRootBase::Action callback = {}) {
        this->StartChange(static_cast<int>(subScene), std::move(callback));
    }
    auto CurScene() const { return static_cast<typename Root::SUBSCENE>(this->m_SubScene); }
    auto PrevScene() const { return static_cast<typename Root::SUBSCENE>(this->m_PrevScene); }

protected:
    std::string_view FileOf(int subScene) const override {
        const auto& files = Root::SUBSCENE_FILES;
        const bool isOne = subScene >= 0 && subScene < static_cast<int>(std::size(files));
        return isOne ? files[subScene] : "";
    }
};

}  // namespace game
