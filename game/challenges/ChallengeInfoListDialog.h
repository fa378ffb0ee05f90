#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/challenges/ChallengeInfoData.h"
#include "game/net/CommonData.h"
#include "game/resources/TextAsset.h"
#include "game/ui/Ask.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TweenAlpha.h"

namespace game {

class DailyChallengeListInfo;

/// The player's challenges, a tab for each kind. He reads what he has to do, and claims rewards.
class ChallengeInfoListDialog : public UtilUIDialogBase {
public:
    using VIEW = ChallengeInfoData::VIEW;

    /// A row of tabs for so many kinds. Each tab is named like "Tab_3_Guild" and has a mark
    /// "Caution".
    struct TabRow {
        FIELDS(m_Tab, m_lstTab)

        Ref<Grid> m_Tab;
        std::vector<Ref<SpriteView>> m_lstTab;  // by VIEW
    };

    void OnFrame() override;

    /// For this dialog in all scenes.
    static void SetUserLevel(int level) { userLevel = level; }
    /// Each runs once: when the dialog has come up, and when it has gone.
    void Init(Action showCallback, Action hideCallback);
    /// Claims lower the count in `menuData`, which others may show too.
    void Show(std::shared_ptr<CommonData::MenuData> menuData);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Dialog, m_Buttons, m_ButtonGuild, m_ChallengeObj, m_ScrollView,
              m_Grid, m_TimeLabel, m_TabRows, m_ChallengeClear, m_ChallengeClear_Texture,
              m_ChallengeClear_Fade, m_HelpButon, m_CloseButon, m_Banner, m_GuildJoinLabel,
              m_MultiReceiptBtn, m_SpecialTestJson)

private:
    // The list
    void Reset(bool cleanupInfoList);
    Routine FetchList();
    /// In place of one that is shown. After an error the player goes on with that one, and the
    /// routine that waits for this ends, too.
    Routine RefreshList();
    Routine RenewList();  // once its time has run out; it can be used until then
    void OnList(const JSONElement& reply);
    void CreateListInfoObjects();
    void ChooseTabRow();
    void ShowBanner();
    void SelectTab(VIEW kind);
    void ShowTabs();
    Routine CreateList();
    Routine UpdateDialog();
    void ShowCautions();
    Routine SlideIn();
    std::string TimeLine() const;

    // Ways out
    void LeaveFor(Action then);
    void OpenHelp();
    void OpenLeague();
    void OnRecieveError();

    Routine CheckShowDescriotion(int number);
    void ShowButtons(bool shown);
    void SetButtonsGreyed(bool greyed);

    // Claims, in ChallengeClaims.cpp
    Routine DBRequestGetChallengeIncentive(int row);
    Routine DBRequestGetChallengeMultiReceipt();
    Routine ShowReceipt(JSONElement reply, std::string rewards, int claimed);
    void LowerBadge(int claimed);
    void ShowChallengeClearAnimation();
    void StopChallengeClear();
    Routine PlayChallengeClear();
    Routine HideCallengeClearAnimation();

    Need<Node> m_Dialog;   // the content, which comes when the list is there
    Need<Node> m_Buttons;  // hidden until then
    Need<SpriteView> m_ButtonGuild;
    Need<DailyChallengeListInfo> m_ChallengeObj;
    Need<ScrollView> m_ScrollView;
    Need<Grid> m_Grid;
    Need<Label> m_TimeLabel;
    std::vector<TabRow> m_TabRows;  // for 2 to 5 kinds
    Need<Node> m_ChallengeClear;    // celebrates that all of a kind are cleared
    Need<PictureView> m_ChallengeClear_Texture;
    Need<TweenAlpha> m_ChallengeClear_Fade;
    Need<SpriteView> m_HelpButon, m_CloseButon;
    Need<PictureView> m_Banner;
    Need<Node> m_GuildJoinLabel;  // for players without a league
    Need<SpriteView> m_MultiReceiptBtn;
    Ref<TextAsset> m_SpecialTestJson;  // in place of the server's list

    ChallengeInfoData m_ChallengeData;
    std::vector<Ref<Node>> m_ChallengeInfoList;  // the rows, "001" and on
    const TabRow* m_tabs = nullptr;
    VIEW m_eViewType = VIEW::MAX;
    static inline int userLevel = 0;
    Action m_ShowCallback, m_HideCallback;
    bool bTouchTab = false;         // taps count
    bool bMultiReceivable = false;  // a reward of the kind on show waits
    std::shared_ptr<CommonData::MenuData> m_MenuData;
};

}  // namespace game
