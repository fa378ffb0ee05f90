#pragma once

#include "game/batting/modes/BattingTarget.h"
#include "game/events/boardgame/batting/BattingData.h"

namespace game {

/// A target of the board game. In the breakable-target game it has the look of the season, and one
/// of the three is worth more.
class Sugoroku_Target : public BattingTarget {
public:
    void OnDestroy() override;

    void SetupBonno(Sugoroku::BonnoTargetType eType);
    void SetColor(bool bSpecial) override;
    void StartHitAnimation() override;
    bool IsSpecialTarget() const { return m_bSpecialTarget; }

private:
    Ref<Texture> m_BonnoTexture, m_Bonno5Texture;  // none: the usual one
    Sugoroku::BonnoTargetType m_eType{};
    bool m_bSpecialTarget = false;
};

/// A melon that bursts in the place of a target.
class Sugoroku_BonnoBreakableTarget : public Component {
public:
    void Show(bool isSpecialTarget);

    FIELDS(m_SuikaRedParticle, m_SuikaYellowParticle)

private:
    Need<Node> m_SuikaRedParticle, m_SuikaYellowParticle;
};

}  // namespace game
