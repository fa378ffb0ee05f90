#pragma once

#include <vector>

#include "game/events/camp/data/TopData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

class CampListItem;
class MainScene;

/// The nine camps, the player's miles, and what he can do with both.
class MainUI : public UtilUIBase {
public:
    static constexpr int nCountDownMax = 50;  // frames between two looks for camps that are through

    void OnFrame() override;

    void SetScene(MainScene& scene) { m_MainScene = &scene; }
    void Show();
    /// Counts up what the last quiz has brought, with the tutorials about it.
    Routine ShowWonMiles();
    // While a card flies over the map
    void HideMainView() { PlayAnimationByEndName("MainView_Out", nullptr); }
    void ShowMainView() { PlayAnimationByEndName("MainView_In", nullptr); }
    /// After camps have changed.
    void RefleshCampList();
    void SetNowMileCount(int miles);    // the player has
    void SetTotalMileCount(int miles);  // he has collected

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_CampList, m_TotalMileCount, m_NowMileCount, m_DiscountSprite, m_RefreshButton,
           m_CampListButton)

private:
    void Setup();
    void ShowCamps();
    void ShowMiles(int now, int total);
    void UpdateRefreshButton();
    Routine PlayIdleAnimations();
    Routine CountUp(int won);
    Routine ShowFirstTutorials();
    void CheckFinishTraining();

    // What the buttons begin

    void OnClickPanel(int regionId);
    Routine ChooseCard(int regionId);
    Routine FinishCamp(Camp camp);
    Routine GiveUpCamp(int regionId);
    Routine Refresh();
    Routine ReceiveAll(Camp first);
    Routine ShowTrainingList();
    Routine ExchangeMiles();

    Routine ShowCard(const EffectParam& effect, bool isForgotCheck);
    Routine FinishReceipt();
    Routine Renew();
    void TellOfMissingMiles();
    void TellOfEnd();

    std::vector<Ref<CampListItem>> m_CampList;                      // by region
    std::vector<Ref<SpriteView>> m_TotalMileCount, m_NowMileCount;  // units first
    Need<Node> m_DiscountSprite;
    Need<Button> m_RefreshButton, m_CampListButton;
    Ref<MainScene> m_MainScene;
    int nCountDown = nCountDownMax;
    bool m_hasExplainedFinish = false;  // once a visit, also when the explanation can't be had
};

}  // namespace game::QuizBatting
