/*
 * Draws the battle map for one chosen area at a time and turns swipes, arrows and taps into the
 * choice of another. Setup stores the shared data and the scene, then fills the panel, so it has
 * to come before input that uses them. A choice goes through ChangeTo to the scene. PlayChangeArea
 * stores the new id and starts the animation, and PlayChangeAreaCallback then calls SetupArea for
 * that id with bars that start empty. SetupArea only sets the targets of the two bars, and OnFrame
 * moves the bars towards them. The current area id is the state they all share.
 */
#include "game/events/leaguebattle/BrixaSeries_TopUI.h"

#include <algorithm>
#include <charconv>

#include "engine/motion/Tween.h"
#include "game/app/FrameSteps.h"
#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/events/leaguebattle/BrixaSeries_TopScene.h"
#include "game/events/leaguebattle/Util.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BrixaSeries_TopUI)

using BrixaSeries::AreaData;
using BrixaSeries::LEAGUE;
using BrixaSeries::SelectData;
using BrixaSeries::Util;

namespace {

// Names the counting routine, so that SetupArea can stop the previous one before it starts the
// next.
constexpr const char* CountingUp = "Nekkyou";

/// By the league that holds the area; none for one that isn't in play.
struct GaugeLook {
    const char* frame;
    const char* emblem;
};
GaugeLook LookOf(int league) {
    switch (league) {
        case LEAGUE::NONE:
            return {"frame_normal", "icon_vs"};
        case LEAGUE::CENTRAL:
            return {"frame_central", "icon_central"};
        case LEAGUE::PACIPIC:
            return {"frame_pacific", "icon_pacific"};
        default:
            return {"", ""};
    }
}

const char* FanBadgeOf(int league) {
    if (league == LEAGUE::CENTRAL) return "ZOK_Fans_Ranking_C_Logo";
    return league == LEAGUE::PACIPIC ? "ZOK_Fans_Ranking_P_Logo" : "";
}

// Takes numbers from 0 to 19, as the leading digit of a two-digit number is fixed at 1. 7 gives
// "7_gold" and hides the second sprite; 12 gives "1_gold" and "2_gold".
void ShowNumber(const std::vector<Ref<SpriteView>>& sprites, int number, const char* metal) {
    const bool isOneDigit = number < 10;
    sprites[0]->SetSprite(fmt::format("{}_{}", isOneDigit ? number : 1, metal));
    sprites[1]->Owner().SetActive(!isOneDigit);
    if (!isOneDigit) sprites[1]->SetSprite(fmt::format("{}_{}", number % 10, metal));
}

}  // namespace

void BrixaSeries_TopUI::OnEnable() {
    World::Get<SceneGestures>().onSwipeEnd.Add(this, &BrixaSeries_TopUI::OnSwipeEnd);
}

// Pairs with OnEnable, so a disabled panel gets no swipes.
void BrixaSeries_TopUI::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

// All areas

void BrixaSeries_TopUI::Setup(std::shared_ptr<SelectData> cData, int nViewAreaID,
                              BrixaSeries_TopScene& cTopScene) {
    // Built on the first call only and kept for later ones. It must exist before SetupArea, which
    // marks the area on it.
    if (!m_cMiniMap) m_cMiniMap.emplace(*m_MapParent);
    m_Data = std::move(cData);
    m_cTopScene = &cTopScene;
    // Needs m_Data, and sets the current area id that ChangeMapArea and ChangeAreaIcons compare
    // with further down. With both flags false the bars stand at their targets at once.
    SetupArea(nViewAreaID, false, false);
    m_CentralNekkyouFrame->SetActive(IsCentralPlayer());
    m_PacificNekkyouFrame->SetActive(!IsCentralPlayer());
    UtilSystem::SetTeamMascotIcom(m_ourTeamLogoSprite, m_Data->CentralLeagueData().teamId);
    UtilSystem::SetTeamMascotIcom(m_otherTeamLogoSprite, m_Data->PacificLeagueData().teamId);
    SetupFans();
    m_EnergyView = {};
    m_EnergyView.Show(m_Data->myData, m_Energy);
    SetupMiniMap();
    ChangeMapArea();
    ChangeAreaIcons();
    SetAreaNumber();
}

