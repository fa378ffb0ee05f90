/*
 * Runs a visit to the season: it loads each view's scene when first needed, switches between
 * views, and leads through matches and their results. The top's reply starts the visit; after that
 * ChangeView hides the current view and starts a routine that loads and fills the next. Replays
 * and results are laid over this by routines that wait for each other, so their steps come in
 * order. The views share the season's record, and a view must be loaded before it is fetched by
 * its type.
 */
#include "game/pennant/PennantRoot.h"

#include <algorithm>

#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/UtilJSON.h"
#include "game/pennant/Pennant_BattleRoot.h"
#include "game/pennant/matching/PennantMatching_Root.h"
#include "game/pennant/result/PennantResultView.h"
#include "game/pennant/top/Pennant_TopScene.h"
#include "game/resources/SoundManager.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PennantRoot)
PRELOAD_ACTION(PennantRoot)

using enum PennantViewType;

// The visit

void PennantRoot::PreloadAction() {
    PreloadBy<DBRequestPennant2016>(DBRequestType::TOP, game::DBRequest::Args());
}

void PennantRoot::onLeaveScene() {
    GUIOverlayManager::DialogForceClose();
    // The overlay may already be gone when the scene is left.
    if (const auto& overlay = GUIOverlayManager::I()) {
        overlay->GetHeaderUI()->Hide();
        overlay->GetFooterUI()->Hide();
    }
    m_BackImage->SetTexture(nullptr);
    m_Atlases.UnloadAtlas();
}

Routine PennantRoot::PennantTopStart(JSONElement reply) {
    // Looks into the raw reply, because FileOf needs the flag to choose the top's scene before
    // that scene gets the reply. It is cleared once the loading is done.
    PennantData::m_bMiracleSlot =
        reply.getElement("eventData").getElement("miracleSlot").isObject();
    co_await Load(TOP);
    PennantData::m_bMiracleSlot = false;
    GUIOverlayManager::SetPPVNoticeEnabled(true);
    m_eViewType = TOP;
    The<Pennant_TopScene>(TOP).Initialize(reply);
    notifyEndPrepareScene();
}

// Views

std::string_view PennantRoot::FileOf(PennantViewType type) const {
    switch (type) {
        case TOP:
            return PennantData::m_bMiracleSlot ? "PennantTop_Fruits" : "PennantTop2019";
        case VS:
            return "PennantMatching";
        case REPLAY:
            return "PennantReplay";
        case RESULT:
            return "PennantResult";
        case RECORD:
            return "PennantRecord";
        default:
            return "PennantRanking";
    }
}

Routine PennantRoot::Load(PennantViewType type) {
    // A loaded view is kept for the visit, so later calls return at once and its scene is added
    // only once.
    if (m_views.contains(type)) co_return;
    // Lives as long as this routine, so touches are held back while the scene loads.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    const std::string file(FileOf(type));
    const Ref<PennantView> view = co_await World::AddScene<PennantView>(file);
    view->m_cPennantRoot = this;
    m_views[type] = view;
}

/// The top does, once it has told its news, unless an earlier match has taken its place.
bool PennantRoot::GrowsOld() const {
    // A replay started from the top leaves the type at TOP but switches the view off, so the type
    // alone wouldn't do.
    if (m_eViewType != TOP) return false;
    const auto& top = The<Pennant_TopScene>(TOP);
    return top.Owner().Active() && !top.HasNews();
}

void PennantRoot::ChangeView(PennantViewType eNextViewType) {
    // Asking for the current view does nothing: it is neither hidden nor filled again.
    if (eNextViewType == m_eViewType) return;
    GUIOverlayManager::SetPPVNoticeEnabled(eNextViewType == TOP);
    if (m_views.contains(m_eViewType)) m_views[m_eViewType]->Hide();
    // Set before the routine starts, so a second call during the loading compares with the view to
    // come. NONE hides the old view and starts nothing.
    m_eViewType = eNextViewType;
    if (eNextViewType == VS) {
        StartRoutine(ShowMatching());
    } else if (eNextViewType != NONE) {
        StartRoutine(ShowView(eNextViewType));
    }
}

Routine PennantRoot::ShowView(PennantViewType type) {
    ChangeBackImage(type);
    co_await Load(type);
    co_await m_views[type]->Initialize();
    // For the top the cover is left as it is here.
    if (type != TOP) UncoverScreen();
}

Routine PennantRoot::ShowMatching() {
    const PennantData::EventData& events = m_Data.eventData;
    if (events.IsMiracleSlot()) {
        // Stored before the matching is asked for, so the gauge from before the match can still be
        // told after it.
        PennantData::m_befoureGauge = events.miracleSlot->nCurrentGauge();
        Debug::LogWarning("Set PennantData.m_befoureGauge = {}", PennantData::m_befoureGauge);
    }
    // While the slot runs, the home-run event is reported as 0, so at most one of the two states
    // is above 0.
    const int viewed = events.IsMiracleSlot() ? 0 : m_Data.GetViewStateMiracle_Matching();
    const game::DBRequest::Args wanted{
        {"type", m_Data.GetBattleType_ToWeb()},
        {"viewStateMiracle", viewed},
        {"viewStateMiracleSlot", m_Data.GetViewStatusMiracleSlot_Matching()}};
    const JSONElement matching = co_await DBRequest(DBRequestType::MATCHING, wanted);

    const JSONElement batting = UtilJSON::GetRecord(matching.getElement("eventData"), "miracle");
    const JSONElement slot = matching.getElement("eventData").getElement("miracleSlot");
    // The player has won an at-bat: that comes first.
    const bool hasSlot = slot.isObject();
    // The slot is asked first here too. With an at-bat due the scene changes and the matching view
    // isn't loaded on this path.
    if ((hasSlot ? slot : batting).getValueBool("isBatting")) {
        const SceneType replay =
            hasSlot ? SceneType::MIRACLESLOT_REPLAY : SceneType::MIRACLEHOMERUN_REPLAY_2016;
        SceneManager::I()->changeSceneToGame(replay, false, ScreenAnimation::Type::BLACK_FADE);
        co_return;
    }
    ChangeBackImage(VS);
    co_await Load(VS);
    auto& view = The<PennantMatching_Root>(VS);
    view.m_nBattleType = m_Data.m_SelectBattleType;
    view.GetJsonData(matching);
}

