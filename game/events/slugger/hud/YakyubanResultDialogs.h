#pragma once

#include "game/events/slugger/YakyuBanData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Base of the two dialogs after a battle, which are queued with the battle as "yakyubanData".
class YakyubanResultDialogBase : public UtilUIDialogBase {
public:
    static constexpr const char* DATA = "yakyubanData";

    virtual void Show(const YakyuBanData& data, CloseCallback callback) = 0;
    void FuncForShowInSeaquece(const DisplayData& data, CloseCallback closeCallback) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_RushImage, m_RushBack, m_ClearImage)

protected:
    void ShowRush(bool isRush);
    void ShowBadge(bool isHighScore, bool isRush);

    Need<Node> m_RushImage;
    Need<PictureView> m_RushBack;
    Need<PictureView> m_ClearImage;  // a high score, or a rush
};

/// What the batters have achieved, and what it is worth.
class YakyubanResultUI : public YakyubanResultDialogBase {
public:
    void Show(const YakyuBanData& data, CloseCallback callback) override;

    FIELDS_OF(YakyubanResultDialogBase, m_AllParent, m_NormalPointUI, m_SpecialResultUI,
              m_RushBonus, m_RushRate, m_Line2, m_Line3, m_LabelTitle, m_LabelCount, m_LabelPoint,
              m_LabelPoint2, m_lstScore, m_SpecialPointColor, m_SpecialPointLabel)

private:
    void ShowSpecialPoints(const YakyuBanData& data);
    void ShowPoints(const YakyuBanData::Status& status);
    void ShowTotal(int score);

    Need<Node> m_AllParent;
    Need<Node> m_NormalPointUI;
    Need<Node> m_SpecialResultUI;
    Need<Node> m_RushBonus;
    Need<Label> m_RushRate;
    Need<Node> m_Line2, m_Line3;                           // the rush row stands between them
    Need<Label> m_LabelTitle, m_LabelCount, m_LabelPoint;  // columns
    Need<Label> m_LabelPoint2;                             // the factors
    std::vector<Ref<SpriteView>> m_lstScore;               // digits, units first
    Colour m_SpecialPointColor = Colour::White;
    Need<Label> m_SpecialPointLabel;
};

/// Where that has brought the player in the rankings.
class YakyuBan_RankingResultDialog : public YakyubanResultDialogBase {
public:
    void Show(const YakyuBanData& data, CloseCallback callback) override;

    FIELDS_OF(YakyubanResultDialogBase, m_PointList, m_RankList, m_DailyRankingText,
              m_RankingStageName)

private:
    std::vector<Ref<Label>> m_PointList, m_RankList;  // total, daily, world
    Need<Label> m_DailyRankingText;
    Need<Label> m_RankingStageName;
};

}  // namespace game
