#pragma once

#include <optional>

#include "game/cups/championship/TournamentExpectModel.h"
#include "game/net/RequestTo.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

class TournamentController;

using DBRequestTournamentExpectBoot = RequestTo<RequestWith<14>, "/ajax/tournament/expect">;
using DBRequestSendTournamentExpectResult =
    RequestTo<RequestWith<15>, "/ajax/tournament/vote", Arg<std::string, "voteUserId">>;

/// What is told of a team that can be voted for.
struct ExpectUserStatus {
    FIELDS(m_Thumbnail, m_TeamLogo, m_TeamName, m_TeamLevel, m_Class, m_WinLose, m_VotePlayer)

    void SetParam(const Baseball::Tournament::VoteTeam& team) const;

    Need<PictureView> m_Thumbnail;  // the captain's card
    Need<SpriteView> m_TeamLogo;
    Need<Label> m_TeamName, m_TeamLevel, m_Class, m_WinLose, m_VotePlayer;
};

/// A team in the list.
class UI_ExpectUser : public Component {
public:
    struct Record {
        Baseball::Tournament::VoteTeam team;
        bool isFixed;  // the player has voted
        bool isVoted;  // … for this one
    };

    void SetUserData(const Record& record);

    FIELDS(m_VoteBG, m_UserStatus, m_Button)

private:
    Need<Node> m_VoteBG;  // behind the team that the player voted for
    ExpectUserStatus m_UserStatus;
    Need<SpriteView> m_Button;
};

/// Asks whether the player votes for that team.
class UI_VoteDialog : public UtilUIDialogBase {
public:
    void Show(const Baseball::Tournament::VoteTeam& team, CloseCallback onClose);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_UserStatus)

private:
    ExpectUserStatus m_UserStatus;
};

/// Tells that he did.
class UI_VoteDecisionDialog : public UI_VoteDialog {};

/// The vote for the champion: the teams to choose from, and what stands beside the bracket.
class TournamentExpect_UI : public UtilUIBase {
public:
    using TournamentExpectModel = Baseball::Tournament::TournamentExpectModel;

    void ShowUserList();
    /// Beside the bracket: the secretary, and the way to the list.
    void Show();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(UserListView, m_UserList, m_HeaderMessage, m_HisyoImage, m_VoteButton, m_Controller)

private:
    Routine RefleshExpectScene();
    Routine Vote(Baseball::Tournament::VoteTeam team);
    void UpdateUserList();
    void Leave();

    Need<Node> UserListView;
    Need<RowList> m_UserList;
    Need<Label> m_HeaderMessage;
    Need<SpriteView> m_HisyoImage;  // the secretary
    Need<SpriteView> m_VoteButton;
    Need<TournamentController> m_Controller;

    std::optional<TournamentExpectModel> ExpectModel;  // the last reply
    int NotifyCount = 0;
};

}  // namespace game
