#include "game/pennant/Pennant_BattleUI.h"

#include "game/app/SoundCalls.h"
#include "game/data/UtilJSON.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(Pennant_BattleUI)

void Pennant_BattleUI::OnWake() {
    ReplayDriver::OnWake();
    m_ReplayUI->SetSkipButtonCallback([this] { Skip(); });
    m_ReplayUI->SetBackButtonCallback([this] { EndCallback(); });
}

void Pennant_BattleUI::StartLoadAndShow(const JSONElement& match, bool isNew,
                                        Action loadedCallback, Action finishReplayCallback) {
    m_cFinishReplayCallback = std::move(finishReplayCallback);
    GetJson(match, isNew);
    if (loadedCallback) loadedCallback();
    Show();
}

void Pennant_BattleUI::GetJson(const JSONElement& match, bool isNew) {
    ReplayData::Deserialize(m_cData, match);
    m_ReplayUI->Setup(m_cData, isNew);
    int racePoints = 0, medals = 0;
    const JSONElement pointDiff = match.getElement("pointDiff");
    if (pointDiff && pointDiff.getCount() > m_cData.UserSide()) {
        racePoints = pointDiff.getValueInt(m_cData.UserSide());
    }
    UtilJSON::GetInt(medals, "addMedal", match);
    m_RPEffect->Initialize(racePoints, medals, IsWon());
    Init();
    m_isLeaving = false;
    SoundCalls::PlayBGMById("pennant_battle", 1);
}

void Pennant_BattleUI::Show() {
    Owner().SetActive(true);
    m_SetUI->Show(m_cData, [this] { StartTimer(); }, GaugeTotalMax());
}

void Pennant_BattleUI::ShowWinLose() {
    const auto onEnd = [this] { WinLoseCallback(); };
    if (IsWon()) {
        m_WinEffect->Show(onEnd);
        SoundCalls::PlaySE(m_SE_Win, 1);
    } else {
        ShowInfo(RegularTournament_ReplayInfo::SPRITE::LOSE, onEnd);
        SoundCalls::PlaySE(m_SE_Lose, 1);
    }
    m_ReplayUI->GameSet();
}

void Pennant_BattleUI::WinLoseCallback() {
    m_RPEffect->Show([this] { EndCallback(); });
}

void Pennant_BattleUI::EndCallback() {
    if (std::exchange(m_isLeaving, true)) return;
    StopTimer();
    const auto onCovered = [this] {
        m_WinEffect->Hide();
        Hide();
        GUIOverlayManager::I()->FrontScreenFadeOut(nullptr);
    };
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK,
                                              Bind(this, onCovered));
}

void Pennant_BattleUI::Hide() {
    Owner().SetActive(false);
    if (const Action callback = m_cFinishReplayCallback) callback();
}

}  // namespace game
