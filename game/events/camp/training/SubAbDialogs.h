#pragma once

#include <string>
#include <vector>

#include "game/events/camp/CampDialog.h"
#include "game/events/camp/data/CampData.h"
#include "toolkit/Label.h"

namespace game::QuizBatting {

/// The card has as many sub abilities as it can: it has to forget one.
class SubAbMaxAnnounceDialog : public CampQuestion {
public:
    Choice Show(int most);

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

/// Which one? Answers with the number of its slot, from 1 on, or NONE.
class SubAbRemoveDialog : public CampDialog {
public:
    struct SubAbContents {
        FIELDS(m_Title, m_Description, m_Button)

        Need<Label> m_Title;  // holds the others
        Need<Label> m_Description;
        Need<Node> m_Button;
    };

    Choice Show(const CampChara& chara);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_SubAbList)

private:
    std::vector<SubAbContents> m_SubAbList;  // by slot
};

class SubAbForgetComfirmDialog : public CampQuestion {
public:
    Choice Show(const std::string& name);

    FIELDS_OF(UtilUIDialogBase, m_Text)

private:
    Need<Label> m_Text;
};

class SubAbForgetComplateDialog : public CampDialog {
public:
    Choice Show() { return Open(); }
};

}  // namespace game::QuizBatting
