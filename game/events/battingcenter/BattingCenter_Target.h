#pragma once

#include "game/batting/modes/BattingTarget.h"
#include "game/events/battingcenter/TargetData.h"

namespace game {

/// A target on the wall of the cage. It stays until something breaks it.
class BattingCenter_Target : public BattingTarget {
public:
    void OnWake() override;

    void Show(const BattingCenter::TargetData& data);
    void StartBombAnimation();

    const BattingCenter::TargetData& Data() const { return m_Data; }

    FIELDS_OF(BattingTarget, m_BreakableTarget)

    /// "Target_2_03": the colour, and which of five pictures.
    static std::string PictureOf(const BattingCenter::TargetData& data);

private:
    Need<Node> m_BreakableTarget;  // its pieces
    BattingCenter::TargetData m_Data;
};

}  // namespace game
