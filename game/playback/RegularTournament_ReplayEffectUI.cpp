/*
 * Stops a replay for one player's details and big picture, then hands control back. Show fills in
 * the panel and asks for the picture, OnPicture decides after the load whether it can be shown,
 * and DoShow starts the clip that ends in EndCallbackEvent. Without a usable picture the callback
 * runs at once, so the replay goes on. After Init the show that was waiting for its picture is
 * dropped and doesn't call back from OnPicture.
 */
#include "game/playback/RegularTournament_ReplayEffectUI.h"

#include "game/app/App.h"
#include "game/app/Baseball_System.h"
#include "game/app/SoundCalls.h"
#include "game/resources/TextureManager.h"
#include "toolkit/Panel.h"

namespace game {

COMPONENT(RegularTournament_ReplayEffectUI)

using Baseball_System::Util;

namespace {

constexpr int NationalTeam = 20;
constexpr int SmallestPicture = 100;  // pixels across; what stands in for a missing one is smaller

}  // namespace

void RegularTournament_ReplayEffectUI::Init() {
    // Shows are numbered from 1, so 0 matches none and a late picture is ignored.
    m_awaited = 0;
    Get<Panel>()->SetEnabled(false);
}

void RegularTournament_ReplayEffectUI::Show(bool bHome, const Baseball::Pennant::Lineup& cChara,
                                            const std::string& strSE, Action EndCallback) {
    m_EndCallback = std::move(EndCallback);
    const HomeAway& panel = m_arrHomeAway[bHome ? 0 : 1];
    const int team = cChara.charaData.team;
    panel.m_TeamLogo->SetTexture(team == NationalTeam ? m_samuraiLogo : Util::GetTeamLogo(team));
    panel.m_TeamLogo->SizeToTexture();
    panel.m_Board->SetSprite(fmt::format("alwaystournament_player_bg_{:02}", team));
    panel.m_Name->SetText(cChara.profile.name);
    panel.m_Number->SetText(cChara.charaData.uniform);
    panel.m_Position->SetSprite(Util::GetPositionIconName(cChara.position));

    // If show 3 begins while the picture of show 2 is loading, OnPicture(2) finds 3 awaited and
    // leaves.
    const int show = m_awaited = ++m_shows;
    const auto onPicture = [this, show, bHome, strSE] { OnPicture(show, bHome, strSE); };
    App::Texture()->load(m_Img, Util::GetBigImageUrl(cChara.charaData), Bind(this, onPicture));
}

void RegularTournament_ReplayEffectUI::OnPicture(int show, bool bHome, const std::string& strSE) {
    if (show != m_awaited) return;
    // Cleared before anything else, so that a second report for the same show does nothing.
    m_awaited = 0;
    const Ref<Texture>& picture = m_Img->GetTexture();
    if (!picture || picture->Width() < SmallestPicture) return EndCallbackEvent();
    m_Img->SizeToTexture();
    DoShow(bHome);
    SoundCalls::PlaySE(strSE, 1);
}

void RegularTournament_ReplayEffectUI::DoShow(bool bHome) {
    Get<Panel>()->SetEnabled(true);
    m_Side->SetHAnchor(bHome ? UtilUIAnchor::HORIZOTAL::LEFT : UtilUIAnchor::HORIZOTAL::RIGHT);
    PlayAnimationByEndName(bHome ? "Left" : "Right", nullptr);
}

void RegularTournament_ReplayEffectUI::EndCallbackEvent() {
    // Calls a copy, since the callback may start another Show, which replaces m_EndCallback while
    // it runs.
    if (const Action callback = m_EndCallback) callback();
}

}  // namespace game
