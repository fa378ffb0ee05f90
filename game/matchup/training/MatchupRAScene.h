#pragma once

#include "game/Game.h"
#include "game/matchup/training/MatchupRAUI_AddReinforcement.h"
#include "game/matchup/training/MatchupRAUI_CharaChange.h"
#include "game/matchup/training/MatchupRAUI_SoulIn.h"
#include "game/matchup/training/MatchupRAUI_Top.h"
#include "game/matchup/training/RAData.h"
#include "toolkit/Atlas.h"

namespace game {

class MatchupSceneRoot;

/// The training of the quest's own cards, in the file "MatchupRA", which is added to the quest's
/// scene. It keeps the cards' record and changes between four screens.
class MatchupRAScene : public Component {
public:
    INNER_ENUM(SCENE, TOP = 0, SOULIN, ADD_REAINFORCE, CHARA_CHANGE, NONE)

    void OnWake() override;

    void SetRoot(const Ref<MatchupSceneRoot>& root) { m_SceneRoot = root; }

    void Show();
    void Hide();
    void ChangeScene(SCENE scene);
    void BackToMatchupScene();

    /// Reads the list of cards anew. While a reinforcement is bought, its screen stays.
    Routine DBRequestRA();
    /// Reads what further levels of the selected card cost.
    Routine DBReaquestGetList();
    /// Where a request of the screen on show has failed: to the one before it.
    void GoBack();

    MatchupData::RAData& Data() { return m_RAData; }
    /// The selected card. There is one while a screen shows.
    MatchupData::RAPlayer& Card() { return *m_RAData.GetRASelected(); }
    int GetSeason() const { return m_RAData.raSeason; }
    const RarityMaxLevels& GetRarityToMaxLevel() const { return m_RAData.rarityRankToMaxLevel; }

    static void ShowBackground(const Ref<PictureView>& view, const char* name);

    FIELDS(m_matchupRAAtlas, m_TopUI, m_SoulIn, m_AddReinforcementUI, m_CharaChangeUI)

private:
    void HideScreen(SCENE scene);
    void ShowBars();

    Ref<Atlas> m_matchupRAAtlas;
    Need<MatchupRAUI_Top> m_TopUI;
    Need<MatchupRAUI_SoulIn> m_SoulIn;
    Need<MatchupRAUI_AddReinforcement> m_AddReinforcementUI;
    Need<MatchupRAUI_CharaChange> m_CharaChangeUI;
    MatchupData::RAData m_RAData;
    SCENE m_eCurScene = SCENE::NONE;
    Ref<MatchupSceneRoot> m_SceneRoot;
};

}  // namespace game
