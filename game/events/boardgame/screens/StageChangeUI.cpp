/*
 * Lets the player page through the views of a stage by dots or arrows. Show lays out one dot per
 * page, and a click that passes IsLocked starts UpdatePage, which marks the new page, swaps the
 * stage on the board and sets the camera. Init has to come first, because the lock and the page
 * change both reach the board through m_MainScene.
 */
#include "game/events/boardgame/screens/StageChangeUI.h"

#include "game/app/Debug.h"
#include "game/events/boardgame/MainScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::StageChangeUI)

}  // namespace game

namespace game::SugorokuGame {

void StageChangeUI::Init(SugorokuGame::MainScene& scene) {
    m_MainScene = &scene;
    Hide();
}

void StageChangeUI::Show(const TopStage& stage, int currentPage) {
    Owner().SetActive(true);
    // m_Items keeps its dots between calls, so those left over from a longer stage must be turned
    // off first.
    for (const auto& item : m_Items) item->SetActive(false);
    // With totalCount 12 and viewCount 4 there are 3 pages, numbered 0 to 2.
    m_StageCount = stage.totalCount / stage.viewCount;
    for (int i = 0; i < m_StageCount; ++i) {
        Node& dot = TakeCopy(m_Items, i, *m_PointBase, m_Contents->Owner());
        dot.SetName(fmt::format("Select_page_{:02}", i));
        dot.SetActive(true);
    }
    m_Contents->Layout();
    ShowPage(currentPage);
}

void StageChangeUI::ShowPage(int page) {
    m_CurrentPage = page;
    for (int i = 0; i < static_cast<int>(m_Items.size()); ++i) {
        m_Items[i]->Get<SpriteView>()->SetSprite(i == page ? "current_page" : "page");
    }
    const auto enable = [this](ARROW arrow, bool isUsable) {
        const Ref<SpriteView>& sprite = m_Arrow.at(static_cast<size_t>(arrow));
        sprite->SetAlpha(isUsable ? 1 : 0.5f);
        sprite->Owner().Get<Button>()->SetEnabled(isUsable);
    };
    enable(ARROW::BACK, page > 0);
    // Of 3 pages, page 2 is the last: 2 + 1 < 3 fails and the arrow fades and stops working.
    enable(ARROW::NEXT, page + 1 < m_StageCount);
}

bool StageChangeUI::IsNowStage() const {
    return m_CurrentPage == m_MainScene->GameManager()->NowStage();
}

Routine StageChangeUI::UpdatePage(int page) {
    m_isChanging = true;
    // Clears the flag when the routine's scope ends, so clicks stay locked through both waits.
    const Hold changing(Bind(this, [this] { m_isChanging = false; }));
    SugorokuGame::GameManager& board = *m_MainScene->GameManager();
    // Must be read before ShowPage overwrites m_CurrentPage, or HideStage would get the new page.
    const int left = m_CurrentPage;
    ShowPage(page);
    co_await board.HideStage(left);
    co_await board.ShowStage(page);
    board.SugorokuCamera()->init(board, page, true);
}

// Buttons

bool StageChangeUI::IsLocked() const {
    return m_isChanging || m_MainScene->GameManager()->IsMoving() ||
           !SugorokuGameData::Top().IsOpen();
}

void StageChangeUI::OnClickSelect(const Ref<Node>&, int nNum) {
    if (IsLocked() || nNum == m_CurrentPage) return;
    GuiSoundHelper::PlayOKSound();
    Debug::Log("nNum{}", nNum);
    StartRoutine(UpdatePage(nNum));
}

void StageChangeUI::OnClickMisc(const Ref<Node>& obj) {
    // Only the name "Arrow01" leads back; an arrow of another name leads on.
    const int page = m_CurrentPage + (obj->Name() == "Arrow01" ? -1 : 1);
    if (IsLocked() || page < 0 || page >= m_StageCount) return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(UpdatePage(page));
}

}  // namespace game::SugorokuGame
