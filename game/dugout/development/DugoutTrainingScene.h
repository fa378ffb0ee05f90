#pragma once

#include "game/dugout/data/TrainingSelectMode.h"
#include "game/dugout/lineup/DugoutSubSceneBase.h"
#include "game/dugout/lists/DugoutCharaDataListUI.h"

namespace game {

class DugoutGradeUI;
class DugoutHeaderUI;
class DugoutMainAbilityUI;
class DugoutSubAbilityUI;
class DugoutTrainingListUI;

/// Where one card is developed, with a panel for each kind of development.
class DugoutTrainingScene : public DugoutSubSceneBase {
public:
    using Chara = Dugout::Chara;
    using Mode = Dugout::TrainingSelectMode;
    using MiddleView = DugoutCharaDataListUI::MiddleView;
    INNER_ENUM(Scene, Training = 0, Grade, SubAbility, MainAbility)

    void OnWake() override;

    void Setup(const Chara& card, int mode) override;
    void SetFromMemberList(bool fromMemberList) override { m_FromMemberList = fromMemberList; }
    void SetFromCharaDetail(bool fromCharaDetail) override { m_FromCharaDetail = fromCharaDetail; }
    void Show() override;
    void Hide() override;

    void ShowFooter() const;
    /// The card that is developed, in its place in a panel. Call it again after each reply: that
    /// has taken the row away, and may have changed the team's strength in the header.
    Ref<DugoutCharaDataListUI> ShowBase(const Chara& card, const Ref<Node>& place,
                                        MiddleView view = MiddleView::Main) const;

    /// Back to the card's details, over the team or right here.
    void ShowCharaDetail(const Chara& card, bool overTeam) const;

    bool m_FromMemberList = false;   // the player comes from there
    bool m_FromCharaDetail = false;  // … or from the card's details

    FIELDS(m_HeaderUI, m_TrainingListUI, m_GradeUI, m_SubAbilityUI, m_MainAbilityUI)

private:
    void ShowScene(Scene scene);
    void HideScenes();

    Need<DugoutHeaderUI> m_HeaderUI;
    Need<DugoutTrainingListUI> m_TrainingListUI;
    Need<DugoutGradeUI> m_GradeUI;
    Need<DugoutSubAbilityUI> m_SubAbilityUI;
    Need<DugoutMainAbilityUI> m_MainAbilityUI;

    Chara m_charaData;
    Mode m_Mode = Mode::NONE;
    Mode m_BefourMode = Mode::NONE;  // of the last visit; the main ability leads back there
};

}  // namespace game
