#pragma once

#include "engine/graphics/Material.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game {

/// The big screen behind centre field.
class BackScreen : public Component {
public:
    INNER_ENUM(ScreenType, MOVIE = 0, RENDER, NONE)

    void OnBegin() override;

    void ChangeScreen(ScreenType type);
    void changeMaterialToALLBackScreen();
    void changeMaterialToBackScreen() { changeMaterialToALLBackScreen(); }
    /// Null leaves it where the scene put it.
    void SetTransform(const BackScreenInfo* info);

    FIELDS(m_IsAllBackScreenForce, m_materialAllBackScreen, m_Type)

private:
    bool m_IsAllBackScreenForce = true;
    Ref<Material> m_materialAllBackScreen;
    ScreenType m_Type = ScreenType::MOVIE;
};

}  // namespace game
