#pragma once

#include "game/cards/CardCompoDialog.h"
#include "game/dugout/detail/CardStage.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/PictureView.h"

namespace game {

class JSONElement;

/// A card in its full size, and what development does to it.
class DugoutCardUI : public UtilUIDialogBase {
public:
    using Chara = Dugout::Chara;
    using ViewType = Card_Util::ViewType;
    using CompoType = CardCompo::CompoType;

    /// The callback runs when the player has closed it.
    void Show(const Chara& charaData, bool bShowButton, Action callBack, ViewType eViewType);
    void Hide();
    void HideByForce() override;

    // What has become of a card: shown, then told in words. The reply has "beforeBase" and
    // "afterBase". The callback may open the card's details: this one leaves by itself.

    void Compo(const JSONElement& json, CompoType type, Action callback);
    void Compo(const Chara& befourChara, const Chara& afterChara, bool isDrawAbLvUp, CompoType type,
               Action callback);
    void Evolution(const JSONElement& json);
    void Evolution(const Chara& befourChara, const Chara& afterChara, Action callback);
    void LearnSubAbility(const Chara& befourChara, const Chara& afterChara, bool isForgotCheck,
                         Action callback);

    /// Whether the player may forget sub abilities here.
    bool IsEnableForgotSubAbility() const { return m_bEnableForgotSubAbility; }
    void SetEnableForgotSubAbility(bool enable) { m_bEnableForgotSubAbility = enable; }

    void OnClickClose(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_BG, m_Back, m_Rotate, m_CardParent)

private:
    /// The card before it was developed; none when there is no face for it.
    Ref<CardUI> ShowBefore(const Chara& card);
    /// When the player has seen what there is to see.
    Routine LeaveAfter(engine::Answer<> seen, Action callback);
    void ShowButtons(bool shown);
    Routine Leave();

    Need<PictureView> m_BG;
    Need<Node> m_Back, m_Rotate, m_CardParent;
    CardStage m_stage;
    Action m_CloseCallBack;
    bool m_bEnableForgotSubAbility = false;
};

}  // namespace game
