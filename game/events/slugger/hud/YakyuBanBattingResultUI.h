#pragma once

#include "game/batting/modes/BattingResultUI.h"

namespace game {

/// The result of a pitch in big letters, which stay until they are taken away.
class YakyuBanBattingResultUI : public BattingResultUI {
public:
    /// Which of the pictures. A whiff is a strike; the last one means "out".
    static size_t IndexOf(EBATTING_RESULT eResult, size_t count);

    /// A routine may wait until they stand, or are gone: at once without a picture.
    Answer<> Show(EBATTING_RESULT eResult, bool whetherSpecialPanel);
    Answer<> Hide(EBATTING_RESULT eResult);
    void AnimationEndCallBack();  // an event of its clips

    FIELDS_OF(BattingResultUI, m_AnimationDelay, m_SpecialPoint)
    METHODS_OF(YakyuBanBattingResultUI, BattingResultUI, AnimationEndCallBack)

private:
    Answer<> Play(EBATTING_RESULT eResult, std::string_view ending, float delay);

    float m_AnimationDelay = 0.5f;  // seconds by which the badge comes first
    Need<Node> m_SpecialPoint;      // the badge of special points
    Answer<> m_AnimationEnded;
};

/// The lamps of strikes and outs, which pop up after one.
class BattingResultScore : public Component {
public:
    void Init(int nStrikeCount, int nOutCount);
    /// The newest lamp pops up, and all hide again.
    Routine Show(int nStrikeCount, int nOutCount);
    void ResetStrikeCount();

    FIELDS(m_lstStrike, m_lstOut)

private:
    static void Light(const std::vector<Ref<Node>>& lamps, int count);
    static void PopUp(const std::vector<Ref<Node>>& lamps, int count);

    std::vector<Ref<Node>> m_lstStrike, m_lstOut;
};

}  // namespace game
