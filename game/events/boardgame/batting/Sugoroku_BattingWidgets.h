#pragma once

#include <vector>

#include "game/batting/modes/ScoreBanner.h"
#include "game/events/boardgame/batting/BattingData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// The missions, with a star for each that is cleared, and the pause button.
class Sugoroku_BattingUI : public UtilUIBase {
public:
    struct Sugoroku_BattingMissionListItem {
        FIELDS(label, star)

        Need<Label> label;
        Need<SpriteView> star;
    };

    void Setup(const Sugoroku::BattingData& data, Action onPause);
    void SetGauge(int total);
    void DisactivePauseButton() { m_PauseButton->SetActive(false); }
    void OnClickMisc(const Ref<Node>& obj) override;

    /// "マトに\n3回当てる"; empty for games without missions.
    static std::string MissionText(Sugoroku::GameType eType, int threshold);

    FIELDS(m_Mission, m_PauseButton)

private:
    std::vector<Sugoroku_BattingMissionListItem> m_Mission;
    Need<Node> m_PauseButton;
    std::vector<int> m_ArchivePoint;
    Action m_PauseButtonCallback;
};

/// The top of batting for fortune tickets.
class Sugoroku_FotuneHeaderUI : public UtilUIBase {
public:
    void Setup(const std::string& text) { m_MissoinText->SetText(text); }

    FIELDS(m_MissoinText)

private:
    Need<Label> m_MissoinText;
};

class Sugoroku_StartUI : public MomentBanner {};

class Sugoroku_EndUI : public MomentBanner {
public:
    void StartAnimation(Action callback, Sugoroku::EndState eState);

    FIELDS(m_endTexture)

private:
    Need<PictureView> m_endTexture;
};

/// "One ball decides": its four characters come one by one.
class Sugoroku_BattingBonnoUI : public MomentBanner {
public:
    void Setup(Sugoroku::BonnoTargetType eType) { m_BonnoTargetType = eType; }

    // Called by its clip

    void PlayStartEffect() { m_StartEffect->SetActive(true); }
    void PlayStartSE();
    void Shake_ICHI() { Shake(0, 1.07f); }
    void Shake_KYU() { Shake(1, 1.03f); }
    void Shake_SYO() { Shake(2, 1.01f); }
    void Shake_BU() { Shake(3, 0.59f); }

    FIELDS(m_StartEffect, m_StartCharacters)
    METHODS_OF(Sugoroku_BattingBonnoUI, MomentBanner, PlayStartEffect, PlayStartSE, Shake_ICHI,
               Shake_KYU, Shake_SYO, Shake_BU)

private:
    void Shake(size_t character, float seconds);

    Need<Node> m_StartEffect;
    std::vector<Ref<Node>> m_StartCharacters;
    Sugoroku::BonnoTargetType m_BonnoTargetType{};
};

}  // namespace game
