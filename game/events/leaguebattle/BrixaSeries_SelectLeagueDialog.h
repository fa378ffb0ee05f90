#pragma once

#include <vector>

#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The player chooses a side, or learns to which one he belongs. Answers 2 Central, 3 Pacific,
/// 9 either, or -1.
class BrixaSeries_SelectLeagueDialog : public UtilUIDialogBase {
public:
    INNER_ENUM(PAGE, SELECT = 0, CHECK, DONE, RANDOMCHECK, ADVANCEDTEAM)

    void Show(const BrixaSeries::LeagueData& central, const BrixaSeries::LeagueData& pacific,
              CloseCallback callback);
    void ShowDone(const BrixaSeries::SelectData& data, CloseCallback callback);
    /// His club gives its name to that side.
    void ShowAdvancedTeam(const BrixaSeries::LeagueData& side, CloseCallback callback);
    void UpdatePageVisible();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Page, m_CentralTeamLogo, m_PacificTeamLogo, m_CentralButtonText,
              m_PacificButtonText, m_TeamLogo1, m_TeamLogo1Frame, m_CheckSelectLeague, m_TeamLogo2,
              m_TeamLogo2Frame, m_DoneSelectLeague, m_TeamLogo3, m_TeamLogo3Frame,
              m_AdvanceSelectLeague)

private:
    void Open(PAGE page, CloseCallback callback);
    void GoTo(PAGE page);
    void Close(int answer);
    void ShowSide(int league, const Ref<SpriteView>& logo, const Ref<SpriteView>& frame,
                  const Ref<Label>& name) const;

    std::vector<Ref<Node>> m_Page;  // by PAGE
    Need<SpriteView> m_CentralTeamLogo, m_PacificTeamLogo;
    Need<Label> m_CentralButtonText, m_PacificButtonText;
    // Logo, flag and name of a side, on CHECK, DONE and ADVANCEDTEAM
    Need<SpriteView> m_TeamLogo1, m_TeamLogo1Frame;
    Need<Label> m_CheckSelectLeague;
    Need<SpriteView> m_TeamLogo2, m_TeamLogo2Frame;
    Need<Label> m_DoneSelectLeague;
    Need<SpriteView> m_TeamLogo3, m_TeamLogo3Frame;
    Need<Label> m_AdvanceSelectLeague;

    PAGE m_nCurPage = PAGE::SELECT;
    int m_nSelectLeagueId = 0;
    BrixaSeries::LeagueData m_LeagueC, m_LeagueP;
    int m_MyLeagueId = 0;  // as the server has it
};

}  // namespace game
