/*
 * Shows the points: a cut-in for what one throw broke, the running total, and a header with the
 * stage and the best score. The cut-in picks its caption, marks and animation by the number of
 * broken panels, and hands control back through a callback. The total keeps its target apart from
 * the number on show: adding points moves the target, and each frame brings the shown number
 * closer.
 */
#include "game/events/panelpitching/hud/PanelPointUI.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Text.h"
#include "game/app/FrameSteps.h"
#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/StruckoutManager.h"

namespace game::Struckout {

COMPONENT(PanelPointUI)
COMPONENT(TotalPointUI)
COMPONENT(StruckoutInGameHeaderUI)

/// In a normal game four are the most.
std::string PanelPointUI::CaptionOf(int comboNum, bool isBurst) {
    // One and two give "txt_1_mainuki" and "txt_2_mainuki", three gives "txt_3". Four gives
    // "txt_4_max", but plain "txt_4" in a burst game, where more can follow.
    if (comboNum < 3) return fmt::format("txt_{}_mainuki", comboNum);
    return fmt::format("txt_{}{}", comboNum, comboNum == 4 && !isBurst ? "_max" : "");
}

void PanelPointUI::Show(int point, int comboNum, Marks marks, std::function<void()> onFinish) {
    if (comboNum == 2) SoundCalls::PlaySE("61", 1);
    if (comboNum >= 3) SoundCalls::PlaySE("60", 1);
    m_ComboNum->SetSprite(CaptionOf(comboNum, StruckoutManager::I()->IsBurst()));
    m_ComboNum->SizeToSprite();
    m_Point->SetText(fmt::format("+{}", point));
    m_Bonus->SetActive(marks.isBonus);
    if (marks.isSpecialAttackBonus && !marks.isBonus) {
        Log::Error("特攻のみフラグが立っています、不整合の可能性が高いです。");
    }
    // The special attack mark needs the bonus mark as well, so the mismatch logged above shows
    // neither.
    m_SpecialAttack->SetActive(marks.isBonus && marks.isSpecialAttackBonus);
    m_Item->SetActive(marks.isBreakItem);
    // Five panels or more share "Points4". The picture is let go before onFinish runs, so
    // SetPlayerTexture must be called again before the next pitcher's cut-in.
    Play(
        [this, onFinish = std::move(onFinish)] {
            m_PitcherTextureUI->Release();
            onFinish();
        },
        fmt::format("Points{}", std::min(comboNum, 4)));
}

void TotalPointUI::Init(int point) {
    // Both values are set, so the first total stands at once and does not run up from zero.
    TargetPoint = point;
    ShowPoint(point);
}

void TotalPointUI::OnFrame() {
    constexpr float ratio = 0.12f;  // of what is missing, in a thirtieth of a second
    if (m_CurrentPoint == TargetPoint) return;
    int point = m_CurrentPoint;
    for (int step = FrameSteps(); step > 0; --step) {
        // Rounding up moves a growing total by at least one, so it lands exactly on the target:
        // with 100 missing the steps are 12, then 11 (0.12 of 88 is 10.56).
        point += static_cast<int>(std::ceil(static_cast<float>(TargetPoint - point) * ratio));
    }
    ShowPoint(point);
}

void TotalPointUI::ShowPoint(int point) {
    m_CurrentPoint = point;
    m_Label->SetText(std::to_string(point));
}

void StruckoutInGameHeaderUI::Init(const std::string& stageName, StageRank rank, int myBestPoint) {
    m_StageNameLabel->SetText(stageName);
    m_StageDifficultyLabel->SetText(ToUpper(ToText(rank)));
    m_PointLabel->SetText(std::to_string(myBestPoint));
}

}  // namespace game::Struckout
