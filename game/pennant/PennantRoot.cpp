#include "game/pennant/PennantRoot.h"

#include <algorithm>

#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/net/NetworkManager.h"
#include "game/pennant/Pennant_BattleRoot.h"
#include "game/pennant/matching/PennantMatching_Root.h"
#include "game/pennant/result/PennantResultView.h"
#include "game/pennant/top/Pennant_TopScene.h"
#include "game/resources/SoundManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(PennantRoot)
PRELOAD_ACTION(PennantRoot)

namespace {

using enum PennantViewType;

void Uncover() {
    const auto& overlay = GUIOverlayManager::I();
    if (overlay->IsFrontFadeIn()) overlay->FrontScreenFadeOut(nullptr);
}

}  // namespace

void PennantView::Initialize(PennantRoot& cRoot, Action onShowCallback) {
    m_cPennantRoot = &cRoot;
    if (onShowCallback) onShowCallback();
}

// The visit

void PennantRoot::PreloadAction() {
    Preload([](const ReplyCallback& onReply, const ErrorCallback& onError) {
        NetworkManager::order().request<DBRequestPennant2016>().run(DBRequestType::TOP, {}, onReply,
                                                                    onError);
    });
}

void PennantRoot::onEnterScene() {
    StartRoutine(AwaitPreload(Bind(this, &PennantRoot::PennantTopStart)));
}

void PennantRoot::onLeaveScene() {
    GUIOverlayManager::DialogForceClose();
    if (const auto& overlay = GUIOverlayManager::I()) {
        overlay->GetHeaderUI()->Hide();
        overlay->GetFooterUI()->Hide();
    }
    m_BackImage->SetTexture(nullptr);
    m_AtlasManager.UnloadAtlas();
}

void PennantRoot::PennantTopStart(const std::string& reply) {
    PennantData::m_bMiracleSlot =
        static_cast<bool>(JSONElement(reply).getElement("eventData").getElement("miracleSlot"));
    With<Pennant_TopScene>(TOP, [this, reply](Pennant_TopScene& top) {
        PennantData::m_bMiracleSlot = false;
        GUIOverlayManager::SetPPVNoticeEnabled(true);
        m_eViewType = TOP;
        top.Initialize(reply, *this, [this] {
            PlayBGM(TOP);
            ChangeBackImage(TOP);
        });
        notifyEndPrepareScene();
    });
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

Ref<PennantView> PennantRoot::FindView(PennantViewType type) const {
    const auto found = m_views.find(type);
    return found == m_views.end() ? nullptr : found->second;
}

template <class View>
void PennantRoot::With(PennantViewType type, std::function<void(View&)> then) {
    StartRoutine(Open(
        type, [then = std::move(then)](PennantView& view) { then(dynamic_cast<View&>(view)); }));
}

Routine PennantRoot::Open(PennantViewType type, std::function<void(PennantView&)> then) {
    if (m_isLoading) co_await Until([this] { return !m_isLoading; });
    Ref<PennantView> view = FindView(type);
    if (!view) {
        m_isLoading = true;
        const std::string file(FileOf(type));
        view = co_await World::AddScene<PennantView>(file);
        m_views[type] = view;
        m_isLoading = false;
    }
    view->m_cPennantRoot = this;
    then(*view);
}

void PennantRoot::ChangeView(PennantViewType eNextViewType) {
    if (eNextViewType == m_eViewType) return;
    GUIOverlayManager::SetPPVNoticeEnabled(eNextViewType == TOP);
    if (const auto shown = FindView(m_eViewType)) shown->Hide();
    m_eViewType = eNextViewType;
    if (eNextViewType == VS) {
        RequestMatching();
    } else if (eNextViewType != NONE) {
        ShowView(eNextViewType);
    }
}

void PennantRoot::ShowView(PennantViewType type) {
    ChangeBackImage(type);
    With<PennantView>(type, [this, type](PennantView& view) {
        if (m_eViewType != type) return;  // he has gone on meanwhile
        view.Initialize(*this, [this, type] {
            if (type != TOP) return Uncover();
            PlayBGM(TOP);
            ChangeBackImage(TOP);
        });
    });
}

// The opponent

void PennantRoot::RequestMatching() {
    const PennantData::EventData& events = m_Data.eventData;
    if (events.IsMiracleSlot()) {
        PennantData::m_befoureGauge = events.miracleSlot->nCurrentGauge();
        Debug::LogWarning("Set PennantData.m_befoureGauge = {}", PennantData::m_befoureGauge);
    }
    const int batting = events.IsMiracleSlot() ? 0 : m_Data.GetViewStateMiracle_Matching();
    DBRequest(DBRequestType::MATCHING,
              {{"type", m_Data.GetBattleType_ToWeb()},
               {"viewStateMiracle", batting},
               {"viewStateMiracleSlot", m_Data.GetViewStatusMiracleSlot_Matching()}},
              Bind(this, &PennantRoot::OnMatching));
}

void PennantRoot::OnMatching(const std::string& reply) {
    const JSONElement matching(reply);
    const JSONElement events = matching.getElement("eventData");
    const JSONElement batting = events.getElement("miracle");
    const JSONElement slot = events.getElement("miracleSlot");
    // The player has won an at-bat: that comes first.
    if ((slot ? slot : batting) && (slot ? slot : batting).getValueBool("isBatting")) {
        const SceneType replay =
            slot ? SceneType::MIRACLESLOT_REPLAY : SceneType::MIRACLEHOMERUN_REPLAY_2016;
        return SceneManager::I()->changeSceneToGame(replay, false,
                                                    ScreenAnimation::Type::BLACK_FADE);
    }
    ChangeBackImage(VS);
    With<PennantMatching_Root>(VS, [this, matching](PennantMatching_Root& view) {
        if (m_eViewType != VS) return;
        view.m_nBattleType = m_Data.m_SelectBattleType;
        view.GetJsonData(matching);
    });
}

// Matches and their results

void PennantRoot::ShowReplayView(int ntype, const std::string& nUserId, Action onShowCallback,
                                 std::function<void(int)> onHideCallback) {
    Play(std::move(onShowCallback), std::move(onHideCallback),
         [ntype, nUserId](Pennant_BattleRoot& replay) { replay.SetParam(ntype, nUserId); });
}

void PennantRoot::ShowReplayView(int nBattleId, Action onShowCallback,
                                 std::function<void(int)> onHideCallback) {
    Play(std::move(onShowCallback), std::move(onHideCallback),
         [nBattleId](Pennant_BattleRoot& replay) { replay.SetParam(nBattleId); });
}

void PennantRoot::Play(Action onShowCallback, std::function<void(int)> onHideCallback,
                       std::function<void(Pennant_BattleRoot&)> start) {
    const auto onReady = [onShowCallback, onHideCallback, start](Pennant_BattleRoot& replay) {
        replay.m_ShowCallback = Uncover;
        replay.m_HideCallback = [onHideCallback](int battleId) {
            GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::PENNANT, nullptr);
            if (onHideCallback) onHideCallback(battleId);
        };
        start(replay);
        if (onShowCallback) onShowCallback();
        GUIOverlayManager::I()->GetFooterUI()->Hide();
    };
    GUIOverlayManager::I()->FrontScreenFadeIn(
        GUIOverlayManager::FADE_TYPE::BLACK,
        Bind(this, [this, onReady] { With<Pennant_BattleRoot>(REPLAY, onReady); }));
}

