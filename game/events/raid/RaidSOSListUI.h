#pragma once

#include <optional>

#include "game/events/raid/RaidTopData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A call for help: who asks, against which boss, and for how long.
class RaidSOSListItem : public Component {
public:
    void OnFrame() override;
    void Setup(const Raid::RaidInvite& data);

    FIELDS(m_CharaImage, m_UserTeamIcon, m_UserName, m_UserType, m_CharaName, m_Hp,
           m_ChallengerCount, m_ExpireAt, m_HelpButton, m_BgSprite)

private:
    void ShowTimeLeft();

    Need<PictureView> m_CharaImage;
    Need<SpriteView> m_UserTeamIcon;
    Need<Label> m_UserName, m_UserType, m_CharaName, m_Hp, m_ChallengerCount, m_ExpireAt;
    Need<SpriteView> m_HelpButton, m_BgSprite;
    std::optional<int64_t> m_end;  // when the boss leaves
    int64_t m_shownAt = 0;
};

/// The calls for help that the player has got; with SELECT_HELP `InviteId` is the chosen one.
class RaidSOSListUI : public UtilUIDialogBase {
public:
    static constexpr int SELECT_CLOSE = -1, SELECT_HELP = 0;

    void Setup(const Raid::RaidInviteList& inviteListData);
    void Show(CloseCallback callback);
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    int64_t InviteId() const { return m_InviteId; }

    FIELDS_OF(UtilUIDialogBase, m_ListItems)

private:
    Need<RowList> m_ListItems;
    std::vector<int64_t> m_ids;  // by row
    int64_t m_InviteId = 0;
};

}  // namespace game
