/*
 * Shows the medal list, exchanges the row that is chosen and refreshes the rows afterwards. Show
 * stores the data first, since Choose and the back button read it later. Choose ends in
 * OnChangeCurrentMedalNum, which gives the new count both to SetupCurrentMedal and to the rows.
 */
#include "game/exchange/RarevoveMedalExchangeTopUI.h"

#include "game/app/UtilSystem.h"
#include "game/exchange/ItemExchangeRequests.h"
#include "game/exchange/RarevoveMedalItemLine.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(RarevoveMedalExchangeTopUI)

namespace {

// Captures the count by value, so the filler does not depend on the caller's variable.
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
    OpenPage(UtilSystem::CreateCertainNewsUrl(RAREVOVE_INSESSION_NENS_ID, m_data.version));
}

Routine RarevoveMedalExchangeTopUI::Choose(size_t record) {
    // Read again after the dialog closes, so itemList must not be replaced while it is open.
    const RarevoveMedalItemLineData& data = m_data.itemList[record];
    const MedalExchangeDialogForMultipleVersion::Offer offer{.item = data.At(data.requirement)};
    const int count =
        co_await Dialog<MedalExchangeDialogForMultipleVersion>()->Show(m_CurrentMedalNum, offer);
    const JSONElement reply = co_await AskToChange<DBRequestRarevoveMedalItemExchange>(
        data.excItemId, count, RarevoveMedalData::FEATURE_ID, RarevoveMedalData::EXT_TYPE);
    ShowReceived(reply, "{0}をプレゼントBOXに送りました！",
                 "「{0}」x {1} をプレゼントBOXに送りました！");
    // The new count is taken from the reply, not worked out here.
    OnChangeCurrentMedalNum(reply.get("userExcStatus").getValueInt("medal"));
}

void RarevoveMedalExchangeTopUI::OnChangeCurrentMedalNum(int count) {
    SetupCurrentMedal(count);
    m_List->Update(m_data.itemList, FillRow(count));
}

}  // namespace game
