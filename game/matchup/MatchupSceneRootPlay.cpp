/*
 * Checks whether a chosen stage can be played now and, if so, leaves the choice in MatchupPlayData
 * and opens the game's scene. SelectStage stops at the first obstacle: too low a stamina limit,
 * too little stamina, or a bonus item that has run out. The last two start a routine that asks or
 * tells the player, after which the stage has to be chosen again unless the stamina has come back
 * by itself. Bonus areas take a shorter way through SelectBonusArea, with no stamina check.
 */
#include "game/app/Common.h"
#include "game/app/Debug.h"
#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/matchup/CureDialog.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/net/DBRequestUseItem.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/TutorialIds.h"

// The way from the quest into a game.

namespace game {

namespace {

using MatchupData::PLAYTYPE;

/// Undefined for what isn't played.
SceneType SceneOf(PLAYTYPE type) {
    switch (type) {
        case PLAYTYPE::NORMAL:
            return SceneType::BATTING_2016;
        case PLAYTYPE::BOSS:
            return SceneType::BATTING_BOSS_2016;
        case PLAYTYPE::TARGET:
            return SceneType::BATTING_TARGET_2016;
        case PLAYTYPE::COMBO:
            return SceneType::BATTING_COMBO_2016;
        case PLAYTYPE::MISSION:
            return SceneType::BATTING_MISSION_2016;
        case PLAYTYPE::MISSIONPITCHING:
            return SceneType::SLINGPITCHING_MATCHUP_MISSION;
        case PLAYTYPE::COMBOPITCHING:
            return SceneType::SLINGPITCHING_MATCHUP_COMBO;
        case PLAYTYPE::DRAMAPITCHING:
            return SceneType::SLINGPITCHING_MATCHUP_DRAMA;
        default:
            return SceneType::Undefined;
    }
}

void OpenGame(SceneType scene) {
    SceneManager::I()->changeScene(
        SceneManager::GetToGameArg(scene, ScreenAnimation::Type::BLACK_SHUTTER));
}

// The empty name is a signal: SelectStage tests the first character, and an item without a name
// brings no message when it ends.
const char* NameOf(CommonData::ExpItemBonusType type) {
    switch (type) {
        case CommonData::ExpItemBonusType::EXP_UP:
            return "経験値UPチケット";
        case CommonData::ExpItemBonusType::EXP_TO_SPIRITS:
            return "経験値変換チケット(気合魂)";
        case CommonData::ExpItemBonusType::EXP_TO_MATE:
            return "経験値変換チケット(メイト)";
        case CommonData::ExpItemBonusType::EXP_TO_MONEY:
            return "経験値変換チケット(マネー)";
        default:
            return "";
    }
}

}  // namespace

void MatchupSceneRoot::SelectStage(const MatchupData::Stage& stage,
                                   MatchupData::DIFFICULTY difficulty) {
    const auto& played = stage.GetDifficulty(difficulty);
    const MatchupData::World* world = GetCurWorld();
    if (!played || !world) return;
    // The limit is tested before the current stamina, since filling up to it would not be enough.
    // With a limit of 50, a stage that costs 60 is refused outright, while one that costs 30 at a
    // stamina of 20 brings up the cure dialog.
    if (m_Data.user.staminaMax() < played->stamina) {
        Tell(Common::Msg(MsgListEnum::TITLE_OUT_OF_STAMINA_MAX),
             Common::Msg(MsgListEnum::MESSAGE_OUT_OF_STAMINA_MAX));
        return;
    }
    if (m_Data.user.stamina() < played->stamina) {
        StartRoutine(ShowCureDialog(stage, difficulty));
        return;
    }
    const auto& item = m_Data.expitembonus;
    // This tap brings just the message. ShowItemBonusDialog then drops the item, so the next tap
    // gets past this test.
    if (item && *NameOf(item->GetExpItemType()) && item->IsOver()) {
        StartRoutine(ShowItemBonusDialog());
        return;
    }

    const SceneType scene = SceneOf(static_cast<PLAYTYPE>(played->stageType));
    // Tested before MatchupPlayData is written, so a stage of a type without a scene leaves the
    // earlier choice untouched.
    if (scene == SceneType::Undefined) return Debug::LogError("SelectStage Error playtype!!");
    MatchupPlayData::StageID = played->id;
    MatchupPlayData::WorldType = world->GetWorldType();
    MatchupPlayData::StageDifficulty = difficulty;
    MatchupPlayData::CurrentTeamId = world->teamId;
    constexpr int AreaWithBalls = 2;  // where the challenge world teaches their use
    const MatchupData::Area* area = GetCurArea();
    const bool teachesBalls = world->IsEventWorld() && area && area->GetGameNo() == AreaWithBalls;
    // Written for each stage, with 0 to wipe what an earlier game may have left.
    MatchupPlayData::battingTutorial =
        teachesBalls ? static_cast<int>(TutorialIds::EVENTWORLD_USEBRIXABALL) : 0;
    OpenGame(scene);
}

void MatchupSceneRoot::SelectBonusArea(int areaId) {
    if (m_curScene != MATCHUP_SCENE::AREA) {
        return Debug::LogWarning("unexpected scene type:{}", ToText(m_curScene));
    }
    m_nAreaID = areaId;
    MatchupPlayData::StageID = areaId;
    if (const MatchupData::World* world = GetCurWorld()) {
        MatchupPlayData::WorldType = world->GetWorldType();
    }
    MatchupPlayData::battingTutorial = 0;
    const MatchupData::Area* area = GetCurArea();
    // Without an area the type is taken as 0. Types other than STEPUP and SLOT open no game.
    const auto type = static_cast<MatchupData::BONUSTYPE>(area ? area->GetBonusType() : 0);
    if (type == MatchupData::BONUSTYPE::STEPUP) {
        OpenGame(SceneType::BATTING_BONUS_STEPUP_2016);
    } else if (type == MatchupData::BONUSTYPE::SLOT) {
        OpenGame(SceneType::BATTING_BONUS_SLOT_2016);
    } else {
        m_MapManager->ResetCamera();  // it had dived into the treasure
    }
}

// Stamina

Routine MatchupSceneRoot::ShowCureDialog(MatchupData::Stage stage,
                                         MatchupData::DIFFICULTY difficulty) {
    constexpr int light = 0, potion = 1;
    const Answer<int> answer;
    Dialog<CureDialog>()->Show(
        "スタミナ回復", "アイテムを使用しますか？\n回復缶Lightは半分回復、\n回復缶は全回復します。",
        {.has = m_Data.items.potionCount, .needs = 1},
        {.has = m_Data.items.potionLightCount, .needs = 1}, answer, true);
    const int choice = co_await answer;
    if (choice != light && choice != potion) co_return;
    // The stage is the routine's own copy, since the caller's may be gone by the time the answer
    // comes. The entry for the difficulty isn't tested again, as SelectStage has done so. If the
    // stage costs 20 and a stamina of 18 has grown to 20 meanwhile, no item is spent.
    if (m_Data.user.stamina() >= stage.GetDifficulty(difficulty)->stamina) {
        SelectStage(stage, difficulty);  // it has come back while the question was open
        co_return;
    }
    const int item = choice == light ? GameData::ITEM_POTION_LIGHT_ID : GameData::ITEM_POTION_ID;
    const JSONElement reply =
        co_await Ask<DBRequestUseItem>(item, "questPlay").OrElse(LeaveForNews);
    // The header is redrawn from the new data, but no game opens: half a fill may still be too
    // little, and the next tap goes through the checks again.
    m_Data.Deserialize(reply);
    SetupHeader();
    Tell("スタミナ回復", Common::Msg(MsgListEnum::DONE_HEAL));
}

/// The player counted on it: he hears that it is over before he plays without it.
Routine MatchupSceneRoot::ShowItemBonusDialog() {
    const std::string item = NameOf(m_Data.expitembonus->GetExpItemType());
    co_await Tell("アイテム効果", item + "の効果が終了しました。");
    m_Data.expitembonus.reset();
    m_TimeBonusBunner->Show(m_timebonus, {}, m_Data.guildAd);
}

}  // namespace game
