#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/input/Gestures.h"
#include "game/events/leaguebattle/BrixaSeries_EnergyDialogs.h"
#include "game/events/leaguebattle/BrixaSeries_Meter.h"
#include "game/events/leaguebattle/BrixaSeries_MiniMap.h"
#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class BrixaSeries_TopScene;

/// The map while a battle runs: one area at a time, with how the leagues stand there and all over.
/// A swipe, the arrows or a tap on the small map choose another one.
class BrixaSeries_TopUI : public UtilUIBase {
public:
    INNER_ENUM(DIRECTION, LEFT = -1, NONE, RIGHT)

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void Setup(std::shared_ptr<BrixaSeries::SelectData> cData, int nViewAreaID,
               BrixaSeries_TopScene& cTopScene);
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }
    void PlayChangeArea(int nAreaID);
    void PlayChangeAreaCallback() { SetupArea(m_nCurAreaId, true, false); }

    /// `bFillAnim`: the bars grow from nothing. `bPageChange`: they stay as they are.
    void SetupArea(int nAreaId, bool bFillAnim, bool bPageChange);
    /// Counts the digits of the fever bonus up.
    Routine ShowNekkyouBonus(int freneticBonus);

    void ShowArea(int) { RegisterPlayingAnimation(m_AreaShowAnim); }
    void HideArea() { RegisterPlayingAnimation(m_AreaHideAnim); }

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    /// The area that a node of the small map stands for: the number at the end of its name.
    static std::optional<int> AreaOf(const std::string& name);

    FIELDS(m_LeagueColor, m_MapParent, m_FanOurLeague, m_FanOtherLeague, m_FanOurLeagueBG,
           m_FanOterLeagueBG, m_FanOurCount, m_FanOtherCount, m_FanTimeTitle, m_Energy,
           m_ourLeagueGauge, m_otherLeagueGauge, m_GaugeLogo, m_GaugePlate, m_GaugePlateBG,
           m_ourTeamLogoSprite, m_otherTeamLogoSprite, m_ourTeamLogoBG, m_otherTeamLogoBG,
           m_AreaName, m_AreaShowAnim, m_AreaHideAnim, m_OkBackNekkyo, m_OkBackNekkyoAnimation,
           m_OkBackNekkyoText, m_OkBackNekkyoTextAnimation, m_EnergyObject, m_TeamBackNekkyouObject,
           m_TeamBackNekkyouObjectAnimation, m_EnergyRecovery, m_RecoveryTime, m_MapChips, m_Meters,
           m_CentralNekkyouFrame, m_PacificNekkyouFrame, m_CentralNekkyouPercentage,
           m_PacificNekkyouPercentage, m_CentralNumber, m_PacificNumber, m_NekkyouTextSprite,
           m_CentralWin, m_PacificWin)
    METHODS(BrixaSeries_TopUI, PlayChangeAreaCallback)

private:
    using Sprites = std::vector<Ref<SpriteView>>;

    void SetupFans();
    void SetupMiniMap();
    void ShowHolder(const BrixaSeries::AreaData& area, bool bPageChange);
    void ShowLogos(int holder);
    void SetupTeamBackNekkyouAnimation(int league);
    void HideNekkyou();
    void ShowBonusDigits(int bonus);
    void ChangeMapArea();
    void ChangeAreaIcons();
    void SetAreaNumber();
    void ChangeViewArea(DIRECTION dir);
    void ChangeTo(int nAreaId);
    void TapMiniMap(const Node& plate);
    void OnSwipeEnd(const Swipe& swipe);
    bool IsCentralPlayer() const { return m_Data->myData.league == BrixaSeries::LEAGUE::CENTRAL; }

    std::vector<Colour> m_LeagueColor;  // neither side, Central, Pacific
    Need<Node> m_MapParent;             // of the small map
    // `Our` is the Central side, `Other` the Pacific one
    Need<SpriteView> m_FanOurLeague, m_FanOtherLeague, m_FanOurLeagueBG, m_FanOterLeagueBG;
    Need<Label> m_FanOurCount, m_FanOtherCount, m_FanTimeTitle;
    Sprites m_Energy;
    Need<SpriteView> m_ourLeagueGauge, m_otherLeagueGauge;
    Need<SpriteView> m_GaugeLogo, m_GaugePlate, m_GaugePlateBG;
    Need<SpriteView> m_ourTeamLogoSprite, m_otherTeamLogoSprite, m_ourTeamLogoBG, m_otherTeamLogoBG;
    Need<SpriteView> m_AreaName;
    std::string m_AreaShowAnim, m_AreaHideAnim;
    // Behind the OK button of an area that a league holds
    Need<SpriteView> m_OkBackNekkyo, m_OkBackNekkyoAnimation;
    Need<SpriteView> m_OkBackNekkyoText, m_OkBackNekkyoTextAnimation;
    Need<Node> m_EnergyObject;  // shown for contested areas
    Need<Node> m_TeamBackNekkyouObject, m_TeamBackNekkyouObjectAnimation;
    Need<Node> m_EnergyRecovery;
    Need<Label> m_RecoveryTime;
    Sprites m_MapChips;  // by area
    std::vector<Ref<BrixaSeries_Meter>> m_Meters;
    Need<Node> m_CentralNekkyouFrame, m_PacificNekkyouFrame;
    Sprites m_CentralNekkyouPercentage, m_PacificNekkyouPercentage;  // three digits each
    Sprites m_CentralNumber, m_PacificNumber;                        // two digits each
    Need<SpriteView> m_NekkyouTextSprite;
    Need<SpriteView> m_CentralWin, m_PacificWin;

    float m_toOurFillAmount = 0, m_toOtherFillAmount = 0;
    int m_nCurAreaId = 0;
    BrixaSeries_EnergyView m_EnergyView;
    std::shared_ptr<BrixaSeries::SelectData> m_Data;
    Ref<BrixaSeries_TopScene> m_cTopScene;
    std::optional<BrixaSeries_MiniMap> m_cMiniMap;
};

}  // namespace game