void PennantRoot::ShowResultView(int nBattleId, Action onHideCallback, bool bAction) {
    ChangeBackImage(TOP);
    With<PennantResultView>(RESULT, [=, this](PennantResultView& result) {
        const Ref<Node> node = &result.Owner();
        const auto onSelectReplay = Bind(this, [=, this] {
            node->SetActive(false);
            ShowReplayView(nBattleId, nullptr, Bind(this, [=, this](int) {
                               node->SetActive(true);
                               PlayBGM(RESULT);
                           }));
        });
        const auto onHide = Bind(this, [=, this] {
            if (onHideCallback) onHideCallback();
            PlayBGM(TOP);
            ChangeBackImage(m_eViewType);
            node->SetActive(false);
        });
        node->SetActive(true);
        result.Initialize(*this, nBattleId, bAction, onSelectReplay, nullptr, onHide);
    });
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
        default:
            return;
    }
}

void PennantRoot::PlayBGM(PennantViewType eViewType) {
    if (eViewType == RESULT) {
        if (const auto view = FindView(RESULT))
            view->Owner().Get<PennantResultView>()->PlayBGM(0, 0);
    } else if (eViewType == TOP) {
        constexpr int LongStreak = 10;
        const auto& slot = m_Data.eventData.miracleSlot;
        const bool isBonus = slot && slot->IsMiracleZone();
        App::Sound()->PlayBGMById(m_Data.pennant.currentWinNum >= LongStreak ? "pennant_top2"
                                  : isBonus                                  ? "miracleBonus"
                                                                             : "pennant_top");
    }
}

void PennantRoot::DBRequest(DBRequestType eType, game::DBRequest::Args param,
                            game::DBRequest::ReplyCallback onComplete,
                            game::DBRequest::ErrorCallback onFailed) {
    if (!onFailed) {
        onFailed = [](int, const std::string&) { SceneManager::I()->ForceChangeSceneToNews(); };
    }
    NetworkManager::order().request<DBRequestPennant2016>().run(eType, std::move(param),
                                                                std::move(onComplete), onFailed);
}

}  // namespace game
