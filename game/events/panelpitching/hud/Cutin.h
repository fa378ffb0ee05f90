#pragma once

#include "engine/motion/ClipPlayer.h"
#include "game/app/SingletonComponent.h"
#include "game/events/panelpitching/hud/PitcherTextureUI.h"
#include "toolkit/SpriteView.h"

namespace game::Struckout {

/// Flashes up over the field and goes again, as the clip of its node has it.
class Cutin : public Component {
protected:
    /// Without a name: the clip that the player has for it.
    void Play(std::function<void()> onFinish, const std::string& clip = {});

private:
    Routine Show(std::function<void()> onFinish, std::string clip);
};

template <class T>
class SingleCutin : public SingletonComponent<T, Cutin> {
protected:
    void Initialize() override { this->Owner().SetActive(false); }
};

/// How good the control was.
class ControlResultDisplayer : public SingleCutin<ControlResultDisplayer> {
public:
    void Show(ControlGrade grade, std::function<void()> onFinish);

    FIELDS(m_Label)

private:
    Need<SpriteView> m_Label;
};

/// The how-manieth pitcher it is.
class PitcherOrderNumUI : public SingleCutin<PitcherOrderNumUI> {
public:
    void Show(int orderNum, std::function<void()> onFinish);

    FIELDS(m_OrderNum)

private:
    Need<SpriteView> m_OrderNum;
};

/// Introduces a pitcher whom the event makes stronger.
class BoostCutinUI : public SingleCutin<BoostCutinUI> {
public:
    void SetPlayerTexture(const StruckoutPitcher& pitcher, bool isTutorial) {
        m_PitcherTextureUI->Setup(pitcher, isTutorial);
    }
    void Show(std::function<void()> onFinish);

    FIELDS(m_PitcherTextureUI)

private:
    Need<PitcherTextureUI> m_PitcherTextureUI;
};

}  // namespace game::Struckout