void BrixaSeries_TopUI::SetupFans() {
    const auto show = [this](const BrixaSeries::LeagueData& side, const auto& badge,
                             const auto& back, const auto& count) {
        // Badge and colour follow the league named in the data, not the side of the screen.
        badge->SetSprite(FanBadgeOf(side.league));
        badge->SizeToSprite();
        back->SetColour(BrixaSeries_MiniMap::ColourOf(m_LeagueColor, side.league));
        count->SetText(NumberText::Grouped(side.fanCount) + "ファン");
    };
    show(m_Data->CentralLeagueData(), m_FanOurLeague, m_FanOurLeagueBG, m_FanOurCount);
    show(m_Data->PacificLeagueData(), m_FanOtherLeague, m_FanOterLeagueBG, m_FanOtherCount);
    m_FanTimeTitle->SetText(m_Data->fanUpdateDate + "時点での合計ファン数");
}

void BrixaSeries_TopUI::SetupMiniMap() {
    m_cMiniMap->ShowCounts(*m_Data);
    m_cMiniMap->ShowBadges(*m_Data);
    m_cMiniMap->ShowGauges(*m_Data, m_LeagueColor);
    const int central = m_Data->CentralLeagueData().league;
    for (size_t i = 0; i < m_cMiniMap->areas.size(); ++i) {
        // Area ids start at 1 and list positions at 0, so position 0 stands for area 1. Positions
        // without an area are left untouched.
        const AreaData* area = m_Data->GetAreaData(static_cast<int>(i) + 1);
        if (!area) continue;
        const BrixaSeries_MiniMap::Area& shown = m_cMiniMap->areas[i];
        shown.piece->SetColour(BrixaSeries_MiniMap::ColourOf(m_LeagueColor, area->getLeague));
        shown.cover->SetSprite(BrixaSeries_MiniMap::BadgeOf(central));
        shown.cover->Owner().SetActive(area->getLeague == central);
    }
}

// The order of the tests matters: the chosen area gets its own colour whoever holds it, and an
// area out of play is dimmed before its league is looked at. A chip that fits no case keeps its
// colour.
void BrixaSeries_TopUI::ChangeMapArea() {
    for (size_t i = 0; i < m_MapChips.size(); ++i) {
        const AreaData* area = m_Data->GetAreaData(static_cast<int>(i) + 1);
        if (!area) continue;
        const Ref<SpriteView>& chip = m_MapChips[i];
        if (area->id == m_nCurAreaId) {
            chip->SetColour({0.8f, 0.2f, 0.4f, 1});
        } else if (!area->IsInPlay()) {
            chip->SetColour({0.227f, 0.286f, 0.3372f, 1});
        } else if (area->getLeague == LEAGUE::CENTRAL) {
            chip->SetColour({0.2f, 0.6f, 0, 1});
        } else if (area->getLeague == LEAGUE::PACIPIC) {
            chip->SetColour({0, 0.4f, 0.8f, 1});
        } else if (area->IsContested()) {
            chip->SetColour({0.537f, 0.537f, 0.537f, 1});
        }
    }
}

void BrixaSeries_TopUI::ChangeAreaIcons() {
    for (size_t i = 0; i < m_Meters.size(); ++i) {
        const AreaData* area = m_Data->GetAreaData(static_cast<int>(i) + 1);
        if (area) m_Meters[i]->Set(*area, m_Data->myData.league, area->id == m_nCurAreaId);
    }
}

void BrixaSeries_TopUI::SetAreaNumber() {
    ShowNumber(m_CentralNumber, m_Data->OurAreaCount(), "silver");
    ShowNumber(m_PacificNumber, m_Data->OtherAreaCount(), "gold");
}

// The area in view

