#pragma once

#include <array>
#include <utility>
#include <vector>

#include "game/events/boardgame/board/PanelManager.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

class MainScene;

/// Base of both: the pictures of the squares ahead, nearest first. They come and go by clips.
class SquaresAheadDialog : public SugorokuDialog {
public:
    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;

    FIELDS_OF(UtilUIDialogBase, m_PanelsInfo)

protected:
    /// Returns how many there are.
    int ShowSquares(const MainScene& scene);

private:
    std::vector<Ref<SpriteView>> m_PanelsInfo;
};

/// The wheel that moves the piece: by luck for one medal, or to a chosen square for four.
class RouletteDialog : public SquaresAheadDialog {
public:
    /// By steps, from 1 on: the angles at which the wheel may stop, in degrees.
    static constexpr std::array ROULETTE_ROTATION{
        std::pair(245.0f, 355.0f), std::pair(5.0f, 115.0f), std::pair(125.0f, 235.0f)};
    static constexpr int ChosenPrice = 4;  // medals

    void Show(MainScene& mainScene);
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(SquaresAheadDialog, m_Roulette, m_CloseButton)

private:
    Routine Choose();
    Routine Play(int step);
    Routine SpinRoulette(int count);

    Need<SpriteView> m_Roulette;
    Need<Node> m_CloseButton;
    Ref<MainScene> m_MainScene;
    bool m_IsAnimation = false;  // it is asked for, or turns
};

/// Answers the number of steps to the chosen square.
class RouletteSelectDialog : public SquaresAheadDialog {
public:
    Answer<int> Show(const MainScene& mainScene);
    void DoOpenCallback() override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(SquaresAheadDialog, m_Buttons)

private:
    std::vector<Ref<SpriteView>> m_Buttons;
    int m_usable = 0;
};

}  // namespace game::SugorokuGame
