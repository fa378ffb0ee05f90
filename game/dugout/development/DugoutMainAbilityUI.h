#pragma once

#include "game/dugout/data/TrainingSelectMode.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class DugoutMainAbilityUIContent;
class DugoutTrainingScene;

/// A card whose main ability is raised with magazines, again and again until it can't go further.
class DugoutMainAbilityUI : public UtilUIBase {
public:
    using Chara = Dugout::Chara;

    void Setup(const Ref<DugoutTrainingScene>& scene) { m_TrainingScene = scene; }
    /// `eMode`: the development from which the player comes, and to which he goes back.
    void Show(const Chara& card, Dugout::TrainingSelectMode eMode);
    void Hide() { Owner().SetActive(false); }

    void SetupBaseChara(const Chara& card);
    const Ref<DugoutCharaDataListUI>& GetBaseChara() const { return charaUI; }
    void ShowFooter() const;
    void GobackScene();

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BaseCharaPos, m_MainAbiManager)

private:
    Need<Node> m_BaseCharaPos;
    Need<DugoutMainAbilityUIContent> m_MainAbiManager;
    Chara m_BaseCharaData;
    Ref<DugoutCharaDataListUI> charaUI;
    Ref<DugoutTrainingScene> m_TrainingScene;
    Dugout::TrainingSelectMode m_BefourSelectMode = Dugout::TrainingSelectMode::NONE;
};

}  // namespace game
