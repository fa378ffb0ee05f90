/*
 * Switches between the first screen and the player list, and passes Init on to the parts. The
 * cards wait for ShowCards, apart from EnterScene, so that something else can come before them.
 */
#include "game/dictionary/MainUI.h"

#include "game/dictionary/FavoritePlayerUI.h"
#include "game/dictionary/SelectTabUI.h"
#include "game/dictionary/list/CharaListUI.h"
#include "game/dictionary/top/CardScrollUI.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::MainUI)

void MainUI::Init() {
    m_SelectTabUI->Init(*this);
    m_CharaListUI->Init(*this, *m_SelectTabUI);
}

void MainUI::EnterScene() {
    m_FavoritePlayerUI->Show();
    Owner().SetActive(true);
}

void MainUI::ShowCards() {
    m_CardScrollUI->Init();
}

void MainUI::OnFrame() {
    const Vec4 uv = m_ChallengeFlash->Uv();
    const Vec4 moved(m_FlashUVRectX, m_FlashUVRectX, uv.z, uv.w);
    // Writes only when the clip has moved the value; the size in z and w stays as it is.
    if (moved != uv) m_ChallengeFlash->SetUv(moved);
}

void MainUI::ChangeMainView(MainView mainView) {
    if (mainView == m_CurrentMainView) {
        // Choosing another category keeps the view at LIST, so the list must be shown again here.
        if (mainView == MainView::LIST) m_CharaListUI->Show();  // with other players
        return;
    }
    m_PreviousMainView = std::exchange(m_CurrentMainView, mainView);
    // The list is hidden before the next view appears.
    if (m_PreviousMainView == MainView::LIST) m_CharaListUI->Hide();
    if (mainView == MainView::LIST) m_CharaListUI->Show();
    if (mainView == MainView::TOP) Show();
}

void MainUI::UpdateFavoritePlayerUI() {
    m_FavoritePlayerUI->Setup();
}

void MainUI::Show() {
    m_FavoritePlayerUI->Show();
    Owner().SetActive(true);
}

}  // namespace game::PlayersDictionary
