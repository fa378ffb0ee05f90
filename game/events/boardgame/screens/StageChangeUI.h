#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/SpriteView.h"

namespace game::SugorokuGame {

class MainScene;

/// A dot for each view of the stage, and arrows between them: the player looks round.
class StageChangeUI : public UtilUIBase {
public:
    INNER_ENUM(ARROW, BACK = 0, NEXT)

    void Init(MainScene& scene);
    void Show(const TopStage& stage, int currentPage);
    void Hide() { Owner().SetActive(false); }
    Routine UpdatePage(int page);

    bool IsChanging() const { return m_isChanging; }
    bool IsNowStage() const;  // it shows where the piece is

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_PointBase, m_Contents, m_Arrow)

private:
    void ShowPage(int page);
    bool IsLocked() const;

    Need<Node> m_PointBase;
    Need<Grid> m_Contents;
    std::vector<Ref<SpriteView>> m_Arrow;
    std::vector<Ref<Node>> m_Items;
    Ref<SugorokuGame::MainScene> m_MainScene;
    int m_CurrentPage = 0;
    int m_StageCount = 0;
    bool m_isChanging = false;
};

}  // namespace game::SugorokuGame
