#pragma once

#include <functional>
#include <optional>

#include "game/batting/modes/Levelup2017_matchup.h"
#include "game/matchup/MatchupAreaScene.h"
#include "game/matchup/MatchupBonusBanner.h"
#include "game/matchup/MatchupEventBanner.h"
#include "game/matchup/MatchupScene.h"
#include "game/matchup/MatchupStageScene.h"
#include "game/matchup/MatchupTop.h"
#include "game/matchup/MatchupWorld3000MemHRUI.h"
#include "game/matchup/MatchupWorldChallengeUI.h"
#include "game/matchup/MatchupWorldRAUI.h"
#include "game/matchup/MatchupWorldScene.h"
#include "game/matchup/map/MatchupMapManager.h"
#include "game/ui/PreloadedScene.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "game/ui/tutorials/TutorialIds.h"
#include "toolkit/Panel.h"

namespace game {

class MatchupRAScene;
class MatchupStoryScene;
enum class SceneType : int;

/// The root of the quest: it keeps what the server has told, and changes between the list of
/// worlds, the map of a world's areas, an area's stages, and the training. Stages start from here.
///
/// While a stage is played the scene is kept as it is. It comes back with the stages of the area
/// that was played.
class MatchupSceneRoot : public PreloadedScene {
public:
    using Action = std::function<void()>;

    static void PreloadAction();
    /// The world with which the quest opens next; -1: the server chooses.
    static void SetStartWorldId(int worldId);

    void OnBegin() override;
    void OnDebugGui() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    void ChangeScene(MATCHUP_SCENE target);
    MATCHUP_SCENE CurrentMatchupScene() const { return m_curScene; }

    // What the player chooses

    void SelectWorld(int worldId);
    void SelectArea(int areaId);
    void SelectBonusArea(int areaId);
    void SelectStage(const MatchupData::Stage& stage, MatchupData::DIFFICULTY difficulty);
    void SelectRA();
    void GotoWorldSelect() { StartRoutine(FetchWorlds()); }
    void OnClickUpperBanner();
    void OnClickFooterMatchup();

    // Stories

    Routine ShowStory(MatchupData::Stage stage);
    /// The reply after a story or trivia was read for the first time: takes over how far the area
    /// is, and gives its rewards.
    std::vector<CommonData::IncentiveData> TakeReadReply(const MatchupData::Stage& stage,
                                                         const JSONElement& reply);
    /// One after the other.
    static Routine ShowRewards(std::string title, std::vector<CommonData::IncentiveData> rewards);

    // What the other parts ask

    MatchupData::World* GetCurWorld();  // null before the first reply
    MatchupData::Area* GetCurArea();
    bool EnableMapDragging() const;
    bool IsBannerTouch() const;
    /// The list of worlds has to be fetched again.
    void SetWorldDbrequest() { m_bRequestedWorld = false; }

    /// The bar with this screen's button marked; a press on that calls back.
    static void ShowFooter(Action sameSceneCallback);
    static void PlayMusic();

    FIELDS_OF(PreloadedScene, m_WorldScene, m_AreaScene, m_StageScene, m_RaUi, m_ChallengeUI,
              m_HRCountUI, m_AllWorldClear, m_WorldClear, m_WorldOpen, m_AreaClear,
              m_AllWorldClearTexture, m_WorldClearTexture, m_WorldOpenTexture, m_AreaClearTexture,
              m_EventBanner, m_TimeBonusBunner, m_UpperBannerButton, m_UpperBannerTexture,
              m_UpperBannerMaskPanel, m_AnniversaryEffectObj, m_MapManager)
    METHODS(MatchupSceneRoot, OnClickUpperBanner)

protected:
    void GameStart(const JSONElement& reply) override;

private:
    static bool IsInGame(SceneType type);

    // Requests

    Routine FetchWorlds();
    Routine FetchAreas();
    Routine FetchStages(int areaId);

    // Replies. False when the player has to go elsewhere, and is on his way.

    bool TakeAreas(const JSONElement& reply);
    bool TakeStages(const JSONElement& reply);
    bool TakeWorld();
    void SetupHeader();

    // Screens

    void ShowWorldSelect();
    void ShowAreaSelect();
    void SwitchTo(MATCHUP_SCENE target);
    void HideScene(MATCHUP_SCENE scene);
    void ShowWorldScene();
    void ShowWorldTutorials();
    void ShowAreaScene();
    Routine ShowNews();
    void ShowStageScene();
    void ShowUpperBanner();
    void ShowUpdates();
    void ShowAreaApperance();
    void ShowDifficultyUpdate();

    // Prologue and tutorials

    TutorialIds CurrentTutorialId() const;
    bool IsPrologue() const;  // it wasn't seen yet
    /// It comes next: the map stays covered until then.
    bool IsPrologueNext() const;
    Routine ShowPrologue();
    Routine ShowPrologueTutorial();
    bool IsShowQVXAnnounce() const;
    void ShowQVXAnnounce();
    Routine PlayStory(MatchupData::Stage stage);
    Routine OpenRA();

    // After a game

    void ReturnFromGame(const JSONElement& reply);
    static Ref<Texture> LoadPicture(const char* name);
    void LoadClearTexture();
    Routine ShowClear();
    Routine ShowClearInfoUI(MatchupData::CLEARTYPE type);
    Routine ShowLevelupDialog2017(MatchupData::CLEARTYPE type);

    // Before a game

    Routine ShowCureDialog(MatchupData::Stage stage, MatchupData::DIFFICULTY difficulty);
    Routine ShowItemBonusDialog();

    Ref<MatchupWorldScene> m_WorldScene;
    Ref<MatchupAreaScene> m_AreaScene;
    Ref<MatchupStageScene> m_StageScene;
    Need<MatchupWorldRAUI> m_RaUi;
    Need<MatchupWorldChallengeUI> m_ChallengeUI;
    Need<MatchupWorld3000MemHRUI> m_HRCountUI;
    Need<CommonInfoUI> m_AllWorldClear, m_WorldClear, m_WorldOpen, m_AreaClear;
    Need<PictureView> m_AllWorldClearTexture, m_WorldClearTexture, m_WorldOpenTexture,
        m_AreaClearTexture;
    Need<MatchupEventBanner> m_EventBanner;
    Need<MatchupBonusBanner> m_TimeBonusBunner;
    Need<Button> m_UpperBannerButton;
    Need<PictureView> m_UpperBannerTexture;
    Need<Panel> m_UpperBannerMaskPanel;
    Ref<Node> m_AnniversaryEffectObj;
    Need<MatchupMapManager> m_MapManager;

    Ref<MatchupStoryScene> m_StoryScene;  // these two come from their files when first needed
    Ref<MatchupRAScene> m_RAScene;

    MatchupData::Top m_Data;
    MATCHUP_SCENE m_curScene = MATCHUP_SCENE::NONE;
    int m_nWorldId = -1, m_nAreaID = -1;
    bool m_bNeedAreaDBRequest = false;
    bool m_bRequestedWorld = false;
    /// How far the area was when the player went into it.
    std::optional<MatchupData::Area::DifState> m_CurAreaDifData;
    std::optional<CommonData::EventData> m_UpperBannerCacheData;
    // Of the last reply with areas: the next one, of stages, hasn't got them.
    std::optional<MatchupData::Top::HRCountData> m_hrCount;
    std::optional<MatchupData::TimeBonus> m_timebonus;
};

}  // namespace game
