#pragma once

#include <string>
#include <vector>

#include "game/pennant/PennantView.h"
#include "game/pennant/top/PennantCalendarStrip.h"
#include "game/pennant/top/PennantClass_UI.h"
#include "game/pennant/top/PennantRotation.h"
#include "game/pennant/top/PennantStatus.h"
#include "game/pennant/top/PennantStreak.h"
#include "game/pennant/top/PennantTopUIBase.h"
#include "game/pennant/top/PowerMaxEffect.h"
#include "toolkit/Widget.h"

namespace game {

class Pennant_TopScene;

/// What all tops of the season have: the week, how the player stands, his starters, the ways to the
/// matches and to the other views; and what has happened since his last visit, one thing after the
/// other.
class PennantTopPanel : public PennantTopUIBase {
public:
    using BattleType = PennantData::BattleType;

    void Show(PennantData& data) override;
    void Hide() override;

    /// Looks for an opponent. If the next starter rests, the player is first offered cans.
    void RequestMatching(BattleType eBattleType);
    /// The next starter rests.
    bool IsWaitKaihuku() const;
    Routine ShowKaihukuDialog();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Calendar, m_Status, m_Streak, m_Rotation, m_PowerMax, m_RankUI, m_BackGround,
           m_BattleButtons, m_ClosePennantSprite, m_RatingLabel, m_lstTopUI)

protected:
    /// Height of the background while matches can be played, and while they can't.
    virtual glm::ivec2 BackGroundHeights() const { return {385, 212}; }
    /// The player leaves this screen.
    virtual void OnLeave() {}
    /// Whether buttons react.
    virtual bool TouchEnable() const { return m_bOpen; }
    virtual void SetTouchEnable(bool enable) { m_bOpen = enable; }

    // What has happened. Each waits until the player has read it.

    Routine ShowResults();  // of the class, the week, the day
    Routine ShowStreakEnd();

    void OpenWeb(const std::string& url);
    Pennant_TopScene& SceneRoot() const;

    PennantData* m_Data = nullptr;  // the root's; null before the first reply
    BattleType m_SelectedBattleType = BattleType::FREE;

    Need<PennantCalendarStrip> m_Calendar;
    Need<PennantStatus> m_Status;
    Need<PennantStreak> m_Streak;
    Need<PennantRotation> m_Rotation;
    Need<PowerMaxEffect> m_PowerMax;
    Need<PennantClass_UI> m_RankUI;
    Need<Widget> m_BackGround;
    Need<Node> m_BattleButtons, m_ClosePennantSprite;
    Need<Label> m_RatingLabel;
    std::vector<Ref<Node>> m_lstTopUI;  // what makes way for the news of a new class

private:
    void ChangeView(PennantViewType view);
    std::vector<std::string> RestingPitchers() const;

    bool m_bOpen = false;
};

}  // namespace game
