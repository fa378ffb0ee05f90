#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game::PlayersDictionary {

using namespace toolkit;

class CardScrollUI;
class CharaListUI;
class FavoritePlayerUI;
class SelectTabUI;

/// The dictionary's first screen: the favourite player or the players of a category, above the tabs
/// of the categories.
class MainUI : public Component {
public:
    INNER_ENUM(MainView, TOP = 0, NEW_CARD, LIST, DETAIL, NONE = -1)

    void OnFrame() override;

    void Init();
    void EnterScene();
    void ShowCards();  // those that the dictionary shows first

    void ChangeMainView(MainView mainView);
    MainView CurrentMainView() const { return m_CurrentMainView; }
    void UpdateFavoritePlayerUI();
    void Show();
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_SelectTabUI, m_CharaListUI, m_FavoritePlayerUI, m_CardScrollUI, m_FlashUVRectX,
           m_ChallengeFlash)

private:
    Need<SelectTabUI> m_SelectTabUI;
    Need<CharaListUI> m_CharaListUI;
    Need<FavoritePlayerUI> m_FavoritePlayerUI;
    Need<CardScrollUI> m_CardScrollUI;
    float m_FlashUVRectX = 1;  // a clip moves the shine over the banner
    Need<PictureView> m_ChallengeFlash;

    MainView m_CurrentMainView = MainView::NONE;
    MainView m_PreviousMainView = MainView::NONE;
};

}  // namespace game::PlayersDictionary
