#pragma once

#include "game/pennant/result/UI_PenanntScoreDigits.h"
#include "game/play/ball/EBATTING_RESULT.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// The diamond on which runners advance after a hit or steal a base.
class RunnerUI : public UtilUIBase {
public:
    void Init();
    /// Who is on base, and the score, as the next hit finds them.
    void Setup(const std::vector<bool>& runners, int home, int visitor);
    /// Until all have arrived; nothing happens for anything but a hit.
    Routine Show(EBATTING_RESULT result);
    Answer<> Steal(const std::vector<bool>& before);
    void ResetRunnerScale();

    // Events of its clips

    void FinishAnimationCallback();
    /// A runner comes home: 1 from third base, 4 the batter himself.
    void AddScoreAnimationCallback(int step);

    FIELDS(m_lstRunners, m_Scorem_Home, m_Scorem_Visitor)
    METHODS_OF(RunnerUI, UtilUIBase, FinishAnimationCallback, AddScoreAnimationCallback)

private:
    void ShowRunners(const std::vector<bool>& runners);
    Answer<> Play(std::string_view ending);
    void ShowScore(int home);
    void PopScore();

    std::vector<Ref<Node>> m_lstRunners;  // the batter, then first, second and third base
    Need<Baseball::Pennant::UI_PenanntScoreDigits> m_Scorem_Home, m_Scorem_Visitor;
    int m_nScorePlayer = 0;
    Vec3 m_ScorePlace{0}, m_ScoreScale{1};  // where it rests
    Answer<> m_Arrived;
};

}  // namespace game
