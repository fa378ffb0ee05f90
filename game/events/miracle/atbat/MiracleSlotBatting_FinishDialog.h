#pragma once

#include <string>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/events/miracle/atbat/MiracleFinishDialog.h"
#include "game/pennant/events/MiracleSlotResultData.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"

namespace game {

/// Of the slot event. When the at-bat has won a symbol, a treasure box brings it first: it drops
/// into the reels, and three equal ones are celebrated. A tap hurries each stage.
class MiracleSlotBatting_FinishDialog : public MiracleFinishDialog {
public:
    MiracleSlotBatting_FinishDialog() : MiracleFinishDialog(1) {}

    /// The reels of `data` hold the new symbol afterwards.
    void Show(Result result, std::shared_ptr<MiracleSlotResultData> data, const std::string& upper,
              const std::string& lower, CloseCallback callback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnDisable() override;

    // For the clips

    void ChangeTreasureBox();  // it opens
    void ShowItemCallback();   // the symbol is out
    void ChangeSlotItem(int reelIndex);
    void ShowCompleteFlashAnimation();
    void PlaySE(const std::string& name);

    FIELDS_OF(MiracleFinishDialog, m_Animation, m_Dialog, m_Treager, m_TreaguerMessage,
              m_TreaguerItems, m_GetItem, m_TreasureBox, m_ModeTexture, m_TreasureEffect,
              m_ModeMask, m_listSlotItem, m_listSlotBase, m_TouchArea)
    METHODS(MiracleSlotBatting_FinishDialog, ChangeTreasureBox, ShowItemCallback, ChangeSlotItem,
            ShowCompleteFlashAnimation, PlaySE)

private:
    enum class AnimationStep { IDLE, SHOW_BOX, IN_SLOT, BONUS_EFFECT };

    void PrepareSymbol();
    Routine ShowSymbol();
    /// Plays a clip to its end, or to where a tap takes it.
    Routine Play(AnimationStep step, std::string clip);
    std::string PutIntoReels();  // returns the clip that shows it
    bool IsComplete() const;
    void ShowReel(size_t index);
    void ShowParticle();
    void ShowTexts();

    Need<ClipPlayer> m_Animation;
    Need<Node> m_Dialog;   // texts and button
    Need<Node> m_Treager;  // all that belongs to a symbol
    Need<PictureView> m_TreaguerMessage;
    Need<Node> m_TreaguerItems;  // the reels
    Need<SpriteView> m_GetItem;
    Need<PictureView> m_TreasureBox;
    Need<PictureView> m_ModeTexture;  // celebrates three equal ones, cut out by m_ModeMask
    Need<Node> m_TreasureEffect;
    Need<Panel> m_ModeMask;
    std::vector<Ref<SpriteView>> m_listSlotItem, m_listSlotBase;
    Need<Node> m_TouchArea;

    std::shared_ptr<MiracleSlotResultData> m_data;
    Result m_BattingResult{};
    AnimationStep eStep = AnimationStep::IDLE;
    std::string m_strAnimationName;
    Ref<Node> m_BoxEffect;
    float m_resultHeight = 0;
};

}  // namespace game
