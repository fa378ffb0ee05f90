#pragma once

#include <set>
#include <string>
#include <vector>

#include "game/cups/dugout/SubDugoutReinforce.h"
#include "game/ui/Ask.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

namespace game {

/// A reinforcement in the list of a ReinforceShop.
class DugoutReinforceBelt : public Component {
public:
    INNER_ENUM(REINFORCE_TYPE, NOT_SELECT = 0, SELECT, CANT_SELECT)
    struct Item {
        SubDugoutReinforce::SubDugoutReinforceParam offer;
        REINFORCE_TYPE type;
    };

    void Setup(const Item& item);

    FIELDS(m_Background, m_NameLabel, m_MoneyLabel, m_MoneyTitleLabel, m_LockIcon, m_CheckIcon)

private:
    Need<SpriteView> m_Background;
    Need<Label> m_NameLabel, m_MoneyLabel, m_MoneyTitleLabel;
    Need<Node> m_LockIcon, m_CheckIcon;
};

/// Base of the screens where the player buys reinforcements for the cup's team: he marks some, as
/// many as the cup allows, and sees what they cost and give.
class ReinforceShop : public UtilUIBase {
public:
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS(m_HeaderMoney, m_HeaderPotential, m_HeaderNumberLabel, m_ReinforceList,
           m_ReinforceAmount, m_MoneyAmount, m_AfterReinforceAmount, m_AfterMoneyAmount,
           m_ExecureButton)

protected:
    using Offer = SubDugoutReinforce::SubDugoutReinforceParam;
    static constexpr const char* DIALOG_TITLE = "戦力補強";

    /// Back to where the player came from.
    virtual void Leave() = 0;
    virtual ServerAnswer SendPurchase(const std::vector<int>& ids) = 0;
    virtual std::string AskText() const = 0;  // before he buys
    virtual void OnNothingSelected() = 0;
    virtual void OnMarked(int /*number*/) {}
    virtual void PlayToggle(bool isOn) const;

    /// Until it is known what is on offer.
    void ShowEmpty();
    /// Shows itself with what is on offer. A server that has only a message shows that, and then
    /// the player leaves.
    Routine ShowOffers(ServerAnswer offers, std::string messageTitle);
    void Unselect(int number);

    int64_t Money() const { return m_nMyMoney; }
    int64_t MoneyAfter() const { return m_nMyMoney - Sum(&Offer::money); }
    int64_t Capa() const { return m_nTotalCapa; }
    int64_t CapaAdded() const { return Sum(&Offer::GetAmmount); }
    /// With those that are in use already.
    int CountUsed() const;
    bool IsFull() const { return CountUsed() >= m_nTotalNumber; }

private:
    template <class Member>
    int64_t Sum(Member member) const {
        int64_t sum = 0;
        for (const int number : m_selected) {
            sum += std::invoke(member, m_offers[size_t(number)]);
        }
        return sum;
    }
    Routine Buy();
    std::vector<DugoutReinforceBelt::Item> Belts() const;
    void UpdateView();

    Need<Label> m_HeaderMoney, m_HeaderPotential;
    Need<Label> m_HeaderNumberLabel;  // "2/3"
    Need<RowList> m_ReinforceList;
    Need<Label> m_ReinforceAmount, m_MoneyAmount;  // what is marked gives and costs
    Need<Label> m_AfterReinforceAmount, m_AfterMoneyAmount;
    Need<Node> m_ExecureButton;

    std::vector<Offer> m_offers;
    std::set<int> m_selected;  // places in the list
    int64_t m_nMyMoney = 0, m_nTotalCapa = 0;
    int m_nTotalNumber = 0;  // that the cup allows
};

}  // namespace game
