/*
 * Shows the team's strength and the starters' icons with their remaining rests. Show copies the
 * rotation, and OnFrame reads the rest times from that copy whenever the clock moves on. After a
 * change to the pitchers, Show has to be called again.
 */
#include "game/pennant/top/PennantRotation.h"

#include "game/app/App.h"
#include "game/pennant/PennantColor.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(PennantRotation)

void PennantRotation::Show(const Pennant& pennant) {
    using Baseball::Pennant::PennantColor;
    m_PowerNum->SetText(std::to_string(pennant.totalCapa));
    m_AddPowerNum->SetText(pennant.addCapa == 0 ? "" : fmt::format("(+{})", pennant.addCapa));
    for (const auto& label : {m_PowerNum, m_AddPowerNum}) label->SetColour(PennantColor::Yellow);

    m_pitchers = pennant.rotation;
    // Switched off first, because the loop takes an active frame to mean that it has found its
    // pitcher. If several are selected, the first keeps it.
    m_IconFrame->SetActive(false);
    for (size_t i = 0; i < m_CharaIcon.size(); ++i) {
        const bool isKnown = i < m_pitchers.size();
        App::Texture()->load(m_CharaIcon[i], isKnown ? m_pitchers[i].imgUrl : "");
        if (!isKnown || !m_pitchers[i].isSelect || m_IconFrame->Active()) continue;
        m_IconFrame->SetParent(&m_CharaIcon[i]->Owner(), Keep::LocalPlace);
        m_IconFrame->SetLocalPosition({0, 0, 0});
        m_IconFrame->SetActive(true);
    }
    ShowRests();
}

void PennantRotation::OnFrame() {
    if (Date::Now() != m_shownAt) ShowRests();
}

void PennantRotation::ShowRests() {
    m_shownAt = Date::Now();
    // Icons and labels are separate lists, so the shorter one sets the limit.
    for (size_t i = 0; i < std::min(m_CharaIcon.size(), m_CountLabel.size()); ++i) {
        const std::string rest = i < m_pitchers.size() ? m_pitchers[i].RestTime() : "";
        m_CountLabel[i]->SetText(rest);
        m_CountLabel[i]->Owner().SetActive(!rest.empty());
        m_CharaIcon[i]->SetColour(rest.empty() ? Colour::White : Colour::Grey);
    }
}

}  // namespace game
