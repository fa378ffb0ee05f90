#pragma once

#include "engine/motion/ClipPlayer.h"
#include "game/app/MatchupPlayData.h"
#include "game/batting/modes/Levelup2016.h"

namespace game {

/// On the quest map, after an area or a world was cleared: first its banner, then the points.
class Levelup2017_matchup : public Levelup2016 {
public:
    void Show(const Growth& growth, LevelUpCloseCallback closeCallback,
              MatchupData::CLEARTYPE clearType);

    FIELDS_OF(Levelup2016, m_ClearAnimation, m_AreaClear, m_WorldClear, m_AllWorldClear, m_Content)

protected:
    void PlayInAnimation(Action callback) override;

private:
    Routine ShowClear(Action callback);
    void ShowBanner(const Ref<Node>& banner, const char* texture, bool shown);

    Need<ClipPlayer> m_ClearAnimation;
    Need<Node> m_AreaClear, m_WorldClear, m_AllWorldClear;  // each with a picture
    Need<Node> m_Content;                                   // the points
};

}  // namespace game
