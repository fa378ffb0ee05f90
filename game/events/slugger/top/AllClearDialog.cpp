/*
 * Congratulates the player on a completed round. Show fills in the texts, sets the caption picture
 * and returns an answer that the caller awaits until the dialog closes. The opening differs from a
 * plain dialog: PlayInAnimation puts up the fade and starts Announce, which lets the clip play out
 * before the texts slide in and the open callback runs. DoCloseCallback takes the fade and the
 * picture down again.
 */
#include "game/events/slugger/top/AllClearDialog.h"

#include "engine/core/Text.h"
#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(AllClearDialog)

namespace {

constexpr const char* m_strInfo =
    "MyBest3スコア [ff9900][MYBEST3]pt[-]\n周回ボーナス [ff9900][BONUS]pt[-] Get!\n\n"
    "オーナー、お疲れ様です。\n次回は自己記録の更新を目指しましょう!";
constexpr const char* m_strHighscoreInfo =
    "[ff0000]New Record!![-]\nMyBest3スコア [ff9900][MYBEST3]pt[-]\n"
    "周回ボーナス [ff9900][BONUS]pt[-] Get!\n\nオーナー! 記録更新おめでとうございます!\n"
    "この調子でさらなる最強オーダーを\n追求していきましょう!\n";

}  // namespace

Answer<> AllClearDialog::Show(const YakyuBan::TopData& data) {
    const Answer<> read;
    // Only the exact markers are replaced, so the colour tags in brackets survive: with a total of
    // 1200, "[ff9900][MYBEST3]pt[-]" becomes "[ff9900]1200pt[-]".
    const std::string text = Replace(data.isHighScore ? m_strHighscoreInfo : m_strInfo, "[MYBEST3]",
                                     std::to_string(data.CurrentBest3Ponit()));
    m_cTitle->SetText("12球団制覇!");
    m_cComment->SetText(Replace(text, "[BONUS]", std::to_string(data.roundBonusPoint)));
    SoundCalls::PlaySE("29", 1);
    SetCloseCallback(read);
    // Without a bundle manager the dialog still opens, just without setting the picture.
    if (const auto& bundles = AssetBundleManager::order()) {
        m_AreaClear->SetTexture(
            bundles->Load<Texture>(AssetBundleId::YAKYUBAN, "txt_12kyudan_complete"));
    }
    PlayInAnimation(nullptr);
    return read;
}

void AllClearDialog::PlayInAnimation(Action) {
    SetActiveBlockTouch(true);
    Owner().SetActive(true);
    SetButtonEnable(false);
    // Hidden until the clip has ended, or the texts would show behind it.
    m_Content->SetActive(false);
    Owner().SetLocalPosition(Vec3(0));
    m_Fade->SetActive(true);
    StartRoutine(Announce());
}

Routine AllClearDialog::Announce() {
    m_ClearAnimation->Play(m_ClearAnimation->States().front().Name());
    co_await m_ClearAnimation->Ended();
    // Moved out to the right before it is activated, so that it is never seen at its resting place
    // ahead of the slide.
    m_Content->SetLocalPosition({RightEdge, 0, 0});
    m_Content->SetActive(true);
    const auto slide = Tween::Move(
        m_Content, {.x = 0},
        {.seconds = 0.5f, .easing = Easing::BackInOut, .local = true, .realTime = true});
    co_await slide;
    DoOpenCallback();
}

void AllClearDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void AllClearDialog::DoCloseCallback() {
    m_Fade->SetActive(false);
    m_AreaClear->SetTexture(nullptr);
    // Last: what follows may be another dialog, with a block of its own.
    UtilUIDialogBase::DoCloseCallback();
}

}  // namespace game
