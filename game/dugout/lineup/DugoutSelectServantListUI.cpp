/*
 * Lets the player put a support card into one slot of a base card, or take out the one that is
 * there. Show keeps the base card and the slot's kind, which the later steps read. A tap marks a
 * card, and the buttons start a request to the server. Once it is through, the base card is
 * fetched anew, the page is left, and a message tells the result. After a refusal the page stays,
 * with no mark.
 */
#include "game/dugout/lineup/DugoutSelectServantListUI.h"

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/dugout/lists/PlaceRow.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::CharaData;
using Dugout::DugoutData;

COMPONENT(DugoutSelectServantListUI)

namespace {

const char* TitleOf(Dugout::ServantType kind) {
    switch (kind) {
        case Dugout::ServantType::RA:
            return "RAカード設定";
        case Dugout::ServantType::PLAYER:
            return "選手カード設定";
        case Dugout::ServantType::PRIZE:
            return "プライズカード設定";
        case Dugout::ServantType::COACHING:
            return "コーチングカード設定";
        default:
            return "カード設定";
    }
}

/// What the support card gives the other one.
std::string GainOf(const CharaData& base, const CharaData& servant, Dugout::ServantType type) {
    // The labels follow the role of the base card, since it is that one's values that rise.
    const auto labels = CharaRole::GetLabelOfParams(base.RoleID());
    std::string text = UtilDugout::CreateParamText(labels, [&](int i) {
        // The slot's value and the bonus for this very card are shown as one number: 30 and 5 give
        // 35.
        return base.GetServantParam(i, type) + base.GetBonusParam(i, servant.id);
    });
    // With a single support there is no other one whose effect could be told, so the extra part
    // needs at least two.
    if (servant.isDravik && base.GetServantsCount() > 1) {
        text +=
            "\nさらに、他サポート選手の効果を\n" +
            UtilDugout::CreateParamText(labels, [&](int i) { return base.GetServantBBParam(i); });
    } else if (servant.isAnnivReward && base.servantsBonusBuff > 0) {
        text += fmt::format("\nRecord Holderの特別効果で、選手の戦力が\n合計 {0} アップしました",
                            base.servantsBonusBuff);
    }
    return text;
}

}  // namespace

bool DugoutSelectServantListUI::IsSupport(const CharaData& card, Dugout::ServantType kind) {
    constexpr int FIRST_SEASON = 1501;
    // Comes before the rules for each kind: such a card passes even if its season or rarity would
    // not do.
    if (card.CanEnterAnyServantSlot()) return true;
    switch (kind) {
        case Dugout::ServantType::RA:
            return card.RA;
        case Dugout::ServantType::PLAYER:
            return card.season >= FIRST_SEASON && card.isPlayer() && !card.RA && !card.isCoaching;
        case Dugout::ServantType::PRIZE:
            return card.prize || card.rarity == FUKUBUKURO2023_RARITY;
        default:
            return true;
    }
}

void DugoutSelectServantListUI::Show(const Chara& baseCard, Dugout::ServantType kind) {
    m_base = baseCard;
    m_ServantType = kind;
    m_TitleLabel->SetText(TitleOf(kind));
    BeginMarking({.replaces = true});
    ShowCards(Members([&](const CharaData& card) {
        // Leaves out cards that are taken otherwise: the base card itself, starters, coaches,
        // mascots, cards already supporting another one, and those with a support of their own.
        return card.id != baseCard->id && !card.IsStartMember() && !card.isCoach &&
               !card.isHeadCoach && !card.isServant && !card.IsMascot() && !card.HasServant() &&
               IsSupport(card, kind);
    }));
    PlaceRow(baseCard, m_BaseChara)->SetMiddleViewType(DugoutCharaDataListUI::MiddleView::Main);
    ShowButtons();
}

void DugoutSelectServantListUI::ShowButtons() {
    const auto enable = [](const Ref<Node>& button, bool enabled) {
        button->Get<Button>()->SetEnabled(enabled);
        ShowEnabled(*button, enabled);
    };
    // SetServant takes the front of the marks, which an empty list doesn't have, so the button is
    // off until a card is marked.
    enable(m_DecideButton, !Marked().empty());
    enable(m_ReleaseButton, !m_base->GetServantId(m_ServantType).empty());
}

void DugoutSelectServantListUI::OnClickCharaDataList(const Row& row) {
    // The base card has a row on this page, too, and must never be marked as its own support.
    if (!row->IsSameCharaData(m_base) && ToggleMark(row)) ShowButtons();
}

void DugoutSelectServantListUI::OnClickButton(const std::string& name) {
    if (name == "DecideButton") StartRoutine(SetServant());
    if (name == "ReleaseButton") StartRoutine(ReleaseServant());
}

Routine DugoutSelectServantListUI::SetServant() {
    GuiSoundHelper::PlayOKSound();
    // Kept here, since OnChanged ends the marking before the message needs the card.
    const Chara servant = Marked().front();
    const auto refused = Bind(this, &DugoutSelectServantListUI::OnRefused);
    co_await UtilDugout::DBRequestSetServant(m_base, servant, m_ServantType).OrElse(refused);
    // Before the message: GainOf reads the support values from `m_base`, which is the card as it
    // was before the request until OnChanged renews it.
    OnChanged();
    Tell(servant->name + "をセット", GainOf(*m_base, *servant, m_ServantType));
}

Routine DugoutSelectServantListUI::ReleaseServant() {
    GuiSoundHelper::PlayOKSound();
    const auto refused = Bind(this, &DugoutSelectServantListUI::OnRefused);
    co_await UtilDugout::DBRequestReleaseServant(m_base, m_ServantType).OrElse(refused);
    OnChanged();
    Tell("サポート選手", "サポート選手を外しました。");
}

void DugoutSelectServantListUI::OnRefused() {
    ClearMarks();
    // After the marks are gone, as the state of the button for deciding depends on them.
    ShowButtons();
}

void DugoutSelectServantListUI::OnChanged() {
    // The screens that Leave opens get this card, and would otherwise show the slot as it was.
    m_base = DugoutData::Newest(m_base);
    Leave();
}

void DugoutSelectServantListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    Leave();
}

/// To where the player came from.
void DugoutSelectServantListUI::Leave() {
    EndMarking();
    if (DugoutData::bSOC || !m_MainScene) {
        return UtilDugout::ShowCharaDataDetailUI(m_base, false, false);
    }
    // The detail view gets the flag of the member list passed on, so that its own way back isn't
    // lost.
    if (m_MainScene->m_FromCharaDetail) {
        return UtilDugout::ShowCharaDataDetailUI(m_base, false, m_MainScene->m_FromMemberList);
    }
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(DugoutSubMenuScene::Scene::MemberList, m_base);
}

}  // namespace game
