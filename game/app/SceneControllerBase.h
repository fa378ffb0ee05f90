#pragma once

#include <functional>
#include <string>

#include "game/Game.h"

namespace game {

enum class SceneType : int;

/// The controller of a scene that its scene root drives.
class SceneControllerBase : public Component {
public:
    /// Remembers where the scene goes next. A target stays until another one replaces it.
    class SceneChanger {
    public:
        INNER_ENUM(ESceneType, None = 0, ToWeb, ToGame)

        const std::string& GetURL() const { return Url; }
        void SetURL(const std::string& url);  // an empty one changes nothing
        game::SceneType GetSceneType() const { return SceneType; }
        void SetSceneType(game::SceneType sceneType);  // Undefined changes nothing
        /// To the news page when there is no target.
        void DispatchChangeScene() const;

    private:
        std::string Url;
        game::SceneType SceneType{};
        ESceneType m_eSceneType = ESceneType::None;
    };

    void OnBegin() override { LoadAllAtlas(); }
    void OnFrame() override { OnUpdate(); }

    void EnterScene(const std::string& bootJsonString, std::function<void()> onEnteredScene);
    void LeaveScene() { UnloadAllAtlas(); }

    /// Each goes to its target, or to the last one when it names none.
    void SetChangeScene_ToWeb(const std::string& url);
    void SetChangeScene_ToGame(SceneType sceneType);
    void ChangeScene() { m_SceneChanger.DispatchChangeScene(); }

    void PlayBGM(const std::string& soundId);

protected:
    virtual void OnUpdate() {}
    virtual void OnEnterScene(const std::string& /*jsonString*/) {}
    virtual void LoadAllAtlas() {}
    virtual void UnloadAllAtlas() {}
    virtual void ClearAllAtlas() {}

    std::function<void()> m_Callback_FinishEnterScene;  // for the derived class to run
    SceneChanger m_SceneChanger;
};

}  // namespace game
