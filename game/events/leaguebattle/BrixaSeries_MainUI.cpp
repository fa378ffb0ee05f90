/*
 * Shows one area of the map: who holds it, how the leagues' shares compare, the assault bonus and
 * the player's energy. Setup() stores the shared data and paints what is the same for all areas;
 * it must run before Show(), which fills in the chosen area and opens the panel. ShowGauge() only
 * sets targets, and OnFrame() lets the gauges grow towards them after a short wait. Clicks go on
 * to the top scene.
 */
#include "game/events/leaguebattle/BrixaSeries_MainUI.h"

#include <algorithm>

#include "game/events/leaguebattle/BrixaSeries_TopScene.h"
#include "game/events/leaguebattle/Util.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_MainUI)

using BrixaSeries::AreaData;
using BrixaSeries::LEAGUE;
using BrixaSeries::Util;

namespace {

// Empty for any other league, which leaves the sprite names below without a side.
const char* SideOf(int league) {
    return league == LEAGUE::CENTRAL ? "C" : league == LEAGUE::PACIPIC ? "P" : "";
}

std::string GetGraphSpriteName(int league) {
    const std::string side = SideOf(league);
    // "ZOK_Main_Graph_Meter_C" for Central, and no trailing underscore when there is no side.
    return "ZOK_Main_Graph_Meter" + (side.empty() ? side : "_" + side);
}

/// Seven plates for seven regions; the map has more areas.
std::string RegionPlate(int areaId) {
    constexpr const char* regions[] = {"Hokkaido", "Tohoku",        "Kanto",        "Tyubu",
                                       "Kansai",   "TyugokuSikoku", "KyusyuOkinawa"};
    // Ids count from 1: 1 is Hokkaido, 7 KyusyuOkinawa. Others get an empty name.
    return areaId >= 1 && areaId <= 7 ? fmt::format("ZOK_Stadium_{}", regions[areaId - 1]) : "";
}

}  // namespace

int BrixaSeries_MainUI::ButtonLevel(int assaultBonus) {
    // Two bonus steps share a level: 1 and 2 give 1, 3 and 4 give 2, 5 and 6 give 3, and from 7 on
    // it is 4. Without a bonus it is 1.
    return std::clamp((assaultBonus + 1) / 2, 1, 4);
}

std::string BrixaSeries_MainUI::BonusBadge(int assaultBonus) {
    constexpr int bonuses[] = {3, 5, 10, 15, 20, 30, 50, 70, 100};
    // The bonus is a step, not the number on the badge: step 1 shows 3, step 3 shows 10, step 9
    // and above 100.
    return fmt::format("ZOK_battle_main_bonus{}", bonuses[std::clamp(assaultBonus - 1, 0, 8)]);
}

void BrixaSeries_MainUI::Setup(std::shared_ptr<BrixaSeries::SelectData> cData,
                               const Ref<BrixaSeries_TopScene>& cTopScene) {
    m_cTopScene = cTopScene;
    m_Data = std::move(cData);
    const auto paint = [](int league, const auto& gauge, const auto& area, const auto& logo) {
        gauge->SetSprite(GetGraphSpriteName(league));
        area->SetSprite(fmt::format("ZOK_battle_main_area_{}bg", SideOf(league)));
        logo->SetSprite(fmt::format("ZOK_Icon_{}_BG", SideOf(league)));
    };
    // "Our" side is what CentralLeagueData() returns, not the player's league. Its colour comes
    // from the league stored in that data, which need not be CENTRAL; ShowGauge() allows for that
    // too.
    paint(m_Data->CentralLeagueData().league, m_ourLeagueGauge, m_ourAreaBack, m_ourTeamLogoBG);
    paint(m_Data->PacificLeagueData().league, m_otherLeagueGauge, m_otherAreaBack,
          m_otherTeamLogoBG);
    m_OurAreaCount->SetText(std::to_string(m_Data->OurAreaCount()));
    m_OtherAreaCount->SetText(std::to_string(m_Data->OtherAreaCount()));
    // Forgets the last count, so the icons are drawn even if it is the same as before.
    m_EnergyView = {};
    m_EnergyView.Show(m_Data->myData, m_Energy);
    const BrixaSeries::MyData& my = m_Data->myData;
    m_MyTeamName->SetText(my.teamName);
    m_MyMaxPt->SetText(std::to_string(my.maxGetPt));
    m_MyTotalFan->SetText(std::to_string(my.totalFan));
    // Sprites are named by three digits: 7 becomes "007".
    m_MyShogo->SetSprite(fmt::format("{:03}", my.achievement));
    m_MyShogo->SizeToSprite();
}

void BrixaSeries_MainUI::Show(int nAreaId) {
    SetupArea(nAreaId);
    Owner().SetActive(true);
    PlayAnimationByEndName("In", nullptr);
}

