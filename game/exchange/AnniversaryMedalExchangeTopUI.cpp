/*
 * Shows one page of AnniversaryMedalData::featureDataList and redraws it as a whole in Show, after
 * a page turn as after an exchange. A press on a row's button comes through the base class to
 * Choose, which waits for a number, sends the request and hands the reply on. The new counts are
 * written back into the shared list before the next Show. m_ListPage picks the page to draw and to
 * buy from, and m_shown keeps the rows in the order in which they are listed.
 */
#include "game/exchange/AnniversaryMedalExchangeTopUI.h"

#include "game/app/Common.h"
#include "game/exchange/AnniversaryMedalItemLine.h"
#include "game/exchange/ItemExchangeRequests.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(AnniversaryMedalExchangeTopUI)

void AnniversaryMedalExchangeTopUI::Show() {
    Owner().SetActive(true);
    const auto& pages = AnniversaryMedalData::featureDataList;
    m_LeftButton->SetActive(pages.size() > 1);
    m_RightButton->SetActive(pages.size() > 1);
    // An empty list gives a default page without an icon. Otherwise m_ListPage has to be below the
    // size, or at() throws.
    const AnniversaryMedalFeatureData page =
        pages.empty() ? AnniversaryMedalFeatureData() : pages.at(m_ListPage);
    Ref<Texture> icon;
    if (!pages.empty()) icon = Picture(fmt::format("anniversaryMedal_{}", page.featureId));
    m_TitleHeader->SetTexture(Picture("anniversaryHeader"));
    m_CurrentMedalIcon->SetTexture(icon);
    m_PageTitle->SetText(page.title);
    SetupCurrentMedal(page.medal);
    m_shown = page.CreateSortedMedalItemLineList();
    m_List->Show(m_shown,
                 [medal = page.medal, icon](Node& row, const AnniversaryMedalItemLineData& data) {
                     row.Get<AnniversaryMedalItemLine>()->SetData(data, medal, icon);
                 });
}

Ref<Texture> AnniversaryMedalExchangeTopUI::Picture(const std::string& name) {
    return AssetBundleManager::order()->Load<Texture>(AssetBundleId::MEDAL_EXCHANGE, name);
}

void AnniversaryMedalExchangeTopUI::SetExchangePage(bool forward) {
    GuiSoundHelper::PlayOKSound();
    const size_t count = AnniversaryMedalData::featureDataList.size();
    // The index is unsigned, so a step back adds count - 1: of 3 pages, 0 goes to (0 + 2) % 3 = 2.
    // The count must not be 0 here; Show hides both buttons below two pages.
    m_ListPage = (m_ListPage + (forward ? 1 : count - 1)) % count;
    Show();
}

void AnniversaryMedalExchangeTopUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "LeftButton") return SetExchangePage(false);
    if (obj->Name() == "RightButton") return SetExchangePage(true);
    ItemExchangeTopUI::OnClickMisc(obj);
}

void AnniversaryMedalExchangeTopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    OpenPage(Common::Url(UrlListEnum::NEWS_TOP));
}

Routine AnniversaryMedalExchangeTopUI::Choose(size_t record) {
    const auto& page = AnniversaryMedalData::featureDataList[m_ListPage];
    // A copy, because Show replaces m_shown and the routine still needs the offer after its waits.
    const AnniversaryMedalItemLineData data = m_shown[record];
    // A remainCount of 0 tells the dialog that there is no limit.
    const MedalExchangeDialogForMultipleVersion::Offer offer{
        .item = data.At(data.requirement),
        .medal = m_CurrentMedalIcon->GetTexture(),
        .remainCount = data.HasLimit() ? data.RemainCount() : 0};
    const int count =
        co_await Dialog<MedalExchangeDialogForMultipleVersion>()->Show(m_CurrentMedalNum, offer);
    const JSONElement reply = co_await Ask<DBRequestAnniversaryMedalItemExchange>(
                                  data.excItemId, count, page.featureId, page.excType)
                                  .OrElse(&LeaveForNews);
    OnClickOKMedalExchangeDialog(reply);
}

void AnniversaryMedalExchangeTopUI::OnClickOKMedalExchangeDialog(const JSONElement& reply) {
    ShowReceived(reply, "{0}\nをプレゼントBOXに送りました！",
                 "「{0}」\nx{1}をプレゼントBOXに送りました！");
    const JSONElement status = reply.get("userExcStatus");
    // Changes the stored page itself, and before Show, which draws from a fresh copy of it.
    AnniversaryMedalData::featureDataList[m_ListPage].Update(status.getElement("exchangedCount"),
                                                             status.getValueInt("medal"));
    Show();
}

}  // namespace game
