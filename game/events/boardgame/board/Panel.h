#pragma once

#include "engine/graphics/Renderer.h"
#include "game/events/boardgame/board/PanelActions.h"

namespace game::SugorokuGame {

class GameManager;
class PanelManager;

/// A square of the board: a tile with a picture, and a copy of it that pops up when the piece stops
/// there.
class Panel : public PanelActions {
public:
    void Init(int id, int spriteId, SugorokuGame::PanelManager& owner, bool isHere);

    void Show();  // falls onto the board from where it stands
    void Hide();

    bool IsHere() const { return m_IsHere; }  // the piece
    int ID() const { return m_Id; }
    int SpriteID() const { return m_SpriteId; }
    void SetNowPosition() { m_IsHere = true; }

    void OnPieceAnimation();  // the piece is on its way here
    void LeavePieceAction();
    /// The piece has stopped here: ends when its roulette event has.
    Routine StopPieceAction();

    void ShowPopPanelAnimation();
    void HidePopPanelAnimation();

    FIELDS(m_PopPanel)

protected:
    MainScene& Scene() const override;
    int SquareId() const override { return m_Id; }

private:
    void PutPopPanelAway();
    void Dip(float delay, std::function<void()> onStart);

    Need<Node> m_PopPanel;
    Ref<SugorokuGame::PanelManager> m_PanelManager;
    bool m_IsHere = false;
    int m_Id = 0;
    int m_SpriteId = 0;
};

}  // namespace game::SugorokuGame
