#pragma once

#include "game/batting/modes/BattingBossHeaderUI.h"
#include "game/pitching/sling/IngamePart.h"

namespace game::SlingPitching {

/// The top of stages that count: the next goal, and a bar with a crown for each of the three.
class SlingPitchingMissionHeaderUI : public IngamePart<BattingStageHeaderUI> {
protected:
    void OnEnter(IngameState state) override;

private:
    void Init(const SubMissionBase& mission);
};

/// The top of a match.
class SlingPitchingDramaHeaderUI : public IngamePart<> {
public:
    FIELDS(m_DramaMissionLabel, m_DramaMissionClear)

protected:
    void OnEnter(IngameState state) override;

private:
    Need<Label> m_DramaMissionLabel;
    Need<Node> m_DramaMissionClear;
};

/// The top of a match on the board game: the medal that it would bring now.
class SugorokuPitchingHeaderUI : public IngamePart<> {
public:
    /// The sprite for so many crowns of four.
    static const char* MedalOf(const DramaScoreStatus& score);

    FIELDS(m_MissionLabel, m_MissionIcon)

protected:
    void OnEnter(IngameState state) override;

private:
    Need<Label> m_MissionLabel;
    Need<SpriteView> m_MissionIcon;
};

}  // namespace game::SlingPitching
