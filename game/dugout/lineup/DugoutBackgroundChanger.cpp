/*
 * Loads the picture behind the current screen and remembers the id before it, so that
 * ChangePrevBackGround can swap the two. Names are looked up in a table by BackgroundID. For
 * debugging it also draws a button that steps through two texts on the team's strength.
 */
#include "game/dugout/lineup/DugoutBackgroundChanger.h"

#include <array>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/UtilSystem.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(DugoutBackgroundChanger)

namespace {

/// By BackgroundID.
constexpr std::array Pictures = {"mainDugout_bg",
                                 "mainDugout_bg",
                                 "dugout_back_change",
                                 "mainDugout_bullpen",
                                 "dugout_back_farm",
                                 "memberlist",
                                 "dugout_back_grade",
                                 "dugout_back_playersdetails",
                                 "dugout_back_ra_set",
                                 "dugout_back_strengthening",
                                 "dugout_back_strengthening_coach",
                                 "dugout_back_strengthening_manager",
                                 "dugout_back_strengthening_evolution",
                                 "dugout_back_strengthening_kakusei",
                                 "dugout_back_strengthening_sp",
                                 "dugout_back_strengthening_subabi",
                                 "sp_field_bg",
                                 "sp_bullpen_bg",
                                 "member_change"};

}  // namespace

void DugoutBackgroundChanger::ChangeBackground(BackgroundID bgID) {
    // m_CurrentID is Main from the start, before any picture is loaded. Without m_isLoaded, a
    // first request for Main would be dropped.
    if (m_isLoaded && bgID == m_CurrentID) return;
    m_isLoaded = true;
    // Going from Farm to Grade leaves Farm as the previous id. A repeated request has already
    // returned above, so it can't overwrite that.
    m_PrevID = std::exchange(m_CurrentID, bgID);
    // The table must have a name for each BackgroundID, in the same order; at() throws for an id
    // beyond its end. The wrap mode belongs to the texture, so it is set once that has been
    // loaded.
    AssetBundleManager::order()->LoadTexture(m_Background, AssetBundleId::DUGOUT2016,
                                             Pictures.at(size_t(bgID)), Bind(this, [this] {
                                                 // On tall screens it goes on below its edge.
                                                 m_Background->GetTexture()->wrap = Wrap::Clamp;
                                             }));
}

void DugoutBackgroundChanger::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const float width = float(Screen::Width()), height = float(Screen::Height());
    // Sized by the screen: at 1600 by 900 the button is 200 by 60, with its corner at 1400, 180.
    if (DebugGui::Button({width - width / 8, height / 5, width / 8, height / 15},
                         ToText(eDebugType))) {
        // Goes from OFF to ALL to SAMURAI and back to OFF; the 3 has to follow the number of
        // DebugType values. The state is static, so it outlasts this component.
        eDebugType = DebugType((int(eDebugType) + 1) % 3);
    }
    if (eDebugType == DebugType::OFF) return;
    DebugGui::Label(
        {10, 10, width / 3, height / 4},
        eDebugType == DebugType::ALL ? DugoutCapacityUtil::stgTotalChapa
                                     : DugoutCapacityUtil::stgSamuraiBonus,
        {.fontSize = 24, .colour = Colour::Black, .background = Colour::White, .wrap = true});
}

}  // namespace game
