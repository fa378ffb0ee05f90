/*
 * Runs texts across a panel as a small state machine that OnFrame steps. SHOW sets the next text
 * at the start, START_MOVE launches a tween, WAIT_FINISH_MOVE idles until the tween's completion
 * calls ChangeState, and END_MOVE hides the label and goes back to SHOW. Enabling, disabling and
 * new texts go through Restart, which begins again at the first text.
 */
#include "game/ui/widgets/Marquee.h"

#include "engine/motion/Tween.h"
#include "game/app/TransformExtension.h"
#include "toolkit/Panel.h"

namespace game {

COMPONENT(Marquee)

void Marquee::Initialize(std::vector<std::string> lstComments) {
    if (Running() && lstComments == m_lstComment) return;  // what is being read goes on
    m_lstComment = std::move(lstComments);
    Owner().SetActive(true);
    if (m_lstComment.empty()) m_CommentLabel->SetText("");  // else the last one would stop halfway
    Restart(eMarqueeStatus::SHOW);
}

void Marquee::OnEnable() {
    Restart(m_lstComment.empty() ? eMarqueeStatus::NONE : eMarqueeStatus::SHOW);
}

void Marquee::OnDisable() {
    Restart(eMarqueeStatus::NONE);
}

void Marquee::Restart(eMarqueeStatus status) {
    m_nCommentsIndex = 0;
    // A tween left running would go on moving the label, and its completion would overwrite the
    // status set below.
    Tween::Stop(m_CommentLabel);
    m_eStatus = status;
}

void Marquee::OnFrame() {
    // Also keeps ShowNext from indexing an empty list and from a modulo by 0.
    if (m_lstComment.empty()) return;
    switch (m_eStatus) {
        case eMarqueeStatus::SHOW:
            return ShowNext();
        case eMarqueeStatus::START_MOVE:
            return StartMove();
        case eMarqueeStatus::END_MOVE:
            return EndMove();
        case eMarqueeStatus::WAIT_FINISH_MOVE:
        case eMarqueeStatus::NONE:
            return;
    }
}

void Marquee::ShowNext() {
    m_CommentLabel->SetText(m_lstComment[m_nCommentsIndex]);
    // Wraps round: three texts give 0, 1, 2, 0.
    m_nCommentsIndex = (m_nCommentsIndex + 1) % m_lstComment.size();
    SetLabelX(StartPositionX);
    m_CommentLabel->Owner().SetActive(true);
    m_eStatus = eMarqueeStatus::START_MOVE;
}

void Marquee::StartMove() {
    constexpr float LeastSeconds = 3;
    constexpr float SecondsPerUnit = 0.01f;
    const auto width = static_cast<float>(m_CommentLabel->Width());
    // Far enough for the whole text to leave: from -281, a panel 562 wide and a text 200 wide end
    // at -1043.
    m_FinishPositionX = StartPositionX - (Get<Panel>()->size.x + width);
    Tween::Value(m_CommentLabel, StartPositionX, m_FinishPositionX, Bind(this, &Marquee::SetLabelX),
                 {.seconds = width * SecondsPerUnit + LeastSeconds,
                  .easing = Easing::Linear,
                  .onComplete = Bind(this, &Marquee::ChangeState)});
    m_eStatus = eMarqueeStatus::WAIT_FINISH_MOVE;
    // ChangeState copies this when the tween completes.
    m_eNextStatus = eMarqueeStatus::END_MOVE;
}

void Marquee::EndMove() {
    Tween::Stop(m_CommentLabel);
    m_CommentLabel->Owner().SetActive(false);
    SetLabelX(StartPositionX);
    m_eStatus = eMarqueeStatus::SHOW;
}

void Marquee::SetLabelX(float x) {
    TransformExtension::SetLocalPositionX(m_CommentLabel->Owner(), x);
}

}  // namespace game