void BrixaSeries_TopUI::SetupArea(int nAreaId, bool bFillAnim, bool bPageChange) {
    constexpr float least = 0.02f, mostWhileContested = 0.98f;
    m_nCurAreaId = nAreaId;
    const AreaData* area = m_Data->GetAreaData(nAreaId);
    if (!area) return;
    const int league = m_Data->myData.league;
    // A contested area is given 0.98 as its upper limit, so that its bar doesn't look like a
    // finished win; a held one may reach 1.
    const float most = area->IsContested() ? mostWhileContested : 1;
    m_toOurFillAmount = BrixaSeries::FillOf(area->RateOf(LEAGUE::CENTRAL, league), least, most);
    m_toOtherFillAmount = BrixaSeries::FillOf(area->RateOf(LEAGUE::PACIPIC, league), least, most);
    // On a page change only the targets are renewed. Otherwise the bars start at 0 and OnFrame
    // lets them grow, or they jump straight to the target.
    if (!bPageChange) {
        m_ourLeagueGauge->SetFill(bFillAnim ? 0 : m_toOurFillAmount);
        m_otherLeagueGauge->SetFill(bFillAnim ? 0 : m_toOtherFillAmount);
    }

    // Sprite names have two digits: area 3 shows "03".
    m_AreaName->SetSprite(fmt::format("{:02}", nAreaId));
    const bool isMirrored =
        area->IsContested() && m_Data->CentralLeagueData().league != LEAGUE::CENTRAL;
    m_GaugePlateBG->Owner().SetLocalScale({isMirrored ? -1 : 1, 1, 1});
    m_GaugePlate->SetSprite(LookOf(area->getLeague).frame);
    m_GaugeLogo->SetSprite(LookOf(area->getLeague).emblem);
    m_GaugeLogo->SizeToSprite();
    m_EnergyObject->SetActive(area->IsContested());
    // Must run before the fever check at the end: for a contested area it hides the banner, which
    // that check may then bring back.
    ShowHolder(*area, bPageChange);
    ShowLogos(area->getLeague);

    // A count still running for the previous area would go on writing its own digits over the new
    // ones.
    StopRoutines(CountingUp);
    if (Owner().ActiveInTree()) {
        // The count needs frames to pass, so it is used only while the panel is active in the
        // tree; otherwise the final digits are written at once.
        StartRoutine(ShowNekkyouBonus(area->freneticBonus), CountingUp);
    } else {
        ShowBonusDigits(area->freneticBonus);
    }
    m_cMiniMap->Mark(nAreaId);
    // Held areas are done here, as ShowHolder has already dealt with their banner. For contested
    // ones isExcite decides whether it shows.
    if (!area->IsContested()) return;
    if (area->isExcite == 0) {
        HideNekkyou();
    } else if (!bPageChange) {
        SetupTeamBackNekkyouAnimation(area->getLeague);
    }
}

void BrixaSeries_TopUI::ShowHolder(const AreaData& area, bool bPageChange) {
    const bool isHeld = !area.IsContested();
    for (const auto& sprite : {m_OkBackNekkyo, m_OkBackNekkyoAnimation, m_OkBackNekkyoText,
                               m_OkBackNekkyoTextAnimation, m_NekkyouTextSprite}) {
        sprite->Owner().SetActive(isHeld);
    }
    if (!isHeld) return HideNekkyou();
    const std::string side = area.getLeague == LEAGUE::CENTRAL ? "central" : "pacific";
    m_OkBackNekkyo->SetSprite(side + "_1");
    m_OkBackNekkyoAnimation->SetSprite(side + "_2");
    m_NekkyouTextSprite->SetSprite("font_settlement_" + side);
    if (!bPageChange) SetupTeamBackNekkyouAnimation(area.getLeague);
}

