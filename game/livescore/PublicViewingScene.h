#pragma once

#include "game/app/SceneBase.h"
#include "toolkit/Atlas.h"

namespace game {

/// The live scores as a scene of their own: the overlay's panels over a quiet ground, with the
/// footer as the way out. Once they are closed a button opens them again.
class PublicViewingScene : public SceneBase {
public:
    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    void ShowGames();

    FIELDS(m_Atlas)
    METHODS(PublicViewingScene, ShowGames)

private:
    Ref<Atlas> m_Atlas;
};

}  // namespace game
