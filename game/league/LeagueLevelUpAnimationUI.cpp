/*
 * Shows the new level and its text from the league's top data over the main screen, until a press
 * on back hides it.
 */
#include "game/league/LeagueLevelUpAnimationUI.h"

#include "game/app/SoundCalls.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(LeagueLevelUpAnimationUI)

void LeagueLevelUpAnimationUI::Show() {
    const League::TopData& top = League::LeagueData::Top();
    LeagueWidgets::ShowLevel(m_Levels, top.guildInfo.Level(), "LeagueLvUp_");
    m_Text->SetText(top.performInfo.Text());
    // Comes after the digits and the text, so that the former ones are not seen.
    LeagueView::Show();
    PlayInAnimation([] { SoundCalls::PlaySE("32", 1); });
}

void LeagueLevelUpAnimationUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    Hide();
}

}  // namespace game
