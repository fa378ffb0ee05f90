#include "game/events/panelpitching/hud/PanelPointUI.h"

#include <cmath>

#include "engine/core/Text.h"
#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/StruckoutUtil.h"

namespace game::Struckout {

COMPONENT(PanelPointUI)
COMPONENT(TotalPointUI)
COMPONENT(StruckoutInGameHeaderUI)

void PanelPointUI::Show(int point, int comboNum, Marks marks, std::function<void()> onFinish) {
    if (comboNum == 2) SoundCalls::PlaySE("61", 1);
    if (comboNum >= 3) SoundCalls::PlaySE("60", 1);
    m_ComboNum->SetText(fmt::format("{}枚抜き！", comboNum));
    m_Point->SetText(fmt::format("+{}", point));
    m_Bonus->SetActive(marks.isBonus);
    m_SpecialAttack->SetActive(marks.isSpecialAttackBonus);
    m_Item->SetActive(marks.isBreakItem);
    StruckoutUtil::ShowPicture(m_Pitcher, StruckoutManager::I()->CurrentPitcherData().thumbPath);
    Play(std::move(onFinish));
}

void TotalPointUI::Init(int point) {
    TargetPoint = point;
    ShowPoint(point);
}

void TotalPointUI::OnFrame() {
    constexpr float ratio = 0.12f;  // of what is missing, in a frame
    if (m_CurrentPoint == TargetPoint) return;
    const auto missing = static_cast<float>(TargetPoint - m_CurrentPoint);
    ShowPoint(m_CurrentPoint + static_cast<int>(std::ceil(missing * ratio)));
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
