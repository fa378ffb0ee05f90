#pragma once

#include "game/pitching/sling/IngamePart.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::SlingPitching {

/// Count, runners and runs of a match. It shows a pitch a moment after it was called.
class SlingPitchingScoreBoardUI : public IngamePart<> {
public:
    void ShowAll();  // as it stands now
    Node& Root() const { return *m_root; }

    FIELDS(m_root, m_lstRunner, m_lstBall, m_lstStrike, m_lstOut, m_scoreMy, m_scoreEnemy)

protected:
    void OnEnter(IngameState state) override;

private:
    void SetScoreParam(const DramaScoreStatus& score);
    void SetCountParam(const DramaScoreStatus& score);

    Need<Node> m_root;
    std::vector<Ref<Node>> m_lstRunner, m_lstBall, m_lstStrike, m_lstOut;
    Need<Label> m_scoreMy, m_scoreEnemy;
};

/// The balls that are left; the row empties from its end.
class SlingPitchingRemainBallUI : public IngamePart<> {
public:
    /// False when the game has more balls than the row has places: then it never shows.
    bool HasRoom() const;
    void ShowBalls(int count);
    Node& Root() const { return *m_RemainBallUIRoot; }
    float Middle() const;  // of its places, from its node to the right
    /// The one that is thrown next; none when that isn't shown.
    Ref<Node> NextBall() const;

    FIELDS(m_RemainBallUIRoot, m_RemainBalls, m_RemainBallBases)

protected:
    void OnEnter(IngameState state) override;

private:
    void Init();
    void MarkOnCurrentBall();
    void MarkOffCurrentBall();
    void TweenOutCurrentBall();

    Need<Node> m_RemainBallUIRoot;
    std::vector<Ref<Node>> m_RemainBalls, m_RemainBallBases;  // each in its place
};

/// A balloon over the next ball, with the medal that the game would bring now.
class SugorokuPitchingSubmissionMarker : public IngamePart<> {
public:
    FIELDS(m_RemainBall, m_FukidashiAnchor, m_Icon)

protected:
    void OnEnter(IngameState state) override;

private:
    Need<SlingPitchingRemainBallUI> m_RemainBall;
    Need<Node> m_FukidashiAnchor;
    Need<SpriteView> m_Icon;
};

}  // namespace game::SlingPitching
