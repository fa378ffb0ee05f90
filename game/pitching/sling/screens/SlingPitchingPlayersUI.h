#pragma once

#include "game/batting/modes/PitchingInfo_2016.h"
#include "game/pitching/sling/IngamePart.h"

namespace game::SlingPitching {

/// Who bats, and who comes after him.
class SlingPitchingNextBatterUI : public IngamePart<> {
public:
    FIELDS(m_NextBatterUIRoot, m_batterNames, m_batterHands, m_batterLogos)

protected:
    void OnEnter(IngameState state) override;

private:
    void RefleshBatter();

    Need<Node> m_NextBatterUIRoot;
    std::vector<Ref<Label>> m_batterNames;
    std::vector<Ref<SpriteView>> m_batterHands, m_batterLogos;
};

/// The two who face each other.
class PlayersNameUI : public IngamePart<> {
public:
    FIELDS(m_root, m_pitcher, m_batter)

protected:
    void OnEnter(IngameState state) override;

private:
    void Show();

    Need<Node> m_root;
    Need<Label> m_pitcher, m_batter;
};

/// Speed and type of the last pitch.
class PitchingBallInfoUI : public IngamePart<> {
public:
    FIELDS(pitchingInfo)

protected:
    void OnEnter(IngameState state) override;

private:
    Need<PitchingInfo_2016> pitchingInfo;
};

}  // namespace game::SlingPitching
