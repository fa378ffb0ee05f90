#pragma once

#include "game/events/owner/players/CharaRows.h"
#include "game/ui/UtilUIBase.h"

namespace game::Management {

class DugoutMainScene;

/// Who could take an empty slot of the team. Whom the player chooses stands there at once.
class ChangeOrderUI : public UtilUIBase {
public:
    void Setup(DugoutMainScene& scene) { m_MainScene = &scene; }
    void Show(DUGOUT_LINEUP targetLineup, DUGOUT_POSLINEUP targetPos, Action closeCallback);
    void Hide();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_TitleLabel, m_List)

private:
    Routine Open();
    Routine Choose(Chara card);
    Routine Leave();
    CharaList Candidates() const;

    Need<Label> m_TitleLabel;
    Need<CharaRows> m_List;
    Ref<DugoutMainScene> m_MainScene;
    DUGOUT_LINEUP m_TargetLineup{};
    DUGOUT_POSLINEUP m_TargetPos{};
    Action m_Callback;
};

}  // namespace game::Management