void BrixaSeries_MainUI::SetupArea(int nAreaId) {
    const AreaData* area = m_Data->GetAreaData(nAreaId);
    // An unknown area changes nothing on the panel.
    if (!area) return;
    ShowGauge(*area);
    m_AreaName->SetSprite(RegionPlate(nAreaId));
    m_ourNekkyoObject->SetActive(area->getLeague == m_Data->CentralLeagueData().league);
    m_otherNekkyoObject->SetActive(area->getLeague == m_Data->PacificLeagueData().league);

    const bool isHeld = !area->IsContested(), isCentral = area->getLeague == LEAGUE::CENTRAL;
    m_GraphNekkyo->Owner().SetActive(isHeld);
    m_NekkyoBGObject->SetActive(isHeld);
    if (isHeld) m_GraphNekkyo->SetSprite(isCentral ? "top2_c_fan" : "top2_p_fan");
    // Nobody holds a contested area, so its fans are fully transparent; otherwise they wear the
    // holder's colour.
    const Colour fans = !isHeld     ? Colour(0, 0, 0, 0)
                        : isCentral ? Colour(0.07f, 0.75f, 0.07f, 1)
                                    : Colour(0, 0.63f, 0.93f, 1);
    for (const auto& fan : m_BGNekkyoFans) fan->SetColour(fans);
    m_Bonus->SetEnabled(m_Data->OtherAreaCount() < m_Data->OurAreaCount());
    ShowAssaultBonus(area->assaultBonus);
}

void BrixaSeries_MainUI::ShowGauge(const AreaData& area) {
    constexpr float least = 0.02f, most = 0.98f;
    const int league = m_Data->myData.league;
    const float central = area.RateOf(LEAGUE::CENTRAL, league);
    const float pacific = area.RateOf(LEAGUE::PACIPIC, league);
    m_toOurFillAmount = BrixaSeries::FillOf(central, least, most);
    m_toOtherFillAmount = BrixaSeries::FillOf(pacific, least, most);
    // Back to empty, with the wait restarted, so the growth plays again for each area.
    m_ourLeagueGauge->SetFill(0);
    m_otherLeagueGauge->SetFill(0);
    m_fWaitFillTime = 0;
    // Compares the rates themselves, not the bounded fills. On a tie neither side has the mark.
    m_ourLead->SetEnabled(central > pacific);
    m_otherLead->SetEnabled(central < pacific);

    struct Look {
        const char *back, *frame, *emblem;
    };
    // Indexed by getLeague, so the rows must stay in the order of the league numbers. The clamp
    // sends a negative number to the empty row and one above 3 to the last.
    constexpr Look looks[] = {
        {"", "", ""},
        {"ZOK_Main_Graph_BG_CP", "ZOK_Main_Graph_Frame_N", "ZOK_Main_Graph_VStext"},
        {"ZOK_Main_Graph_BG_N", "ZOK_Main_Graph_Frame_C", "ZOK_Main_Graph_Clogo"},
        {"ZOK_Main_Graph_BG_N", "ZOK_Main_Graph_Frame_P", "ZOK_Main_Graph_Plogo"}};
    const Look& look = looks[std::clamp(area.getLeague, 0, 3)];
    // A contested area's plate is flipped when the sides are swapped, to match the gauges; a held
    // one is never flipped.
    const bool isMirrored =
        area.IsContested() && m_Data->CentralLeagueData().league != LEAGUE::CENTRAL;
    m_GaugePlateBG->Owner().SetLocalScale({isMirrored ? -1 : 1, 1, 1});
    m_GaugePlateBG->SetSprite(look.back);
    m_GaugePlate->SetSprite(look.frame);
    m_GaugeLogo->SetSprite(look.emblem);
    m_GaugeLogo->SizeToSprite();
}

void BrixaSeries_MainUI::ShowAssaultBonus(int assaultBonus) {
    // The badge is two sprites, the field and the first child of its node. That child must exist,
    // and both are kept the same.
    const Ref<SpriteView> second = m_AssultBonus->Owner().Child(0)->Get<SpriteView>();
    for (const Ref<SpriteView>& badge : {Ref<SpriteView>(m_AssultBonus), second}) {
        badge->SetEnabled(assaultBonus > 0);
        if (assaultBonus <= 0) continue;
        badge->SetSprite(BonusBadge(assaultBonus));
        badge->SizeToSprite();
    }
    const std::string face = fmt::format("ZOK_battle_botton{:02}", ButtonLevel(assaultBonus));
    m_OKButton->SetSprite(face);
    // The button keeps a normal sprite of its own, so it needs the new face as well: bonus 3 gives
    // "ZOK_battle_botton02".
    if (const auto button = m_OKButton->Get<Button>()) button->SetNormalSprite(face);
    m_OKButton->SizeToSprite();
}

void BrixaSeries_MainUI::OnFrame() {
    constexpr float wait = 0.5f;
    // Half a second at the empty gauges before they start to grow.
    if (m_fWaitFillTime < wait) {
        m_fWaitFillTime += Time::Delta();
    } else {
        Util::Grow(*m_ourLeagueGauge, m_toOurFillAmount);
        Util::Grow(*m_otherLeagueGauge, m_toOtherFillAmount);
    }
    if (!m_Data) return;
    // Reads the shared data in each frame, so energy spent or regained elsewhere shows without
    // another Setup().
    m_EnergyView.Show(m_Data->myData, m_Energy, *m_EnergyRecovery, *m_RecoveryTime);
}

void BrixaSeries_MainUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    m_cTopScene->ShowToBattingDialog();
}

void BrixaSeries_MainUI::OnClickMisc(const Ref<Node>& obj) {
    // Any object with "Energy" in its name opens the recovery; other clicks are ignored without a
    // sound.
    if (obj->Name().find("Energy") == std::string::npos) return;
    GuiSoundHelper::PlayOKSound();
    m_cTopScene->ShowRecoverEnergyDialog();
}

}  // namespace game
