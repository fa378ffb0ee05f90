#pragma once

#include "game/community/CommunityMenuDialog.h"
#include "toolkit/Widget.h"

namespace game {

/// Finds friends and members of a league. Its close button leads back to the boards.
class CommunityRecruitDialog : public CommunityMenuDialog {
public:
    void OnClickClose(const Ref<Node>& obj) override;
    void SetSearchLeagueButtonEnable(bool isEnable);

    FIELDS_OF(CommunityMenuDialog, m_SearchLeagueButton)

protected:
    Action ActionOf(const std::string& button) override;

private:
    Need<Node> m_SearchLeagueButton;
    bool m_LeagueButtonEnable = false;
};

class CommunityFriendDialog : public CommunityMenuDialog {
protected:
    Action ActionOf(const std::string& button) override;
};

class CommunityTradeDialog : public CommunityMenuDialog {
protected:
    Action ActionOf(const std::string& button) override;
};

}  // namespace game
