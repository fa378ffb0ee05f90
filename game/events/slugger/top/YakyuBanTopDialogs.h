#pragma once

#include "game/batting/modes/DigitSprites.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

class EnergyRecoverDialog : public EnergyListDialog {};
class EnergyRecoverConfirmDialog : public EnergyAmountDialog {};

/// Offers a rush for the lap that begins: 0 starts one, 1 plays without.
class DynamiteRushDialog : public UtilUIDialogBase {
public:
    static constexpr int DescriptionFontSize = 23;

    void OnDestroy() override;

    Answer<int> Show(const YakyuBan::TopData& data);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;
    void ReleaseTexture();
    /// How many rushes the player has, around the middle of the digits' parent.
    static void ShowCount(const DigitSprites::Sprites& digits, const YakyuBan::TopData& data);

    FIELDS_OF(UtilUIDialogBase, m_Oshirase, m_Message, m_RushCount)

private:
    Need<PictureView> m_Oshirase;
    Need<Label> m_Message;
    DigitSprites::Sprites m_RushCount;
};

/// Asks what to do about a battle that was left: 1 goes on with it, 0 opens the help.
class ResumeDialog : public UtilUIDialogBase {
public:
    Answer<int> Show();
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
};

/// Whether the assist gauge shows.
class AssistGaugeOptionDialog : public UtilUIDialogBase {
public:
    void Show(CloseCallback callback);
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_OnBtnSprite, m_OffBtnSprite)

private:
    void ShowSetting();

    Need<SpriteView> m_OnBtnSprite, m_OffBtnSprite;
};

}  // namespace game
