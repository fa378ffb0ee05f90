/*
 * Shows the challenge icon on the map while the menu data says that daily challenges are open, and
 * opens their screen on a tap. Each ShowIcon asks the server anew whether the badge is due.
 * OpenGameView_FromHelp has to come before Init, which uses up its flag.
 */
#include "game/matchup/MatchupWorldChallengeUI.h"

#include <algorithm>

#include "game/app/GameData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/DBRequest_ChallengeTop_2016.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(MatchupWorldChallengeUI)

void MatchupWorldChallengeUI::OpenGameView_FromHelp() {
    m_FromHelp = true;
    GameData::IsDailychallenge = false;
}

void MatchupWorldChallengeUI::Init(const std::optional<CommonData::MenuData>& menuData,
                                   Action showCallback, Action hideCallback) {
    // Missing menu data counts as closed.
    const bool isOpen = menuData && menuData->isDailyChallengeOpen;
    Owner().SetActive(isOpen);
    m_ShowCallback = std::move(showCallback);
    m_HideCallback = Bind(this, [this, hideCallback = std::move(hideCallback)] {
        // The player may have gone on to the stages behind the list.
        if (Owner().Active()) ShowIcon(true);
        if (hideCallback) hideCallback();
    });
    // Cleared before the check below, so that a wish from the help doesn't linger until a later
    // Init when the challenges are closed.
    const bool isFromHelp = std::exchange(m_FromHelp, false);
    if (!isOpen) return;
    ShowIcon(true);
    if (isFromHelp)
        ScreenCalls::ShowDailyChallenges(GUIOverlayManager::I()->GetHeaderUI()->Menu(), {}, {});
}

void MatchupWorldChallengeUI::ShowIcon(bool bOpen) {
    Owner().SetActive(bOpen);
    // The badge stays off until the reply arrives, so that an outdated one isn't seen meanwhile.
    m_Caution->SetActive(false);
    Ask<DBRequest_ChallengeTop_2016>().Into(
        Bind(this, &MatchupWorldChallengeUI::OnReceiveResponse));
}

void MatchupWorldChallengeUI::OnReceiveResponse(const JSONElement& reply) {
    // One true flag lights the badge, as in daily false and guild true; a missing key or reply
    // counts as nothing waiting.
    const auto waits = [&](const char* kind) {
        return reply && reply.ContainsKey(kind) && reply.getValueBool(kind);
    };
    m_Caution->SetActive(
        std::ranges::any_of(std::array{"daily", "weekly", "event", "guild", "special"}, waits));
}

void MatchupWorldChallengeUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "ChallengeIcon") return;
    UtilTutorial::ShowTutorial(TutorialIds::DAILY_CHALLENGE_MATCHUP, Bind(this, [this] {
                                   GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_OK);
                                   ScreenCalls::ShowDailyChallenges(
                                       GUIOverlayManager::I()->GetHeaderUI()->Menu(),
                                       m_ShowCallback, m_HideCallback);
                               }));
}

}  // namespace game
