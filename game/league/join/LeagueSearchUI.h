#pragma once

#include "game/league/LeagueDialog.h"
#include "game/league/LeaguePagedView.h"
#include "game/league/data/LeagueRequests.h"
#include "toolkit/Label.h"
#include "toolkit/TextInput.h"

namespace game {

/// What the leagues that are looked for are for: 0 to 6, or 7 for all.
class LeagueSelectConditionDialog : public LeagueChoiceDialog {};

/// The player looks for a league, and asks to be taken.
class LeagueSearchUI : public LeaguePagedView {
public:
    void OnWake() override;
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(LeaguePagedView, m_LeagueNameInput, m_ConditionText, m_Check, m_SortCheck)

private:
    void OnNameChanged();
    void OnClickSearch();
    void OnclickCondition();

    ServerAnswer RequestPage(int page) override;
    size_t EntryCount() const override;
    void ShowEntries(bool isAppend) override;
    size_t LeastForMore() const override { return 20; }

    Need<TextInput> m_LeagueNameInput;
    Need<Label> m_ConditionText;
    Need<Node> m_Check, m_SortCheck;  // marks: only those that take the player; the newest first
    int m_SelectNumber = League::AnyLeagueType;
    League::LeagueSearch
        m_Search;  // what the list shows; the widgets count from the next search on
};

}  // namespace game
