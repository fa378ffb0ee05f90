#pragma once

#include "game/batting/modes/BattingResultUI.h"

namespace game {

/// The result of a pitch in big letters, which stay until they are taken away.
class YakyuBanBattingResultUI : public BattingResultUI {
public:
    /// Which of the pictures. A whiff is a strike; the last one means "out".
    static size_t IndexOf(EBATTING_RESULT eResult, bool bOut, size_t count);

    /// Calls back when they stand, or at once without a picture.
    void Show(EBATTING_RESULT eResult, bool bOut, Action callback, bool whetherSpecialPanel);
    void Hide(EBATTING_RESULT eResult, bool bOut, Action callback);
    void AnimationEndCallBack();  // an event of its clips

    FIELDS_OF(BattingResultUI, m_AnimationDelay, m_SpecialPoint)
    METHODS_OF(YakyuBanBattingResultUI, BattingResultUI, AnimationEndCallBack)

private:
    void Play(EBATTING_RESULT eResult, bool bOut, std::string_view ending, float delay,
              Action callback);

    float m_AnimationDelay = 0.5f;  // seconds by which the badge comes first
    Need<Node> m_SpecialPoint;      // the badge of special points
    Action m_AnimationEndCallBack;
};

/// The lamps of strikes and outs, which pop up after one.
class BattingResultScore : public Component {
public:
    using Action = std::function<void()>;

    void Init(int nStrikeCount, int nOutCount);
    /// The newest lamp pops up. Calls back when all are hidden again, or at once without any.
    void Show(int nStrikeCount, int nOutCount, Action callback);
    void ResetStrikeCount();

    FIELDS(m_lstStrike, m_lstOut)

private:
    static void Light(const std::vector<Ref<Node>>& lamps, int count);
    static void PopUp(const std::vector<Ref<Node>>& lamps, int count);
    Routine HideLater();

    std::vector<Ref<Node>> m_lstStrike, m_lstOut;
    Action m_Callback;
};

}  // namespace game
