#pragma once

#include <vector>

#include "game/league/LeagueView.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Where a player without a league begins. Banners say what leagues are for; they go on by
/// themselves until he turns them.
class LeagueNotJoinedMenuUI : public LeagueView {
public:
    void OnWake() override;
    void OnFrame() override;
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    void OnClickLeftArrow() { Turn(m_NowNumber - 1); }
    void OnClickRightArrow() { Turn(m_NowNumber + 1); }
    void OnClickCircle(int number) { Turn(number); }

    FIELDS(m_LeagueDetailImages, m_SelectCircle, m_CenterOnChild)

private:
    void Turn(int number);
    void StopAutoScroll() { m_IsAutoScroll = false; }
    void ChangeImage(int number);
    void OnCentre(const Ref<Node>& banner);
    void OnClickLeagueCreate();

    std::vector<Ref<PictureView>> m_LeagueDetailImages;
    std::vector<Ref<SpriteView>> m_SelectCircle;
    Need<CentreSnap> m_CenterOnChild;
    int m_NowNumber = 1;
    bool m_IsAutoScroll = false;
    float m_Waited = 0;
};

}  // namespace game
