/*
 * Shows an area's playable stages as a scrolling list, the last one on top, and passes taps on to
 * m_StageScene. Show resets the view, and Setup then settles the difficulty before backgrounds,
 * rows and header read it. Rows are kept and reused from one area to the next. A new difficulty is
 * stored first and reaches the rows through a clip that calls back into ChangeDifficulty for each
 * of them. Taps do nothing while the scene changes or touches are blocked.
 */
#include "game/matchup/MatchupStageListUI.h"

#include <algorithm>

#include "engine/motion/ClipPlayer.h"
#include "game/app/Debug.h"
#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/matchup/MatchupStageScene.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/AddChild.h"
#include "toolkit/TweenAlpha.h"

namespace game {

COMPONENT(MatchupStageListUI)

using MatchupData::DIFFICULTY;

namespace {

constexpr const char* RowName = "StageListItem_Select";

}  // namespace

// Showing

void MatchupStageListUI::Show(const MatchupData::Area& data, int nTeamId, bool bEventWorld) {
    m_Frames->SetLocalScale(Vec3(1));  // the out clip may have left it small
    m_ScrollView->ResetPosition();
    m_IsViewStandard = true;
    Owner().SetActive(true);
    Setup(data, nTeamId, bEventWorld);
    PlayInAnimation(nullptr);
    LoadBackgrounds(bEventWorld);
    m_ItemListButton->SetActive(true);
}

void MatchupStageListUI::Setup(const MatchupData::Area& data, int nTeamId, bool bEventWorld) {
    m_AreaID = data.id;
    if (bEventWorld) CurrentDifficulty = DIFFICULTY::NORMAL;
    m_EventWorldBG->SetAlpha(bEventWorld ? 1 : 0);
    // m_BG is indexed by the value of the difficulty, so its order must follow the enum;
    // ChangeDifficulty relies on the same.
    for (size_t i = 0; i < m_BG.size(); ++i) {
        const bool isCurrent = static_cast<size_t>(CurrentDifficulty) == i;
        TweenAlpha::Start(m_BG[i]->Owner(), 0, !bEventWorld && isCurrent ? 1 : 0);
    }
    SetListData(data.stage);
    m_StageListHeader->Setup(data, nTeamId, CurrentDifficulty);
    m_StageListHeader->OfferDifficulties(!bEventWorld);
}

void MatchupStageListUI::CreateListItem(size_t count) {
    while (m_CachedItemList.size() < count) {
        Node& original = m_ListItemBase->Owner();
        // The base row is the first row itself, and copies are made only from the second on. The
        // list never shrinks: going from 3 stages to 5 adds two rows, and going back to 3 hides
        // them.
        Node& row = m_CachedItemList.empty() ? original : AddChild(m_ScrollView->Owner(), original);
        m_CachedItemList.push_back(row.Get<MatchupStageListItem>());
        m_CachedItemList.back()->SetParentStageListUI(this);
        if (m_CachedItemList.size() > 1) SetUIButton(row);
    }
}

void MatchupStageListUI::SetListData(const std::vector<MatchupData::Stage>& stages) {
    std::vector<MatchupData::Stage> shown;
    std::ranges::copy_if(stages, std::back_inserter(shown), &MatchupData::Stage::IsPlayable);
    std::ranges::reverse(shown);
    // At least one row, so that with nothing to show the base row is still in the list and gets
    // hidden below.
    CreateListItem(std::max<size_t>(shown.size(), 1));
    Vec3 place = m_ListItemFirstPos->LocalPosition();
    for (size_t i = 0; i < m_CachedItemList.size(); ++i) {
        MatchupStageListItem& row = *m_CachedItemList[i];
        row.Owner().SetActive(i < shown.size());
        if (i >= shown.size()) continue;
        row.SetupData(shown[i], CurrentDifficulty);
        row.Owner().SetName(fmt::format("{}{:02}", RowName, i));
        row.Owner().SetLocalPosition(place);
        // Height() depends on the stage just set up. Starting at y = 0, a row of 158 and a story
        // of 100 put the next ones at -158 and -258.
        place.y -= row.Height();
    }
    // SetupData has put the rows back to the standard view, so the list's own view is applied once
    // more.
    ChangeViewMode(m_IsViewStandard);
    m_ScrollView->ResetPosition();
}

void MatchupStageListUI::LoadBackgrounds(bool bEventWorld) {
    constexpr std::array names{"stage_day", "stage_evening", "stage_night"};
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    const auto load = [&](const Ref<PictureView>& picture, const char* name) {
        // A picture that has its texture isn't loaded again when the list is shown anew.
        if (!picture->GetTexture()) {
            bundles->LoadTexture(picture, AssetBundleId::MATCHUP2016, name, {});
        }
    };
    if (bEventWorld) return load(m_EventWorldBG, "event_world_bg");
    for (size_t i = 0; i < std::min(m_BG.size(), names.size()); ++i) load(m_BG[i], names[i]);
}

void MatchupStageListUI::RefreshStage(const MatchupData::Stage& stage) {
    for (const Row& row : m_CachedItemList) {
        // Matching rows are filled where they stand and not moved, so this counts on the stage
        // keeping its kind, and with it its height.
        if (row->StageData() != stage) continue;
        row->SetupData(stage, CurrentDifficulty);
        row->ChangeMainView(m_IsViewStandard);
    }
}

void MatchupStageListUI::RefreshDifficultyState(const MatchupData::Area::DifState& states) {
    m_StageListHeader->SetupDifficultyState(states);
}

void MatchupStageListUI::ReleaseTexture() {
    for (const auto& picture : m_BG) UtilSystem::ReleaseTexture(picture, false);
    UtilSystem::ReleaseTexture(m_EventWorldBG, false);
    for (const Row& row : m_CachedItemList) row->ReleaseTexture();
}

// Changing what the rows show

void MatchupStageListUI::ChangeViewMode(bool isStandard) {
    for (const Row& row : m_CachedItemList) {
        if (row->Owner().Active()) row->ChangeMainView(isStandard);
    }
}

void MatchupStageListUI::ChangeDifficulty(MatchupStageListItem& item) {
    if (!item.Owner().ActiveInTree()) return;
    // The copy matters: SetupData assigns to the row's cached stage, and without it source and
    // target would be the same object.
    item.SetupData(MatchupData::Stage(item.StageData()), CurrentDifficulty);
    item.ChangeMainView(m_IsViewStandard);
}

void MatchupStageListUI::ChangeDifficulty(DIFFICULTY difficulty) {
    // Stored before the clips start, as they call back for each row in their middle and read it
    // then.
    const DIFFICULTY before = std::exchange(CurrentDifficulty, difficulty);
    Debug::Log("CurrentDifficulty = {}", ToText(difficulty));
    PlayRowClip("StageListItemChangeDifficultyView");
    if (before == difficulty) return;
    // The old sky fades out over the new one.
    const Ref<PictureView>& old = m_BG.at(static_cast<size_t>(before));
    const Ref<PictureView>& next = m_BG.at(static_cast<size_t>(difficulty));
    old->SetDepth(-1);
    next->SetDepth(-2);
    TweenAlpha::Start(next->Owner(), 0, 1);
    // The new sky is opaque at once beneath, so no gap shows. The old one is put back to full
    // first, since an earlier fade may have left it part-way.
    old->SetAlpha(1);
    TweenAlpha::Start(old->Owner(), 0.5f, 0);
}

void MatchupStageListUI::PlayRowClip(const char* clip) {
    for (const Row& row : m_CachedItemList) {
        if (!row->Owner().Active() || !row->StageData().IsPlayed()) continue;
        if (const auto player = row->Get<ClipPlayer>()) player->Play(clip);
    }
}

// Holds off OnClickMisc until the rows have turned; a second press would otherwise switch view or
// difficulty in the middle of a clip.
bool MatchupStageListUI::IsPlayListItemAnimating() const {
    return std::ranges::any_of(m_CachedItemList, [](const Row& row) {
        const auto player = row->Get<ClipPlayer>();
        return row->Owner().Active() && player && player->Playing();
    });
}

// Taps

bool MatchupStageListUI::IsBusy() {
    return SceneManager::I()->IsSceneChanging() || GUIOverlayManager::I()->IsActiveBlockTouch();
}

void MatchupStageListUI::OnClickSelect(const Ref<Node>& obj, int) {
    if (!obj->Name().starts_with("StageListItem_")) return;
    GuiSoundHelper::PlayOKSound();
    const auto row = obj->Get<MatchupStageListItem>();
    if (!row) return Debug::LogError("stageListItem is null.");
    const MatchupData::Stage stage = row->StageData();
    // The sound has already played, but a reset that isn't completed, or a played stage without
    // the current difficulty, goes no further.
    if (stage.IsMatchupReset() && !stage.normal->IsCompleted()) return;
    if (stage.IsPlayed() && !stage.GetDifficulty(CurrentDifficulty)) return;
    if (!IsBusy()) m_StageScene->SelectStage(stage, CurrentDifficulty);
}

void MatchupStageListUI::OnClickBack(const Ref<Node>& obj) {
    if (IsBusy() || obj->Name().find("Background") != std::string::npos) return;
    GuiSoundHelper::PlayNoSound();
    ForceOnClickBack();
}

void MatchupStageListUI::ForceOnClickBack() {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // The callback carries the hold, so touches stay held after this method returns, until the out
    // clip has ended. They are let go before OnClosed leaves the list.
    PlayOutAnimation(Bind(this, [this, touches] {
        touches.LetGo();
        OnClosed();
    }));
}

void MatchupStageListUI::OnClosed() {
    m_StageScene->BackToAreaSelect();
}

void MatchupStageListUI::OnClickMisc(const Ref<Node>& obj) {
    if (IsPlayListItemAnimating() || IsBusy()) return;
    const std::string& name = obj->Name();
    if (name == "StageButtonStatus") {
        GuiSoundHelper::PlayOKSound();
        m_IsViewStandard = !m_IsViewStandard;
        PlayRowClip(m_IsViewStandard ? "StageListItemChangeStandardView"
                                     : "StageListItemChangeRewardsView");
    } else if (name.find("DifficultyButton") != name.npos) {
        GuiSoundHelper::PlayOKSound();
        // A press that matches no button gives back the current difficulty; the row clips then
        // still play, but the backgrounds stay.
        ChangeDifficulty(m_StageListHeader->SwitchDifficultyButton(*obj, CurrentDifficulty));
    } else if (name == "ItemListButton") {
        GuiSoundHelper::PlayOKSound();
        GameData::BackAreaID_UseExpItem = m_AreaID;
        OpenPage("/menu/questitem");
    }
}

}  // namespace game
