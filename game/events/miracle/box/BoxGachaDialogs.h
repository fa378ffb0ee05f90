#pragma once

#include <string>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/pennant/events/MiracleSlotBoxData.h"
#include "game/ui/dialogs/ItemGetDialogUI.h"
#include "game/ui/dialogs/TextDialog.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"

/// What the medal boxes show over themselves.
namespace game::MiracleSlot {

/// A draw: the capsule opens, and a ticket comes out of it.
class BoxGachaAnimation : public UtilUIDialogBase {
public:
    /// The rank is the best one of the draw.
    void Show(int rank, CloseCallback callback);
    void PlaySE();  // for the clip: it opens

    void OnDisable() override;

    FIELDS_OF(UtilUIDialogBase, m_Ball, m_BallTop, m_BallBottom, m_Ticket, m_Effect, m_Animation)
    METHODS(BoxGachaAnimation, PlaySE)

private:
    Routine Open();
    void ShowParts(bool show);

    Need<Node> m_Ball;
    Need<PictureView> m_BallTop, m_BallBottom, m_Ticket, m_Effect;
    Need<ClipPlayer> m_Animation;
    int m_nRank = 0;
};

/// What a draw has brought.
class BoxGachaIncentiveDialog : public ItemGetDialogUI {
public:
    void Show(int rank, bool bShowMedalCount, int64_t afterMedal, int lotteryCount,
              const std::vector<BoxData::GachaIncentive>& incentives, CloseCallback callback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;
};

/// The next box is there.
class GradeUpDialog : public TextDialog {};

/// All prizes of a box, and how many of each it still has.
class BoxGachaIncentiveListDialog : public UtilUIDialogBase {
public:
    void Show(int nGrade, std::vector<BoxData::GachaIncentive> lstIncentives,
              CloseCallback callback);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_List)

private:
    Need<Label> m_Title;
    Need<RowList> m_List;
};

/// A row of that list: a prize, or the heading of those of a rank.
class IncentiveListItem : public Component {
public:
    void Setup(const BoxData::GachaIncentive& data);
    void SetupHeading(int rank);

    FIELDS(m_IncentiveThumbnail, m_IncentiveName, m_IncentiveCount, m_Heading, m_Prize)

private:
    Need<PictureView> m_IncentiveThumbnail;
    Need<Label> m_IncentiveName, m_IncentiveCount, m_Heading;
    Need<Node> m_Prize;  // all but the heading
};

}  // namespace game::MiracleSlot
