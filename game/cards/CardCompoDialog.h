#pragma once

#include <functional>
#include <string>

#include "game/dugout/data/DugoutSlots.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

struct CardCompo {
    /// What was done to a card.
    INNER_ENUM(CompoType, Compo = 0, Compo_DrawAbility,  // … and the ability might have risen, too
               Evolution, Grade, MainAbility)
};

/// Says in words how a card grew, after CardUI has shown it. A new level of the ability comes
/// first, on a panel of its own. Closed by the cross it reports -1.
class CardCompoDialog : public UtilUIDialogBase {
public:
    using Chara = Dugout::Chara;

    void OnDestroy() override;

    /// `target` is the card's node: clips of the dialog can shake it.
    void Show(const Chara& befour, const Chara& after, const Ref<Node>& target,
              CardCompo::CompoType type, CloseCallback closeCallback, bool bAutoScreenFade);
    /// The same for a card that only rose in grade.
    void InitGradeUp(const Chara& befour, const Chara& after);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    void Shake();  // for clips

    /// A line for each thing that grew; empty when nothing did.
    static std::string LevelUpText(const Dugout::CharaData& befour, const Dugout::CharaData& after,
                                   CardCompo::CompoType type);

    FIELDS_OF(UtilUIDialogBase, m_AbilityLevel, m_LevelUp, m_AbilityName, m_AbilityComment,
              m_Comment, m_AbilityUpBg, m_AbilityUpLevel)
    METHODS_OF(CardCompoDialog, UtilUIDialogBase, Shake)

private:
    void LoadTextures();
    void ReleaseTextures();
    void InitLevelUp(const Chara& befour, const Chara& after);
    void InitAbiLevelUp(const Chara& after);
    void ShowAbiLewelUpAnimation();
    void FinishAbiUpAnimation() { ShowLewelUpAnimation(); }
    void ShowLewelUpAnimation();

    Need<Node> m_AbilityLevel;
    Need<Node> m_LevelUp;
    Need<Label> m_AbilityName;
    Need<Label> m_AbilityComment;
    Need<Label> m_Comment;
    Need<PictureView> m_AbilityUpBg;
    Need<PictureView> m_AbilityUpLevel;
    Ref<Node> m_Target;
    CardCompo::CompoType m_CompoType = CardCompo::CompoType::Compo;
};

}  // namespace game
