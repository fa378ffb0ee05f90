/*
 * Declares the display of a streak, whose sprites, thresholds and nodes come in through FIELDS and
 * whose owner only has to call SetCount.
 */
#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Counts hits in a row. Its look grows with them.
class BattingCombo : public UtilUIBase {
public:
    // Where m_NumParent goes in x, from counts of 1000, 2000, 10000 and 20000 on.
    static constexpr float POSX_K = 85, POSX_MOREK = 90, POSX_10K = 105, POSX_MORE10K = 110;

    void OnBegin() override;

    // Takes the whole count, not a step. Zero or less hides the display, and anything above 99999
    // is shown as 99999.
    void SetCount(int count);
    void SetEnableMoney(bool enable) { m_Money->Owner().SetActive(enable); }
    void SetEnableMate(bool enable) { m_Mate->Owner().SetActive(enable); }
    void SetEnableProgress(bool enable) { m_Progress->Owner().SetActive(enable); }

    FIELDS(m_NumParent, m_Num, m_Combo, m_Money, m_Mate, m_Progress, m_LowNumName, m_LowComboName,
           m_LowMoney, m_LowMate, m_LowProgress, m_MiddleNum, m_MiddleNumName, m_MiddleComboName,
           m_MiddleMoney, m_MiddleMate, m_MiddleProgress, m_HighNum, m_HighNumName, m_HighComboName,
           m_HighMoney, m_HighMate, m_HighProgress)

private:
    void ShowDigits(int count, const std::string& name);

    Need<Node> m_NumParent;
    std::vector<Ref<SpriteView>> m_Num;  // units first
    Need<SpriteView> m_Combo, m_Money, m_Mate, m_Progress;
    // Sprite names of the three looks; "{0}" stands for the digit.
    std::string m_LowNumName, m_LowComboName, m_LowMoney, m_LowMate, m_LowProgress;
    // Must be below m_HighNum, which is tested first, or the middle look never appears. With these
    // defaults 9 is low, 10 middle and 50 high.
    int m_MiddleNum = 10;  // from this count on
    std::string m_MiddleNumName, m_MiddleComboName, m_MiddleMoney, m_MiddleMate, m_MiddleProgress;
    int m_HighNum = 50;
    std::string m_HighNumName, m_HighComboName, m_HighMoney, m_HighMate, m_HighProgress;
    Vec3 m_vBaseNumPos{0};
    // The last count shown, after the cap and never below 0.
    int m_nNum = 0;
};

}  // namespace game
