#pragma once

#include "game/league/LeagueDialog.h"
#include "game/league/join/IconSelecter.h"
#include "toolkit/ScrollView.h"

namespace game {

class LeagueCreateUI;

/// Whether to found a league. Unlike in other questions yes is 1.
class LeagueCreateConfirmDialog : public LeagueDialog {
public:
    static constexpr int CONFIRMED = 1;

    void Show(CloseCallback closeCallback) { Open(std::move(closeCallback)); }

    void OnClickMisc(const Ref<Node>& obj) override;
};

/// What a league is for: 0 to 6.
class LeagueTypeSelectDialog : public LeagueChoiceDialog {};

/// The league that is about to be founded.
class LeagueCreateDialog : public LeagueDialog {
public:
    void Show(LeagueCreateUI& createUI, const League::NewLeague& league);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Emblem, m_LeagueName, m_LeagueType, m_LeagueCondition,
              m_LeagueIntroduction, m_IntroScroll)

private:
    Routine DBRequest();
    Routine FindOut(Action again);

    Need<LeagueEmblemView> m_Emblem;
    Need<Label> m_LeagueName, m_LeagueType, m_LeagueCondition, m_LeagueIntroduction;
    Need<ScrollView> m_IntroScroll;
    Ref<LeagueCreateUI> m_CreateUI;
    League::NewLeague m_League;
};

}  // namespace game
