#include "game/dugout/lineup/DugoutTeamAbilityUI.h"

#include <algorithm>

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;
using Dugout::TeamAbility;

COMPONENT(DugoutTeamAbilityListItem)
COMPONENT(DugoutTeamAbilityUI)

namespace {

/// What a change would gain comes first, and is active; what it would lose isn't.
std::vector<TeamAbility> Merge(const std::vector<TeamAbility>& abilities) {
    std::vector<TeamAbility> merged = DugoutData::upAbilities;
    for (TeamAbility& ability : merged) ability.isNew = ability.active = true;
    for (const TeamAbility& ability : abilities) {
        if (std::ranges::find(merged, ability.id, &TeamAbility::id) == merged.end()) {
            merged.push_back(ability);
        }
    }
    for (const TeamAbility& lost : DugoutData::downAbilities) {
        const auto ability = std::ranges::find(merged, lost.name, &TeamAbility::name);
        if (ability != merged.end()) ability->active = false;
    }
    return merged;
}

std::string Names(const std::vector<TeamAbility>& abilities) {
    std::string names;
    for (const TeamAbility& ability : abilities) names += ability.name + "\n";
    return names;
}

}  // namespace

void DugoutTeamAbilityListItem::Setup(const TeamAbility& ability) {
    m_AbilityName->SetText(ability.name);
    m_AbilityName->SetColour(ability.active ? Colour::Yellow : Colour::White);
    m_ConditionButtonSprite->SetSprite(ability.active ? "possible" : "conditions");
    m_NewIcon->SetActive(ability.isNew);
}

void DugoutTeamAbilityUI::OnEnable() {
    World::Get<SceneGestures>().onSwipeEnd.Add(this, [this](const Swipe& swipe) {
        constexpr float SHORTEST = 10;
        const Vec2 way = swipe.Direction();
        if (!m_DetailGroup->ActiveInTree() || glm::length(way) <= SHORTEST ||
            std::abs(way.y) >= std::abs(way.x)) {
            return;
        }
        ShowDetail(m_DetailAbilityNum + (way.x > 0 ? -1 : 1));
    });
}

void DugoutTeamAbilityUI::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

void DugoutTeamAbilityUI::Show(const Abilities& teamAbilities, DugoutPanelOwner& owner) {
    m_owner = &owner;
    Owner().SetActive(true);
    m_DiffGroup->SetActive(owner.IsChangeMode());
    m_PlusAbilities->SetText(Names(DugoutData::upAbilities));
    m_MinusAbilities->SetText(Names(DugoutData::downAbilities));
    ShowList(true);
    m_CachedTeamAbilitiesData = Merge(teamAbilities);
    m_List->Show(m_CachedTeamAbilitiesData, &DugoutTeamAbilityListItem::Setup);
    m_ActiveCount->SetText(std::to_string(DugoutData::topData->teamAbCnt +
                                          int(DugoutData::upAbilities.size()) -
                                          int(DugoutData::downAbilities.size())));
}

void DugoutTeamAbilityUI::ShowList(bool isList) {
    m_ListGroup->SetActive(isList);
    m_DetailGroup->SetActive(!isList);
}

void DugoutTeamAbilityUI::ShowDetail(int number) {
    const int last = int(m_CachedTeamAbilitiesData.size()) - 1;
    if (last < 0) return;
    m_DetailAbilityNum = std::clamp(number, 0, last);
    const TeamAbility& ability = m_CachedTeamAbilitiesData[size_t(m_DetailAbilityNum)];
    m_PrevArrow->SetActive(m_DetailAbilityNum != last);
    m_NextArrow->SetActive(m_DetailAbilityNum != 0);
    m_DetailEffectText->SetText(ability.effectText);
    m_DetailDescription->SetText(ability.description);
    for (int i = 0; i < int(m_ProbabilityStarIcon.size()); ++i) {
        m_ProbabilityStarIcon[size_t(i)]->SetActive(i < ability.GetStarCount());
    }
    ShowList(false);
    m_DetailAbilityItem->Setup(ability);
}

void DugoutTeamAbilityUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    ShowDetail(nNum);
}

void DugoutTeamAbilityUI::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (!m_DetailGroup->Active()) return;
    ShowDetail(m_DetailAbilityNum + (obj->Name() == "ArrowL"   ? -1
                                     : obj->Name() == "ArrowR" ? 1
                                                               : 0));
}

void DugoutTeamAbilityUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_DetailGroup->Active()) return ShowList(true);
    m_owner->ChangeScene(m_owner->GetFieldOrBullpen(), nullptr, true);
}

}  // namespace game