void BrixaSeries_TopUI::ShowLogos(int holder) {
    // With 0 the logos and the win marks stay as they are. Another value that is neither league
    // shows both logos and no win mark.
    if (holder == 0) return;
    constexpr Colour grey(0.6f, 0.6f, 0.6f, 1);
    const bool isCentral = holder != LEAGUE::PACIPIC, isPacific = holder != LEAGUE::CENTRAL;
    const auto show = [&](const auto& logo, const auto& back, bool isShown) {
        for (const auto& sprite : {logo, back}) {
            sprite->SetColour(isShown ? Colour::White : grey);
            sprite->Owner().SetActive(isShown);
        }
    };
    show(m_ourTeamLogoSprite, m_ourTeamLogoBG, isCentral);
    show(m_otherTeamLogoSprite, m_otherTeamLogoBG, isPacific);
    m_CentralWin->Owner().SetActive(holder == LEAGUE::CENTRAL);
    m_PacificWin->Owner().SetActive(holder == LEAGUE::PACIPIC);
}

// Fever

void BrixaSeries_TopUI::HideNekkyou() {
    m_TeamBackNekkyouObject->SetActive(false);
    m_TeamBackNekkyouObjectAnimation->SetActive(false);
}

/// The banner comes in from the league's side.
void BrixaSeries_TopUI::SetupTeamBackNekkyouAnimation(int league) {
    constexpr float outside = 800, height = -16;
    const bool isCentral = league == LEAGUE::CENTRAL;
    for (const Ref<Node>& banner :
         {Ref<Node>(m_TeamBackNekkyouObject), Ref<Node>(m_TeamBackNekkyouObjectAnimation)}) {
        // The banner is placed while inactive, so it doesn't show at its old spot. Central starts
        // at x = -800, any other league at 800 and turned by 180 degrees; both end at 0.
        banner->SetActive(false);
        banner->SetLocalPosition({isCentral ? -outside : outside, height, 0});
        banner->SetLocalEuler({0, isCentral ? 0 : 180, 0});
        banner->SetActive(true);
        // Ends a slide still under way before a new one starts on the same node.
        Tween::Stop(banner);
        Tween::Move(banner, {.x = 0, .y = height}, {.seconds = 0.5f, .local = true});
    }
}

// Adds 7 for each frame step and stops exactly at the bonus: with one step per frame, 20 is shown
// as 7, 14, 20. Zero never enters the loop, so its digits are written beforehand.
Routine BrixaSeries_TopUI::ShowNekkyouBonus(int freneticBonus) {
    constexpr int step = 7;
    int shown = 0;
    if (freneticBonus == 0) ShowBonusDigits(0);
    while (shown < freneticBonus) {
        shown = std::min(shown + step * FrameSteps(), freneticBonus);
        ShowBonusDigits(shown);
        co_await NextFrame();
    }
}

// Writes to the digits of the player's own league, whose frame Setup has made visible. The bonus
// is padded to three digits: 45 becomes "045", one sprite per character. The loop ends at the
// shorter of the two, so extra characters are dropped.
void BrixaSeries_TopUI::ShowBonusDigits(int bonus) {
    const Sprites& digits =
        IsCentralPlayer() ? m_CentralNekkyouPercentage : m_PacificNekkyouPercentage;
    const std::string text = fmt::format("{:03}", bonus);
    for (size_t i = 0; i < digits.size() && i < text.size(); ++i) {
        digits[i]->SetSprite(std::string("nkbns_") + text[i]);
    }
}

// Time

void BrixaSeries_TopUI::OnFrame() {
    Util::Grow(*m_ourLeagueGauge, m_toOurFillAmount);
    Util::Grow(*m_otherLeagueGauge, m_toOtherFillAmount);
    // Frames can pass before Setup has handed over the data.
    if (!m_Data) return;
    m_EnergyView.Show(m_Data->myData, m_Energy, *m_EnergyRecovery, *m_RecoveryTime);
}

// Another area

void BrixaSeries_TopUI::PlayChangeArea(int nAreaID) {
    // Stored first because PlayChangeAreaCallback takes no id and reads this field.
    m_nCurAreaId = nAreaID;
    StopAnimationByEndName("Area");
    PlayAnimationByEndName("Area", nullptr);
}

