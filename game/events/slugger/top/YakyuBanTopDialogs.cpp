/*
 * Contains the rush, resume and assist gauge dialogs, and registers the two for energy recovery.
 * The first two return an answer that is tied to closing: a tap stores its number in m_nSelectNo
 * and plays the closing animation, and the awaiting controller acts on the number. The assist
 * gauge dialog works differently, as it changes the setting while open and only reports that it
 * has closed.
 */
#include "game/events/slugger/top/YakyuBanTopDialogs.h"

#include "engine/data/Date.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilCommonString.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(EnergyRecoverDialog)
COMPONENT(EnergyRecoverConfirmDialog)
COMPONENT(DynamiteRushDialog)
COMPONENT(ResumeDialog)
COMPONENT(AssistGaugeOptionDialog)

// Rush

void DynamiteRushDialog::OnDestroy() {
    // The picture is let go before the base class tears the dialog down.
    ReleaseTexture();
    UtilUIDialogBase::OnDestroy();
}

void DynamiteRushDialog::ReleaseTexture() {
    UtilSystem::ReleaseTexture(m_Oshirase, true);
}

Answer<int> DynamiteRushDialog::Show(const YakyuBan::TopData& data) {
    const Answer<int> choice;
    ShowRowPicture(m_Oshirase, "img/eventslugger/game/rush_daily.jpg");
    // The end in local time supplies the month and day for the text, so an end on 9 October reads
    // 10/9. The club named there is the one in the top record.
    const Date end = Date::Local(data.endEventUTime);
    m_Message->SetFontSize(DescriptionFontSize);
    m_Message->SetText(fmt::format(
        "＊ダイナマイト・ラッシュを発動すると、その周回のポイント獲得量が1.5倍になります。\n"
        "＊ダイナマイト・ラッシュはイベント期間中(～{0}/{1})の間に、"
        "最初のステージ({2}ステージ)で発動することができます。\n"
        "＊ダイナマイト・ラッシュ発動中に獲得したポイントはMyベスト3、"
        "総合獲得ランキング報酬に反映されます。\n"
        "＊一度発動すると周回の途中でキャンセルすることはできません。\n"
        "＊1日1回追加されるダイナマイト・ラッシュは当日限り有効となり、"
        "翌日への持ち越しはできません。\n"
        "＊ダイナマイト・ラッシュは追加分のダイナマイト・ラッシュから優先的に発動します。",
        end.month, end.day, UtilCommonString::GetTeamShortName(data.teamId)));
    ShowCount(m_RushCount, data);
    SetCloseCallback(choice);
    PlayInAnimation(nullptr);
    return choice;
}

void DynamiteRushDialog::ShowCount(const DigitSprites::Sprites& digits,
                                   const YakyuBan::TopData& data) {
    const size_t used = DigitSprites::Show(digits, data.GetTotalRushCount(), "rush_{0}");
    // Centres the number whatever its length: digits that are 60 wide together start at -30. Only
    // the digits in use are measured, or a short number would sit off centre.
    DigitSprites::PlaceFrom(digits, used, {-DigitSprites::Width(digits, 1, used) / 2, 0, 0});
}

void DynamiteRushDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // The button's own number becomes the answer. ChooseBattle reads 0 as starting the rush, so
    // the numbers in the scene have to match it.
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void DynamiteRushDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

// Resume

Answer<int> ResumeDialog::Show() {
    const Answer<int> choice;
    SetCloseCallback(choice);
    PlayInAnimation(nullptr);
    return choice;
}

void ResumeDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    // AskForResume expects 0 for help and 1 for resuming.
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

// Assist gauge

void AssistGaugeOptionDialog::Show(CloseCallback callback) {
    // The controller's callback switches the taps back on, so it has to be set before the dialog
    // can be closed.
    SetCloseCallback(std::move(callback));
    ShowSetting();
    PlayInAnimation(nullptr);
}

void AssistGaugeOptionDialog::ShowSetting() {
    const bool isOn = YakyuBanData::AssistMode();
    m_OnBtnSprite->SetSprite(isOn ? "setting_on_selected" : "setting_on");
    m_OffBtnSprite->SetSprite(isOn ? "setting_off" : "setting_off_selected");
    // Done after the sprites are swapped, so that each button takes the size of its new picture.
    m_OnBtnSprite->SizeToSprite();
    m_OffBtnSprite->SizeToSprite();
}

void AssistGaugeOptionDialog::OnClickMisc(const Ref<Node>& obj) {
    const bool wanted = obj->Name() == "BtnOn";
    // Tapping the side that is already selected does nothing and makes no sound. Any button not
    // named BtnOn counts as off.
    if (wanted == YakyuBanData::AssistMode()) return;
    GuiSoundHelper::PlayOKSound();
    // Takes effect at once, so closing the dialog doesn't undo it.
    YakyuBanData::SetAssistMode(wanted);
    ShowSetting();
}

void AssistGaugeOptionDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
