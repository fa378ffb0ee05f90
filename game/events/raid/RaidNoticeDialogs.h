#pragma once

#include <string>

#include "game/events/raid/RaidTopData.h"
#include "game/events/raid/RaidWidgets.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

/// What the last attack has brought, with its bonuses. Also leads to the boss's ranking.
class RaidTopArchPointGetDialog : public UtilUIDialogBase {
public:
    static constexpr int SELECT_CLOSE = -1, SELECT_RANKING = 0;

    void Show(const Raid::RaidTopData& data, CloseCallback callback);
    static std::string BonusText(const Raid::RaidTopData& data);
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_ArchPointLabel, m_BonusPointLabel, m_RankingLabel)

private:
    Need<Label> m_ArchPointLabel, m_BonusPointLabel, m_RankingLabel;
};

/// The boss is beaten or gone, and the server still counts: his strength and the ranks are secret.
class RaidTopTotalingDialog : public UtilUIDialogBase {
public:
    static constexpr int SELECT_CLOSE = -1;

    void Show(const Raid::RaidTopData& data, CloseCallback callback);
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Boss, m_UserTeamIcon, m_UserTeamName, m_ArchPoint,
              m_PersonalRanking, m_EnemyTexture)

private:
    Need<RaidBossView> m_Boss;
    Need<SpriteView> m_UserTeamIcon;
    Need<Label> m_UserTeamName, m_ArchPoint, m_PersonalRanking;
    Need<PictureView> m_EnemyTexture;
};

/// What a boss has brought: more lines than a notice has room for.
class RaidResultDialog : public TextDialog {};

/// A special reward, in front of a picture of its own.
class RaidSpecialIncentiveDialog : public ItemGetDialogUI {};

}  // namespace game
