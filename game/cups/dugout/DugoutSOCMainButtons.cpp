#include "game/cups/dugout/DugoutSOCMainButtons.h"

#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/cups/dugout/DugoutSOCMainScene.h"
#include "game/dugout/data/DugoutCapacityUtil.h"
#include "game/dugout/data/DugoutData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"

namespace game {

using Dugout::DugoutData;
using Scene = DugoutSOCMainScene::Scene;

COMPONENT(DugoutSOCHeaderUI)
COMPONENT(DugoutSOCMainButtons)

void DugoutSOCHeaderUI::UpdateParameter() {
    UpdateTotalMoney(DugoutData::topData->myData.money);
    UpdateTotalCapa(DugoutData::topData->totalCapa);
}

void DugoutSOCHeaderUI::UpdateTotalMoney(int64_t totalCost) {
    m_SlimHeaderMoney->SetText(std::to_string(totalCost));
}

void DugoutSOCHeaderUI::UpdateTotalCapa(int64_t totalCapa) {
    DugoutCapacityUtil::Debug_BonusCapa(totalCapa);
    m_SlimHeaderTotalPoint->SetText(std::to_string(totalCapa));
}

void DugoutSOCMainButtons::Setup(DugoutSOCMainScene& scene) {
    m_MainScene = &scene;
}

void DugoutSOCMainButtons::Show() {
    constexpr int FIRST_SUB_ABILITY_SEASON = 2400;
    const Dugout::TopData& top = *DugoutData::topData;
    Owner().SetActive(true);
    m_EventButton->SetActive(top.eventExist);
    m_ActiveSubAbiButton->SetActive(!m_MainScene->IsChangeMode() &&
                                    top.nowSeasonYear >= FIRST_SUB_ABILITY_SEASON);
}

void DugoutSOCMainButtons::EnableSocTopButton(bool bEnable) {
    for (const Ref<Node>& button : m_ToSOCTop) button->SetActive(bEnable);
}

void DugoutSOCMainButtons::SetChangeMode(bool bEnable) {
    m_ChangeParent->SetActive(bEnable);
    m_FooterParent->SetActive(!bEnable);
}

void DugoutSOCMainButtons::OnClickOK(const Ref<Node>&) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    m_MainScene->FinishChange(Bind(this, [this] { m_MainScene->SetChangeMode(false); }), nullptr);
}

void DugoutSOCMainButtons::OnClickBack(const Ref<Node>&) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayNoSound();
    Dialog<YesNoDialog2016>()->Show(
        "選手入れ替え", "選手の入れ替えを決定していませんが、\n戻ってよろしいでしょうか？",
        Bind(this,
             [this](int answer) {
                 if (answer == UtilUIDialogBase::YES) m_MainScene->CancelChange();
             }),
        true);
}

void DugoutSOCMainButtons::OnClickMisc(const Ref<Node>& obj) {
    if (m_MainScene->IsCatching()) return;
    GuiSoundHelper::PlayOKSound();
    const auto toWeb = [](const std::string& url) {
        SceneManager::I()->changeSceneToWeb(url, false, ScreenAnimation::Type::BLACK_FADE);
    };
    const std::string& name = obj->Name();
    if (name == "SOCTop") {
        toWeb(Common::Url(UrlListEnum::SOC_TOP));
    } else if (name == "Dugout") {
        OpenScene(SceneType::DUGOUT_2016);
    } else if (name == "BattingOrderButton") {
        m_MainScene->ChangeScene(Scene::BattingOrder, nullptr, true);
    } else if (name == "EventButton") {
        toWeb(DugoutData::topData->eventUrl);
    } else if (name == "ActiveSubAbiButton") {
        m_MainScene->DBRequestActiveSubAbility();
    }
}

}  // namespace game
