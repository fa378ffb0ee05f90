#pragma once

#include <optional>
#include <vector>

#include "game/events/boardgame/board/Panel.h"

namespace game::SugorokuGame {

/// The squares of the present stage, in pages. The board calls a page's number the stage number.
class PanelManager : public Component {
public:
    using Squares = std::vector<Ref<Panel>>;

    /// Builds all pages anew, out of sight.
    void Init(SugorokuGame::GameManager& manager);

    // A page comes and goes square by square.

    void Show(int stageNum);
    void Hide(int stageNum);
    void ShowNextStage(int stageNum);  // with the piece on its first square

    // The stage that was left, from the page on where the piece stood

    void ShowPrev();
    void HidePrev();

    /// The records name the next stage already, where a flight leads after this turn.
    bool IsLeavingStage() const;
    int PageCount() const { return static_cast<int>(m_Panels.size()); }
    /// Where the piece stands, as far as the squares were built.
    int PageOfPiece() const { return m_pageOfPiece; }
    /// Empty for a page that there isn't.
    const Squares& GetAllPanels(int stageNum) const;
    const Squares& GetPrevPanels() const { return m_PrevPanels; }
    int GetNowIndex() const;         // in the present page; -1: the piece isn't there
    Ref<Panel> GetNowPanel() const;  // or none
    /// Up to three squares ahead of the piece, also on the next page. None when it isn't there.
    std::optional<Squares> GetPanelsForward(int stageNum) const;

    SugorokuGame::GameManager& GameManager() const { return *m_Manager; }

    FIELDS(m_PanelBase)

private:
    Ref<Panel> MakeSquare(const TopPanelInfo& info, size_t number, Node& parent, float height,
                          bool isHere);
    Routine InTurn(Squares squares, void (Panel::*move)());

    Need<Node> m_PanelBase;
    std::vector<Squares> m_Panels;
    std::vector<Ref<Node>> m_pages;
    Squares m_PrevPanels;
    int m_pageOfPiece = 0;
    int m_stageId = 0;  // whose squares these are; 0: none yet
    Ref<SugorokuGame::GameManager> m_Manager;
};

}  // namespace game::SugorokuGame
