#pragma once

#include "game/league/LeagueView.h"
#include "game/league/join/IconSelecter.h"
#include "toolkit/Label.h"
#include "toolkit/TextInput.h"

namespace game {

/// The player founds a league: he names it, says for whom it is, and puts together its emblem. What
/// he has entered stays while the scene is open.
class LeagueCreateUI : public LeagueView {
public:
    void OnWake() override;
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_LeagueName, m_LeagueIntroduction, m_LeagueRecruitConditionInput, m_LeagueTypeLabel,
           m_IconSelecter)

private:
    void OnLineChanged(const Ref<Node>& input);
    void OnIntroductionChanged();
    void OnClickDecideButton();
    void OnClickLeagueTypeButton();
    /// Tells the player what is missing.
    bool LeagueCreateValidation() const;

    Need<TextInput> m_LeagueName, m_LeagueIntroduction, m_LeagueRecruitConditionInput;
    Need<Label> m_LeagueTypeLabel;
    Need<LeagueEmblemSelecter> m_IconSelecter;
    int m_LeagueType = 0;
};

}  // namespace game
