#pragma once

#include <vector>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"
#include "toolkit/RowList.h"

namespace game::SugorokuGame {

/// What so many fans bring: a row.
class PointIncentiveItem : public Component {
public:
    /// It must bring something.
    void Init(const PointIncentive& incentive);

    FIELDS(m_Title, m_ItemTexture, m_ItemName)

private:
    Need<Label> m_Title;
    Need<PictureView> m_ItemTexture;
    Need<Label> m_ItemName;
};

/// The rewards that the player's fans have reached, and the next one.
class GetRewardDialog : public SugorokuDialog {
public:
    Answer<int> Show(const std::vector<PointIncentive>& rewards, const NextIncentive& next);
    /// The same, to its end, after one that is still open. Nothing shows without rewards.
    static Routine ShowInTurn(std::vector<PointIncentive> rewards, NextIncentive next);

    FIELDS_OF(UtilUIDialogBase, m_Rewards, m_NextIncentive)

private:
    Need<RowList> m_Rewards;
    Need<PointIncentiveItem> m_NextIncentive;
};

}  // namespace game::SugorokuGame
