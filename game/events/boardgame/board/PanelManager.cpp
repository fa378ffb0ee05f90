/*
 * Builds the squares of the present stage page by page, shows and hides them, and finds the one
 * with the piece. Init reads the records and gives each square a link back here, so it has to run
 * before the lookups that ask the GameManager for the present page. Where the piece stands is kept
 * in the squares' own flags, and GetNowIndex searches for it anew on each call. The squares of the
 * stage that was left are a separate list, which these lookups don't see.
 */
#include "game/events/boardgame/board/PanelManager.h"

#include <algorithm>
#include <functional>

#include "game/app/SoundCalls.h"
#include "game/events/boardgame/board/GameManager.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(SugorokuGame::PanelManager)

}  // namespace game

namespace game::SugorokuGame {

namespace {

constexpr float Above = 5;  // where squares wait

}  // namespace

void PanelManager::Init(SugorokuGame::GameManager& manager) {
    // Set before any square is made, as squares reach the scene through it.
    m_Manager = &manager;
    // Stopped before the pages go, so that no routine moves a square that was destroyed.
    StopRoutines();
    for (const auto& page : m_pages) World::Destroy(page);
    m_pages.clear();
    m_Panels.clear();
    // Page 0 also stands for a piece that is on no square.
    m_pageOfPiece = 0;

    const TopData& top = SugorokuGameData::Top();
    const TopStage& stage = top.stage;
    m_stageId = stage.stageId;
    // What doesn't fill a page is left out; a short list ends the way earlier.
    const int whole = stage.totalCount / stage.viewCount * stage.viewCount;
    // With 20 squares in pages of 6, whole is 18; if the list has only 15, the last page gets 3.
    const int count = std::min(whole, static_cast<int>(stage.panelInfo.size()));
    // Positions count from 1 and indexes from 0. Position 0 gives -1, which matches no square, and
    // one beyond the end falls on the last square: 25 of 18 gives 17, on page 17 / 6 = 2.
    const int here = std::min(top.userData.position, count) - 1;
    for (int i = 0; i < count; ++i) {
        if (i % stage.viewCount == 0) {
            m_pages.push_back(&Owner().AddChild(fmt::format("Stage{:02}", m_pages.size())));
            m_Panels.emplace_back();
        }
        m_Panels.back().push_back(
            MakeSquare(stage.panelInfo[i], i, *m_pages.back(), Above, i == here));
    }
    if (here > 0) m_pageOfPiece = here / stage.viewCount;
}

Ref<Panel> PanelManager::MakeSquare(const TopPanelInfo& info, size_t number, Node& parent,
                                    float height, bool isHere) {
    Node& square = AddChild(parent, *m_PanelBase);
    square.SetName(fmt::format("Panel{:02}", number));
    square.SetPosition({info.x, height, info.z});
    const Ref<Panel> panel = square.Get<Panel>();
    panel->Init(info.id, info.imageId, *this, isHere);
    return panel;
}

// Coming and going

Routine PanelManager::InTurn(Squares squares, void (Panel::*move)()) {
    // One square starts in each frame, which makes the page ripple. The list is a copy, so it
    // lasts as long as the routine does.
    for (const auto& square : squares) {
        std::invoke(move, *square);
        co_await NextFrame();
    }
}

void PanelManager::Show(int stageNum) {
    SoundCalls::PlaySE("square1", 1);
    StartRoutine(InTurn(GetAllPanels(stageNum), &Panel::Show));
}

void PanelManager::Hide(int stageNum) {
    SoundCalls::PlaySE("square2", 1);
    StartRoutine(InTurn(GetAllPanels(stageNum), &Panel::Hide));
}

void PanelManager::ShowNextStage(int stageNum) {
    Show(stageNum);
    const Squares& squares = GetAllPanels(stageNum);
    // Only sets the flag here. The square that was left clears its own in LeavePieceAction.
    if (!squares.empty()) squares.front()->SetNowPosition();
}

void PanelManager::ShowPrev() {
    const TopResult& result = SugorokuGameData::Top().result;
    const TopStage& stage = result.prevStage;
    Node& parent = Owner().AddChild("PrevStage");
    SoundCalls::PlaySE("square1", 1);
    // Pages of 6 and page 1 start at index 6. The numbers in the names go on from there, and all
    // later pages share one parent.
    const size_t first =
        static_cast<size_t>(std::max(stage.viewCount * result.GetPrevNowStage(), 0));
    for (size_t i = first; i < stage.panelInfo.size(); ++i) {
        // The position counts from 1, so position 8 is index 7.
        const bool isHere = static_cast<int>(i) + 1 == result.prevPosition;
        m_PrevPanels.push_back(MakeSquare(stage.panelInfo[i], i, parent, 0, isHere));
        m_PrevPanels.back()->Show();
    }
}

void PanelManager::HidePrev() {
    SoundCalls::PlaySE("square2", 1);
    StartRoutine(InTurn(m_PrevPanels, &Panel::Hide));
}

// Where is what

bool PanelManager::IsLeavingStage() const {
    // Compares the stage that was built with the one in the records. Before Init the id is 0, and
    // nothing counts as leaving.
    return m_stageId != 0 && m_stageId != SugorokuGameData::Top().stage.stageId;
}

const PanelManager::Squares& PanelManager::GetAllPanels(int stageNum) const {
    static const Squares none;
    return stageNum >= 0 && stageNum < PageCount() ? m_Panels[stageNum] : none;
}

int PanelManager::GetNowIndex() const {
    const Squares& squares = GetAllPanels(m_Manager->NowStage());
    // Takes the first square that is marked, so a page should have no more than one.
    const auto found = std::ranges::find_if(squares, [](const auto& it) { return it->IsHere(); });
    return found == squares.end() ? -1 : static_cast<int>(found - squares.begin());
}

Ref<Panel> PanelManager::GetNowPanel() const {
    const int index = GetNowIndex();
    return index < 0 ? nullptr : GetAllPanels(m_Manager->NowStage())[index];
}

std::optional<PanelManager::Squares> PanelManager::GetPanelsForward(int stageNum) const {
    constexpr size_t most = 3;
    // Counted in the page of NowStage but used below on stageNum, so both have to name the same
    // page.
    const int index = GetNowIndex();
    if (index < 0) return std::nullopt;
    Squares ahead;
    const auto take = [&ahead](const Squares& squares, size_t from) {
        for (; from < squares.size() && ahead.size() < most; ++from) ahead.push_back(squares[from]);
    };
    // With 6 squares on a page and the piece at index 4, this takes index 5, and the next page
    // adds its 0 and 1. After the last page the list stays shorter, and at the very end it is
    // empty, which differs from nullopt.
    take(GetAllPanels(stageNum), static_cast<size_t>(index) + 1);
    take(GetAllPanels(stageNum + 1), 0);
    return ahead;
}

}  // namespace game::SugorokuGame
