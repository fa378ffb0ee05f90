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

/// The extra goals of a match: yellow while they are met.
class SlingPitchingSubMissionUI : public IngamePart<> {
public:
    FIELDS(m_root, m_SubMissionUI)

protected:
    void OnEnter(IngameState state) override;

private:
    void Reflesh();
    static void PlayGetCrownAnimation(const SubMissionUIElement& row);

    Need<Node> m_root;
    std::vector<SubMissionUIElement> m_SubMissionUI;
};

/// Those of the board game: the row of the medal that is within reach is lit.
class SugorokuSubMissionUI : public IngamePart<> {
public:
    FIELDS(m_root, m_SubMissionUI)

protected:
    void OnEnter(IngameState state) override;

private:
    void Reflesh();

    Need<Node> m_root;
    std::vector<SubMissionUIElement> m_SubMissionUI;
};

}  // namespace game::SlingPitching
