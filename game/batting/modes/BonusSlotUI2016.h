#pragma once

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/PictureView.h"

namespace game {

/// Rewards in a ring, and a light that runs round and stops at the one that was won.
class BonusSlotUI2016 : public UtilUIBase {
public:
    void OnDestroy() override;

    void Show(const BattingData2016::Incentives& incentives,
              const CommonData::IncentiveData& getIncentive, Action closeCallback);

    FIELDS(m_Item, m_SlotDelay, m_SlotSpeed, m_SlotLastSpeed, m_SlotSlowCount, m_SlotCursolParent,
           m_BG)

private:
    Routine Run();
    float SecondsOfStep(int step) const;

    std::vector<Ref<PictureView>> m_Item;  // in the order of the light
    float m_SlotDelay = 0.8f;              // seconds before the first step
    float m_SlotSpeed = 0.06f;             // from one step to the next
    float m_SlotLastSpeed = 0.6f;          // the same for the last one
    int m_SlotSlowCount = 12;              // steps in which it slows down
    Need<Node> m_SlotCursolParent;
    Need<PictureView> m_BG;
    int m_nGetIndex = 0;  // where it stops
    int m_SlotCount = 0;  // steps until then
    Action m_Callback;
};

}  // namespace game
