#pragma once

#include <array>

#include "game/events/boardgame/SugorokuGameData.h"
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// So many visits of stadiums bring a reward.
class StadiumDialog : public SquareDialog {
public:
    Answer<int> Show(int fans, const Stadium& stadium);

    FIELDS_OF(SquareDialog, m_FanGetText, m_Text, m_Item, m_GetItemText, m_Normal, m_GetIncentive)

private:
    Need<Label> m_FanGetText, m_Text;
    Need<PictureView> m_Item;
    Need<Label> m_GetItemText;
    Need<Node> m_Normal, m_GetIncentive;  // on the way there, or at the last visit
};

class GetExperienceDialog : public SquareDialog {
public:
    Answer<int> Show(const RoulettePanelEvent& event);

    FIELDS_OF(SquareDialog, m_Text)

private:
    Need<Label> m_Text;
};

/// A bonus stage is done: the way leads home.
class BonusAreaTraverseDialog : public SugorokuDialog {
public:
    static constexpr std::array playVoiceNames{"reporter_voice_009", "reporter_voice_010",
                                               "reporter_voice_013", "reporter_voice_015"};

    Answer<int> Show(int fans);

    FIELDS_OF(UtilUIDialogBase, m_Title, m_IncentiveText)

private:
    Need<PictureView> m_Title;
    Need<Label> m_IncentiveText;
};

}  // namespace game::SugorokuGame
