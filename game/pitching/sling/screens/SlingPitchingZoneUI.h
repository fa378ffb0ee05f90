#pragma once

#include "game/pitching/sling/IngamePart.h"
#include "game/pitching/sling/actors/CourceLineUI.h"

namespace game::SlingPitching {

// What hangs in the air over the plate.

class SlingPitchingStrikeZoneUI : public IngamePart<> {
public:
    FIELDS(m_StrikeZone)

protected:
    void OnEnter(IngameState state) override;

private:
    Need<Node> m_StrikeZone;
};

/// The circle in which the batter reaches the ball, with a ring for each thing that he may do to
/// it.
class SlingPitchingDangerZoneUI : public IngamePart<> {
public:
    FIELDS(m_ZoneRoot, m_ZonePartitionList, m_BatIconTr)

protected:
    void OnEnter(IngameState state) override;
    void OnState(IngameState state) override;

private:
    void Show(bool isShown);
    void SetIconPartition();
    void SetZonePosition();

    Need<Node> m_ZoneRoot;
    std::vector<Ref<Node>> m_ZonePartitionList;  // as wide as the strike zone, at scale 0.5
    Need<Node> m_BatIconTr;
};

/// A ball where the player aims.
class SlingPitchingTouchBallIconUI : public IngamePart<> {
public:
    FIELDS(m_ballIcon, m_ballIconFx)

protected:
    void OnEnter(IngameState state) override;
    void OnState(IngameState state) override;

private:
    void Show(bool isShown, bool isLit);

    Need<Node> m_ballIcon, m_ballIconFx;
};

/// The way that the ball will take. Its colour tells what the batter would do to it.
class SlingPitchingCourseLineUI : public IngamePart<> {
public:
    FIELDS(m_Line)

protected:
    void OnEnter(IngameState state) override;
    void OnState(IngameState state) override;

private:
    void HideLine();
    void SetCurveLineIfDirty();
    void RefleshCourseColor();

    Need<CourceLineUI> m_Line;
    EPITCHTYPE m_CachedEPitchTypeForDirty = EPITCHTYPE::NONE;  // for which it is drawn
};

}  // namespace game::SlingPitching
