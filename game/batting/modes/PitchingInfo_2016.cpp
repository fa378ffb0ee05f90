/*
 * Shows the speed and type of a pitch for a while and then fades them out. SetInfo fills the
 * labels and starts the countdown, and OnFrame runs it down and lowers the opacity until nothing
 * is visible; a new SetInfo in between starts it again.
 */
#include "game/batting/modes/PitchingInfo_2016.h"

#include "game/app/TransferPositionBetweenCameras.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterModel.h"
#include "game/batting/BattingController.h"

namespace game {

COMPONENT(PitchingInfo_2016)

void PitchingInfo_2016::SetInfo(float speed, EPITCHTYPE type, bool bScall) {
    ShowInfo(speed, type, bScall);
    const auto& controller = BattingController::I();
    const auto batter = controller ? controller->BatterController : nullptr;
    const auto model = batter ? batter->Owner().GetBelow<BatterModel>() : nullptr;
    // A model is found only through a controller, so the last call needs no null check of its own.
    const bool isShort = model && model->IsFastSwing() && controller->IsAnySkipMode();
    m_WaitTime = isShort ? m_MaxWaitTime_SkipMode : m_MaxWaitTime;
    m_IsShowing = true;
}

void PitchingInfo_2016::ShowInfo(float speed, EPITCHTYPE type, bool bScall) {
    m_SpeedLabel->SetText(fmt::format("{}km/h", speed));
    m_TypeLabel->SetText(GetTypeName(type));
    SetOpacity(1);
    if (bScall) m_TypeLabel->Owner().SetLocalScale({1.2f, 1.2f, 1});
}

void PitchingInfo_2016::OnFrame() {
    if (!m_IsShowing) return;
    m_WaitTime -= Time::Delta();
    if (m_WaitTime > m_Delay) return;
    if (m_WaitTime <= 0) {
        m_IsShowing = false;
        // Held at 0 so that the last frame gives opacity 0 and not a negative one.
        m_WaitTime = 0;
    }
    SetOpacity(std::min(1.0f, m_WaitTime / (m_MaxWaitTime - m_Delay)));
}

void PitchingInfo_2016::InitPosition() {
    Owner().Parent()->SetPosition(TransferPositionBetweenCameras::TransferPosition(
        *m_FromPosition, *m_FromCamera, *m_ToCamera));
}

std::string PitchingInfo_2016::GetTypeName(EPITCHTYPE type) {
    constexpr std::array names = {"ストレート", "チェンジアップ", "スライダー",
                                  "カーブ",     "フォーク",       "シンカー",
                                  "シュート",   "カットボール",   "パームボール"};
    const auto row = static_cast<size_t>(type);
    // The names follow the enum's values: 0 gives the first, 8 the last. 9 gives an empty text,
    // and so does a negative value, which is huge as size_t.
    return row < names.size() ? names[row] : "";
}

void PitchingInfo_2016::SetOpacity(float opacity) {
    const Colour colour = Colour::White.WithAlpha(opacity);
    m_SpeedLabel->SetColour(colour);
    m_TypeLabel->SetColour(colour);
    // Unlike the labels, which turn white, the frame keeps its own colour and changes only its
    // alpha.
    m_FrameSprite->SetColour(m_FrameSprite->GetColour().WithAlpha(opacity));
}

}  // namespace game
