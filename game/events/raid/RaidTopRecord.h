#pragma once

#include "game/events/raid/RaidWidgets.h"
#include "game/events/raid/RecordTopData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/RowList.h"

namespace game {

class RaidTopScene;

/// A boss of the past in a row.
class RaidTopRecordTopList : public Component {
public:
    void Setup(const Raid::RecordDetail& data);

    FIELDS(m_Thumbnail, m_WinLose, m_Boss, m_BeginTime, m_EndTime)

private:
    Need<PictureView> m_Thumbnail;
    Need<SpriteView> m_WinLose;
    Need<RaidBossView> m_Boss;
    Need<Label> m_BeginTime, m_EndTime;
};

/// The bosses that the player has fought. The scene opens one.
class RaidTopRecordTop : public UtilUIBase {
public:
    void Show(const Raid::RecordTopData& data, RaidTopScene& scene);
    void Show() { Owner().SetActive(true); }  // as it was
    void Hide() { Owner().SetActive(false); }
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_List)

private:
    Need<RowList> m_List;
    std::vector<int> m_ids;  // of the bosses
    Ref<RaidTopScene> m_Scene;
};

/// One of them: what the player did, and who found him, did most and had the last hit.
class RaidTopRecordDetail : public UtilUIBase {
public:
    /// The record stays the scene's; its ranking is read into it.
    void Show(const CommonData::User& user, Raid::RecordDetail& detail, RaidTopScene& scene);
    void Hide() { Owner().SetActive(false); }
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;  // to the ranking

    FIELDS(m_Win, m_PitcherTexture, m_Boss, m_User, m_Mvp, m_First, m_Finish, m_FirstStarRush)

private:
    Routine ShowRanking();

    Need<SpriteView> m_Win;  // he was beaten
    Need<PictureView> m_PitcherTexture;
    Need<RaidBossView> m_Boss;
    Need<RaidPlayerRow> m_User, m_Mvp, m_First, m_Finish;
    Need<Label> m_FirstStarRush;  // he belonged to a rush
    Raid::RecordDetail* m_detail = nullptr;
    CommonData::User m_user;
    Ref<RaidTopScene> m_Scene;
};

/// A player in the ranking of a boss.
class RaidTopRecordRankingDialogList : public RaidPlayerRow {
public:
    static constexpr int RankIconMax = 3;

    void Setup(const Raid::RecordRanking& data, int nRank);

    FIELDS_OF(RaidPlayerRow, m_RankIcon, m_RankValue, m_RankEnd)

private:
    Need<SpriteView> m_RankIcon;               // of the first three
    std::vector<Ref<SpriteView>> m_RankValue;  // digits, units first
    Need<SpriteView> m_RankEnd;                // behind them
};

/// All who fought a boss.
class RaidTopRecordRankingDialog : public UtilUIDialogBase {
public:
    void Show(const CommonData::User& user, const Raid::RecordDetail& data, CloseCallback callback);
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_PitcherName, m_User, m_List)

private:
    Need<Label> m_PitcherName;
    Need<RaidPlayerRow> m_User;
    Need<RowList> m_List;
};

}  // namespace game
