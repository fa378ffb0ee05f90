#pragma once

#include <memory>
#include <vector>

#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/events/camp/data/CampData.h"

namespace game::QuizBatting {

/// A card that may go to the camp, with the time that it would stay there: its region's cards need
/// less.
class CharaListItem : public Component {
public:
    using Chara = std::shared_ptr<CampChara>;

    /// `duration`: minutes for others.
    void Init(const Chara& data, int duration, bool isShowSubAb);
    /// From its parameters to its sub abilities and back.
    void ChangeView();
    /// As the card will be after the training: what changes blinks.
    void BlinkStatus(TrainingType training);

    const Chara& Data() const { return m_CacheData; }

    FIELDS(m_Card, m_SubAb, m_TimeReduction, m_Time, m_Total)

private:
    void ShowView(bool isShowSubAb);

    Need<DugoutCharaDataListUI> m_Card;
    std::vector<Ref<Label>> m_SubAb;  // of the card
    Need<Node> m_TimeReduction;
    Need<Label> m_Time, m_Total;
    Chara m_CacheData;
    bool m_isShowSubAb = false;
};

}  // namespace game::QuizBatting
