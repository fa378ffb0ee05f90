#include "game/exchange/RarevoveMedalExchangeTopUI.h"

#include "game/app/SceneManager.h"
#include "game/app/UtilSystem.h"
#include "game/exchange/RarevoveMedalItemLine.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RarevoveMedalExchangeTopUI)

namespace {

auto FillRow(int held) {
    return [held](Node& row, const RarevoveMedalItemLineData& data) {
        row.Get<RarevoveMedalItemLine>()->SetData(data, held);
    };
}

}  // namespace

void RarevoveMedalExchangeTopUI::Show(RarevoveMedalData data) {
    Owner().SetActive(true);
    m_data = std::move(data);
    SetupCurrentMedal(m_data.medal);
    m_List->Show(m_data.itemList, FillRow(m_data.medal));
}

void RarevoveMedalExchangeTopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    SceneManager::I()->changeSceneToWeb(
        UtilSystem::CreateCertainNewsUrl(RAREVOVE_INSESSION_NENS_ID, m_data.version), false,
        ScreenAnimation::Type::BLACK_FADE);
}

void RarevoveMedalExchangeTopUI::Choose(size_t record) {
    const RarevoveMedalItemLineData& data = m_data.itemList[record];
    const CheckedRequest::Reply onReply = Bind(this, [this](const JSONElement& reply) {
        ShowReceived(reply, "{0}をプレゼントBOXに送りました！",
                     "「{0}」x {1} をプレゼントBOXに送りました！");
        OnChangeCurrentMedalNum(reply.get("userExcStatus").getValueInt("medal"));
    });
    Dialog<MedalExchangeDialogForMultipleVersion>()->Show<DBRequestRarevoveMedalItemExchange>(
        m_CurrentMedalNum,
        {.item = data.At(data.requirement),
         .itemId = data.excItemId,
         .featureId = RarevoveMedalData::FEATURE_ID,
         .excType = RarevoveMedalData::EXT_TYPE},
        {.success = onReply});
}

void RarevoveMedalExchangeTopUI::OnChangeCurrentMedalNum(int count) {
    SetupCurrentMedal(count);
    m_List->Update(m_data.itemList, FillRow(count));
}

}  // namespace game
