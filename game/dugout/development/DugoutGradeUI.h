/*
 * Declares the screen that shows one card and lets a grade manager do the work behind its buttons.
 */
#pragma once

#include "game/dugout/data/DugoutSlots.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class DugoutGradeManager;
class DugoutTrainingScene;

/// A card whose grade is raised with books.
class DugoutGradeUI : public UtilUIBase {
public:
    using Chara = Dugout::Chara;

    // Has to run before Show, which uses the scene at once.
    void Setup(const Ref<DugoutTrainingScene>& scene) { m_TrainingScene = scene; }
    void Show(const Chara& card);
    void Hide() { Owner().SetActive(false); }

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BaseCharaPos, m_GradeManager)

private:
    Need<Node> m_BaseCharaPos;
    Need<DugoutGradeManager> m_GradeManager;
    // The card last given to Show; the back button opens the details of this one.
    Chara m_BaseCharaData;
    Ref<DugoutTrainingScene> m_TrainingScene;
};

}  // namespace game
