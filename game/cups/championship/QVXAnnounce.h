#pragma once

#include "game/matchup/MatchupTop.h"
#include "game/pennant/top/PennantTopBlocks.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

// What other screens announce of the championship.

namespace game {

/// Base of both announcements; a button leads to the championship's page.
class QVXAnnounceDialog : public UtilUIDialogBase {
public:
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

protected:
    void Open(CloseCallback closeCallback);
};

/// The vote for the champion has begun: what it brings, and when the result is known.
class QVXVoteAnnounceDialog : public QVXAnnounceDialog {
public:
    void Show(const MatchupData::PopupQVXFinalVote& data, CloseCallback closeCallback);

    FIELDS_OF(UtilUIDialogBase, m_ItemTexture, m_ItemName, m_LimitDate)

private:
    Need<PictureView> m_ItemTexture;
    Need<Label> m_ItemName, m_LimitDate;
};

/// The final has been decided between these two.
class QVXResultAnnounceDialog : public QVXAnnounceDialog {
public:
    void Show(const MatchupData::PopupQVXFinalFinish& data, CloseCallback closeCallback);

    FIELDS_OF(UtilUIDialogBase, m_Finalists, m_CharaTexture, m_TeamIcon, m_UserName,
              m_AchievementTexture)

private:
    // 2 each
    std::vector<Ref<Node>> m_Finalists;
    std::vector<Ref<PictureView>> m_CharaTexture, m_AchievementTexture;
    std::vector<Ref<SpriteView>> m_TeamIcon;
    std::vector<Ref<Label>> m_UserName;
};

/// Over the season's top, while the championship's qualifier is open.
class Qvx_TopUI : public PennantChampionshipBanner {
public:
    void InitQVXUI(const PennantData& data, Action changeSceneCallback) override;
    void Hide() override { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_LeftText, m_RightText, m_QVXText, m_HeaderTexture, m_RPInfo, m_RPLabel, m_DayTimeLabel)

private:
    Need<Node> m_LeftText, m_RightText, m_QVXText;
    Need<PictureView> m_HeaderTexture;
    Need<Node> m_RPInfo;
    Need<Label> m_RPLabel, m_DayTimeLabel;  // points that the last sixteen have, and when
    std::string m_WebTopPath;
    Action m_ChangeSceneCallback;
};

}  // namespace game
