/*
 * Declares the menu of boards and the caution shown before it, which both supply just the steps
 * behind their buttons and leave opening and closing to their base.
 */
#pragma once

#include "game/community/CommunityMenuDialog.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The boards.
class CommunityBBSDialog : public CommunityMenuDialog {
public:
    void OnWake() override;

    void SetTeamMark(int teamId);
    void SetTeamName(const std::string& teamName);

    FIELDS_OF(CommunityMenuDialog, m_TeamMark, m_TeamName)

protected:
    Action ActionOf(const std::string& button) override;

private:
    void OpinionBoxConfirmDialogCallback(int selectNo);

    // Set together with the mark, and read when the team's board is opened.
    int m_TeamId = 0;
    Need<SpriteView> m_TeamMark;
    Need<Label> m_TeamName;
};

/// What to mind before one writes there.
class CommunityBBSConfirmDialog : public CommunityMenuDialog {
protected:
    Action ActionOf(const std::string& button) override;
};

}  // namespace game
