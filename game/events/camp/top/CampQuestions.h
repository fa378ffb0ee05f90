#pragma once

#include "game/events/camp/CampDialog.h"
#include "toolkit/Label.h"

namespace game::QuizBatting {

/// Other trainings for miles?
class CampRefleshConfirmDialog : public CampQuestion {
public:
    Choice Show();

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

/// Have everybody come back whose training is over?
class CollectiveReceiptDialog : public CampQuestion {
public:
    Choice Show() { return Open(); }
};

}  // namespace game::QuizBatting
