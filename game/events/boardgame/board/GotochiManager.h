#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"

namespace game::SugorokuGame {

/// A picture of something for which a stage is known, on a board that stands on the map.
class Gotochi : public Component {
public:
    void Init(int id, int stageId);

    void Show();  // falls from where it stands
    void Hide();
    void SlideIn();  // from the right
    void SlideOut();
};

/// The specialities of the present stage: some for each view of its squares.
class GotochiManager : public Component {
public:
    using Group = std::vector<Ref<Gotochi>>;

    void Init();

    // Those of a view; not all have some.

    void Show(int page);
    void Hide(int page);
    void SlideIn(int page);
    void SlideOut(int page);
    const Group& GetAllGotochi(int page) const;

    // Of the stage that was left

    void ShowPrev();
    void HidePrev();

    FIELDS(m_PanelBase)

private:
    Ref<Gotochi> Make(const TopGotochiInfo& info, size_t number, int stageId, Node& parent,
                      float height);
    Routine InTurn(Group group, void (Gotochi::*move)(), float seconds);

    Need<Node> m_PanelBase;
    std::vector<Group> m_GotochiList;
    std::vector<Ref<Node>> m_groups;
    Group m_PrevGotochiList;
};

}  // namespace game::SugorokuGame
