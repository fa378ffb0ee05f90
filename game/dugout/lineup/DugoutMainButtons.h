#pragma once

#include <string>
#include <vector>

#include "game/dugout/data/TopData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

class DugoutMainScene;

/// The buttons below the team. While cards are being changed they are fewer, with OK and back.
class DugoutMainButtons : public UtilUIBase {
public:
    void Setup(DugoutMainScene& scene) { m_MainScene = &scene; }
    void Show();
    void Hide() { Owner().SetActive(false); }

    void EnableSOCButton(bool enable) { m_ToSOC->SetActive(enable); }
    void EnableChangeButton(bool enable);
    /// A change waits to be saved.
    void SetChangeOKButtonState(bool state);
    /// The team's medal; `isChangeAfter`: the one that it would get.
    void UpdateAnniversaryMedal(bool isChangeAfter);
    /// How many abilities the team has, with the changes that aren't saved yet.
    void UpdateAbilityCount();

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_ChangeParent, m_FooterParent, m_EventButton, m_ToSOC, m_ChangeOKButton, m_TeamMark,
           m_AbilityCount, m_NewCount, m_AnniversaryMedalObject, m_AnniversaryMedalFrameSprite,
           m_AnniversaryMedalIconSprite, m_AnniversaryMedalCountLabel, m_SubAbiBtn, m_BullpenLabel)

private:
    void UpdateAbilityCountAnimation(int current, int after);
    void OnComplete();

    Need<Node> m_ChangeParent, m_FooterParent;
    Need<Node> m_EventButton;
    Need<Node> m_ToSOC;  // to the cup's dugout
    Need<SpriteView> m_ChangeOKButton;
    Need<SpriteView> m_TeamMark;
    Need<Label> m_AbilityCount, m_NewCount;  // the second one rolls in
    Need<Node> m_AnniversaryMedalObject;
    Need<SpriteView> m_AnniversaryMedalFrameSprite, m_AnniversaryMedalIconSprite;
    Need<Label> m_AnniversaryMedalCountLabel;
    // Two of each: one shows while cards are being changed.
    std::vector<Ref<Node>> m_SubAbiBtn;
    std::vector<Ref<Label>> m_BullpenLabel;  // names the other half of the team

    bool m_IsChanged = false;
    int m_shownCount = 0;
    Ref<DugoutMainScene> m_MainScene;
    std::string m_EventURL;
};

}  // namespace game
