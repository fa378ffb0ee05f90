#pragma once

#include <array>
#include <string>

#include "engine/motion/ClipPlayer.h"
#include "game/matchup/RATrainingMenu.h"
#include "game/matchup/training/MatchupRACharaStatusUI.h"

namespace game {

class MatchupRAScene;

class MatchupRASPDialog : public RAParameterDialog {};
class MatchupRAGradeDialog : public RAParameterDialog {};

/// Five ways to spend spirits on the card beyond its levels.
class MatchupRAUI_AddReinforcement : public RATrainingMenu {
public:
    /// One of them, by RATraining. What a layout leaves out isn't shown.
    struct Panel {
        FIELDS(sprite, label, label2, num, mark, needNum, button)

        Need<SpriteView> sprite;
        Need<Label> label;
        Ref<Label> label2;  // why it is closed, where that is long
        Need<Label> num;    // steps done and possible
        Need<SpriteView> mark;
        Need<Label> needNum;
        Need<Button> button;
    };

    void SetMathcupRAScene(const Ref<MatchupRAScene>& scene) { m_MatchupRAScene = scene; }
    void Show(MatchupData::RAData& raData);
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    /// Which rise in rarity opens more steps, of a card that has taken all.
    static std::string NextRankText(int rarityRank, int season, bool isGrade);

    FIELDS(m_PossessionSoulNum, m_CharaStatusUI, m_Menu, m_Panel, m_BG, m_ImageFlashTexture,
           m_ImageFlashAnim)

protected:
    const PlayerInfo& Card() const override;
    const RATrainingStep* StepOf(RATraining training) const override;
    std::optional<Notice> ObstacleOf(RATraining training) const override;
    std::optional<Notice> QuestionOf(RATraining training) const override;
    Ref<RAParameterDialog> ChoiceOf(RATraining training) const override;
    void Send(RATraining training, int slot) override;

private:
    Routine Reinforce(RATraining training, int slot);
    /// Reads how far the card is, and shows it.
    Routine RequestList();
    Routine Renew();

    void ShowCard();
    void SetupList();
    void SetupPanel(RATraining training, const std::string& sprite, bool isOpen,
                    const std::string& reason, const std::string& maxText);
    void ClosePanel(const Panel& panel, const std::string& reason, bool isLong);

    Need<Label> m_PossessionSoulNum;
    Need<MatchupRACharaStatusUI> m_CharaStatusUI;
    Need<Node> m_Menu;
    std::array<Panel, 5> m_Panel;
    Need<PictureView> m_BG;
    Need<PictureView> m_ImageFlashTexture;
    Need<ClipPlayer> m_ImageFlashAnim;
    Ref<MatchupRAScene> m_MatchupRAScene;
};

}  // namespace game
