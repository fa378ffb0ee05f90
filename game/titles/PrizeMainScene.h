#pragma once

#include "game/titles/PrizeListUI.h"
#include "game/titles/PrizeMainUI.h"
#include "game/ui/SubScene.h"

namespace game {

/// Switches between the categories and the titles of one.
class PrizeMainScene : public SubScene {
public:
    void Show() override;

    void OpenCategory(int categoryID);
    void BackCategory();

    FIELDS(m_MainUI, m_PrizeListUI)

private:
    Need<PrizeMainUI> m_MainUI;
    Need<PrizeListUI> m_PrizeListUI;
};

}  // namespace game
