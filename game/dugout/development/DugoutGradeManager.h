#pragma once

#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/development/ItemGauge.h"

namespace game {

class DugoutCharaDataListUI;
class DugoutTrainingScene;

/// Books raise a card's grade: one grade with those that the player chooses, or as many as the
/// server proposes at once.
class DugoutGradeManager : public ItemGauge {
public:
    using Chara = Dugout::Chara;

    /// What the server says of the books that were chosen.
    struct DugoutGradeCheckResponse {
        DugoutGradeCheckResponse(const JSONElement& reply, int grade, bool isMultiple);

        int addParam = 0;  // what a grade adds to a parameter
        std::string title, message;
        int gradeLevel = 0;    // afterwards
        int gradeUpLevel = 1;  // so many more
    };

    void Show(const Chara& card, const Ref<DugoutTrainingScene>& scene);
    void ResetCharaGrade();

    Routine OnClickGradeUpButton() { return GradeUp(false); }
    Routine OnClickOmakaseButton();  // the server chooses the books
    Routine OnClickMultipleGradeUpButton();

protected:
    void OnChosen() override;

private:
    Ref<DugoutCharaDataListUI> Row() const;
    int Grade() const;
    std::string GetSelectItems() const;  // as requests send them
    Routine GradeUpTopLoad();
    Routine CheckGuideBook();
    Routine GradeUp(bool isMultiple);

    Chara m_SelectedCharaData;
    Ref<DugoutTrainingScene> m_TrainingScene;
};

}  // namespace game