// Steps through the positions in the id list rather than the ids themselves, so gaps between ids
// do no harm. It wraps at both ends: with 5 areas, RIGHT from position 4 gives 5 and then 0, LEFT
// from 0 gives -1 and then 4.
void BrixaSeries_TopUI::ChangeViewArea(DIRECTION dir) {
    const std::vector<int> ids = m_Data->GetAreaIds();
    SetupArea(m_nCurAreaId, false, true);
    GuiSoundHelper::PlayNoSound();
    if (ids.empty()) return;
    const int count = static_cast<int>(ids.size());
    const auto found = std::find(ids.begin(), ids.end(), m_nCurAreaId);
    // An id that isn't in the list counts as -1: RIGHT then leads to the first area, and LEFT
    // gives -2 and so the last.
    const int now = found == ids.end() ? -1 : static_cast<int>(found - ids.begin());
    int next = now + static_cast<int>(dir);
    if (next >= count) next = 0;
    if (next < 0) next = count - 1;
    ChangeTo(ids[next]);
}

// The scene comes first, since the chips and meters are drawn by the current area id and would
// otherwise still mark the old area.
void BrixaSeries_TopUI::ChangeTo(int nAreaId) {
    m_cTopScene->ChangeArea(nAreaId);
    ChangeMapArea();
    ChangeAreaIcons();
}

void BrixaSeries_TopUI::OnSwipeEnd(const Swipe& swipe) {
    constexpr float least = 150;  // pixels
    if (!m_Data || GUIOverlayManager::I()->IsActiveBlockTouch()) return;
    const float x = swipe.Direction().x;
    // Only the horizontal part counts, and it must exceed the limit: 150 is ignored, 151 turns the
    // page.
    if (std::abs(x) <= least) return;
    GuiSoundHelper::PlayNoSound();
    // The map follows the finger: a swipe to the right brings in the area on the left.
    ChangeViewArea(x > 0 ? DIRECTION::LEFT : DIRECTION::RIGHT);
}

// Reads the digits after the last character that isn't one: "area12" gives 12, and a name of
// digits alone is read from its start. Without digits at the end, or with a number too large for
// an int, there is no result.
std::optional<int> BrixaSeries_TopUI::AreaOf(const std::string& name) {
    const size_t last = name.find_last_not_of("0123456789");
    const char* first = name.data() + (last == std::string::npos ? 0 : last + 1);
    int id = 0;
    const auto [end, error] = std::from_chars(first, name.data() + name.size(), id);
    if (error != std::errc{}) return std::nullopt;
    return id;
}

void BrixaSeries_TopUI::TapMiniMap(const Node& plate) {
    // The name with the number belongs to the node two levels above the tapped plate.
    const std::optional<int> id = AreaOf(plate.Parent()->Parent()->Name());
    const AreaData* area = id ? m_Data->GetAreaData(*id) : nullptr;
    // Taps on an unknown area, one out of play or the one already in view do nothing.
    if (!area || !area->IsInPlay() || *id == m_nCurAreaId) return;
    SetupArea(m_nCurAreaId, false, true);
    GuiSoundHelper::PlayNoSound();
    m_nCurAreaId = *id;
    ChangeTo(*id);
}

// Buttons

void BrixaSeries_TopUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    m_cTopScene->ShowToBattingDialog();
}

void BrixaSeries_TopUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    const auto contains = [&name](const char* part) { return name.find(part) != name.npos; };
    // Arrows and energy buttons are found by a part of their name, and the first match wins. The
    // plates of the small map need the exact name.
    if (contains("Energy")) {
        GuiSoundHelper::PlayOKSound();
        m_cTopScene->ShowRecoverEnergyDialog();
    } else if (contains("Right")) {
        ChangeViewArea(DIRECTION::RIGHT);
    } else if (contains("Left")) {
        ChangeViewArea(DIRECTION::LEFT);
    } else if (name == "gaugePlate") {
        TapMiniMap(*obj);
    }
}

}  // namespace game
