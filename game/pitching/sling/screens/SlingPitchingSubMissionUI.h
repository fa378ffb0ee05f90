#pragma once

#include "game/pitching/sling/IngamePart.h"
#include "toolkit/Label.h"
#include "toolkit/Widget.h"

namespace game::SlingPitching {

/// A row with an extra goal: what it is, how far it is, its crown.
struct SubMissionUIElement {
    FIELDS(root, mission, progress, clearIcon)

    void Show(const SlingPitchingMissionData& data, int count) const;
    void SetColour(Colour colour) const;

    Need<Node> root;
    Need<Label> mission, progress;
    Need<Widget> clearIcon;
};

/// The extra goals, shown from the first pitch on, and new after each.
class SubMissionUIBase : public IngamePart<> {
public:
    FIELDS(m_root, m_SubMissionUI)

protected:
    void OnEnter(IngameState state) override;
    virtual void Reflesh(const DramaScoreStatus& score) = 0;

    Need<Node> m_root;
    std::vector<SubMissionUIElement> m_SubMissionUI;
};

/// Those of a match: yellow while they are met.
class SlingPitchingSubMissionUI : public SubMissionUIBase {
private:
    void Reflesh(const DramaScoreStatus& score) override;
    static void PlayGetCrownAnimation(const SubMissionUIElement& row);
};

/// Those of the board game: the row of the medal that is within reach is lit.
class SugorokuSubMissionUI : public SubMissionUIBase {
private:
    void Reflesh(const DramaScoreStatus& score) override;
};

}  // namespace game::SlingPitching