// Matches and their results

Routine PennantRoot::CoverForMatch() {
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    // The screen is covered before the loading, so the old view isn't seen waiting for it.
    co_await CoverScreen();
    co_await Load(REPLAY);
}

// Plays a new match, then shows its result and returns to the top. The user id is taken by value
// because the routine still needs it after its first wait.
Routine PennantRoot::ShowReplayView(int ntype, std::string nUserId) {
    co_await CoverForMatch();
    // Also makes the last step work: if the type stayed at TOP, ChangeView(TOP) would return at
    // once and the top would not be filled anew.
    ChangeView(NONE);
    auto& match = The<Pennant_BattleRoot>(REPLAY);
    co_await match.SetParam(ntype, nUserId);
    co_await ShowResultView(match.BattleId(), true);
    ChangeView(TOP);
}

// Shows an earlier match. The current type doesn't change: the view it came from is only switched
// off and on, so it keeps its contents. `from` must already be loaded.
Routine PennantRoot::ShowReplayView(int nBattleId, PennantViewType from) {
    co_await CoverForMatch();
    m_views[from]->Owner().SetActive(false);
    co_await The<Pennant_BattleRoot>(REPLAY).SetParam(nBattleId);
    m_views[from]->Owner().SetActive(true);
    PlayBGM(from == RESULT ? RESULT : TOP);
}

// Lays the result over the visit without making it the current view, and ends when the result's
// own routine does.
Routine PennantRoot::ShowResultView(int nBattleId, bool bAction) {
    ChangeBackImage(TOP);
    co_await Load(RESULT);
    auto& result = The<PennantResultView>(RESULT);
    result.Owner().SetActive(true);
    co_await result.Initialize(nBattleId, bAction);
    result.Owner().SetActive(false);
    PlayBGM(TOP);
    // Restores the picture of the current view. After a new match that is NONE, for which nothing
    // changes.
    ChangeBackImage(m_eViewType);
}

// Behind all views

void PennantRoot::ChangeBackImage(PennantViewType eTargetView) {
    const auto& events = m_Data.eventData;
    const auto show = [this](AssetBundleId bundle, const char* name, Colour colour) {
        AssetBundleManager::order()->LoadTexture(m_BackImage, bundle, name, {});
        m_BackImage->SetColour(colour);
    };
    const Colour dark = Colour{60 / 255.0f, 60 / 255.0f, 60 / 255.0f, 1};
    switch (eTargetView) {
        case TOP: {
            const auto& slot = events.miracleSlot;
            // The zone's own picture goes before the rush. The rush only darkens the usual one,
            // and only when `completeRouteAnimation` is 1.
            if (slot && slot->IsMiracleZone()) {
                return show(AssetBundleId::MIRACLE_SLOT, "bg_rush_slot", Colour::White);
            }
            const bool isRush =
                slot && slot->IsTobboRash() && slot->parameters.completeRouteAnimation == 1;
            return show(AssetBundleId::PENNANT2016, "pennant_top", isRush ? dark : Colour::White);
        }
        case VS:
            return show(AssetBundleId::PENNANT2016, "pennant_vs", Colour::White);
        case RECORD:
        case RANKING:
            return show(AssetBundleId::PENNANT2016, "pennant_other", Colour::White);
        // Replay, result and NONE keep the picture that is there.
        default:
            return;
    }
}

void PennantRoot::PlayBGM(PennantViewType eViewType) {
    if (eViewType == RESULT) {
        // The result's view must be loaded by now, as it plays its own music.
        The<PennantResultView>(RESULT).PlayBGM(0, 0);
    } else if (eViewType == TOP) {
        constexpr int LongStreak = 10;
        const auto& slot = m_Data.eventData.miracleSlot;
        const bool isBonus = slot && slot->IsMiracleZone();
        // A streak goes before the bonus: with 10 wins in a row "pennant_top2" plays even in the
        // zone, with 9 "miracleBonus" does.
        App::Sound()->PlayBGMById(m_Data.pennant.currentWinNum >= LongStreak ? "pennant_top2"
                                  : isBonus                                  ? "miracleBonus"
                                                                             : "pennant_top");
    }
}

// In this class DBRequest means this method, which is why the request type's arguments are written
// game::DBRequest::Args. A failed request goes to LeaveForNews, so callers such as ShowMatching
// handle only the answer.
ServerAnswer PennantRoot::DBRequest(DBRequestType eType, const game::DBRequest::Args& param) {
    return Ask<DBRequestPennant2016>(eType, param).OrElse(LeaveForNews);
}

}  // namespace game
