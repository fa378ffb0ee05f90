#pragma once

#include "game/batting/modes/BattingTarget.h"

namespace game {

/// A red target, or a golden one, which brings more.
class BrixaSeries_Target : public BattingTarget {
public:
    void OnWake() override;
    void OnDestroy() override;

    void SetColor(bool bSpecial) override;
    bool IsStar() const { return m_bSpecial; }

    FIELDS_OF(BattingTarget, m_SpecialTexture)

private:
    Ref<Texture> m_SpecialTexture;
    bool m_bSpecial = false;
};

}  // namespace game
