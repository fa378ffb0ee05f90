#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/events/leaguebattle/BrixaSeries_EnergyDialogs.h"
#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class BrixaSeries_TopScene;

/// One area in large, with the player's own figures.
class BrixaSeries_MainUI : public UtilUIBase {
public:
    void OnFrame() override;

    void Setup(std::shared_ptr<BrixaSeries::SelectData> cData,
               const Ref<BrixaSeries_TopScene>& cTopScene);
    void Show(int nAreaId);
    void Hide() { Owner().SetActive(false); }

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    /// From 1 to 4: the more an attack brings, the grander.
    static int ButtonLevel(int assaultBonus);
    static std::string BonusBadge(int assaultBonus);

    FIELDS(m_OurAreaCount, m_OtherAreaCount, m_Energy, m_EnergyRecovery, m_RecoveryTime,
           m_ourLeagueGauge, m_otherLeagueGauge, m_GaugeLogo, m_GaugePlate, m_GaugePlateBG,
           m_ourTeamLogoBG, m_otherTeamLogoBG, m_ourNekkyoObject, m_otherNekkyoObject, m_AreaName,
           m_ourLead, m_otherLead, m_Bonus, m_ourAreaBack, m_otherAreaBack, m_MyTeamName, m_MyMaxPt,
           m_MyTotalFan, m_MyShogo, m_AssultBonus, m_OKButton, m_GraphNekkyo, m_NekkyoBGObject,
           m_BGNekkyoFans)

private:
    void SetupArea(int nAreaId);
    void ShowGauge(const BrixaSeries::AreaData& area);
    void ShowAssaultBonus(int assaultBonus);

    // `our` is the Central side, `other` the Pacific one
    Need<Label> m_OurAreaCount, m_OtherAreaCount;
    std::vector<Ref<SpriteView>> m_Energy;
    Need<Node> m_EnergyRecovery;
    Need<Label> m_RecoveryTime;
    Need<SpriteView> m_ourLeagueGauge, m_otherLeagueGauge;
    Need<SpriteView> m_GaugeLogo, m_GaugePlate, m_GaugePlateBG;
    Need<SpriteView> m_ourTeamLogoBG, m_otherTeamLogoBG;
    Need<Node> m_ourNekkyoObject, m_otherNekkyoObject;
    Need<SpriteView> m_AreaName;  // of the region
    Need<SpriteView> m_ourLead, m_otherLead;
    Need<SpriteView> m_Bonus;  // while Central holds more areas
    Need<SpriteView> m_ourAreaBack, m_otherAreaBack;
    Need<Label> m_MyTeamName, m_MyMaxPt, m_MyTotalFan;
    Need<SpriteView> m_MyShogo;      // his title
    Need<SpriteView> m_AssultBonus;  // with a second one as its first child
    Need<SpriteView> m_OKButton;
    Need<SpriteView> m_GraphNekkyo;
    Need<Node> m_NekkyoBGObject;
    std::vector<Ref<SpriteView>> m_BGNekkyoFans;

    float m_toOurFillAmount = 0, m_toOtherFillAmount = 0;
    float m_fWaitFillTime = 0;  // since the area was shown
    BrixaSeries_EnergyView m_EnergyView;
    std::shared_ptr<BrixaSeries::SelectData> m_Data;
    Ref<BrixaSeries_TopScene> m_cTopScene;
};

}  // namespace game
