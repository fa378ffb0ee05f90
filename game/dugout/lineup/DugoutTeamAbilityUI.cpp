/*
 * Lists the team's abilities, with a detail view of one at a time. Show merges the caller's
 * abilities with the gains and losses in DugoutData into m_CachedTeamAbilitiesData, which feeds
 * both the list and FillDetail. While the panel is enabled, sideways swipes over the open detail
 * page through it.
 */
#include "game/dugout/lineup/DugoutTeamAbilityUI.h"

#include <algorithm>

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/ui/Screens.h"

namespace game {

using Dugout::DugoutData;
using Dugout::TeamAbility;

COMPONENT(DugoutTeamAbilityListItem)
COMPONENT(DugoutTeamAbilityUI)

namespace {

/// What a change would gain comes first, and is active; what it would lose isn't.
std::vector<TeamAbility> Merge(const std::vector<TeamAbility>& abilities) {
    // Gains go in first, so the id check below drops the team's own entry for the same id. Gains 7
    // and 9 with a team of 3 and 7 give 7, 9, 3.
    std::vector<TeamAbility> merged = DugoutData::upAbilities;
    for (TeamAbility& ability : merged) ability.isNew = ability.active = true;
    for (const TeamAbility& ability : abilities) {
        if (std::ranges::find(merged, ability.id, &TeamAbility::id) == merged.end()) {
            merged.push_back(ability);
        }
    }
    // Runs last, so a loss overrides the flag wherever the entry came from. The match is by name;
    // a name that isn't listed changes nothing.
    for (const TeamAbility& lost : DugoutData::downAbilities) {
        const auto ability = std::ranges::find(merged, lost.name, &TeamAbility::name);
        if (ability != merged.end()) ability->active = false;
    }
    return merged;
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
        // Direction (30, 5) passes and goes back by one; (8, 0) is too short, and (20, 20) isn't
        // clearly sideways.
        if (!m_DetailView->ActiveInTree() || glm::length(way) <= SHORTEST ||
            std::abs(way.y) >= std::abs(way.x)) {
            return;
        }
        ShowDetail(Detail() + (way.x > 0 ? -1 : 1));
    });
}

void DugoutTeamAbilityUI::OnDisable() {
    World::Get<SceneGestures>().onSwipeEnd.Remove(this);
}

std::string DugoutTeamAbilityUI::Names(const Abilities& abilities) {
    std::string names;
    for (const TeamAbility& ability : abilities) names += ability.name + "\n";
    return names;
}

void DugoutTeamAbilityUI::Show(const Abilities& teamAbilities) {
    Owner().SetActive(true);
    m_DiffGroup->SetActive(m_owner->IsChangeMode());
    m_PlusAbilities->SetText(Names(DugoutData::upAbilities));
    m_MinusAbilities->SetText(Names(DugoutData::downAbilities));
    ShowList();
    m_CachedTeamAbilitiesData = Merge(teamAbilities);
    m_List->Show(m_CachedTeamAbilitiesData, &DugoutTeamAbilityListItem::Setup);
    // With 5 stored, 2 gained and 1 lost this shows 6. The merged list's size wouldn't do, as lost
    // abilities stay in it.
    m_ActiveCount->SetText(std::to_string(DugoutData::topData->teamAbCnt +
                                          int(DugoutData::upAbilities.size()) -
                                          int(DugoutData::downAbilities.size())));
}

void DugoutTeamAbilityUI::FillDetail(size_t number) {
    const TeamAbility& ability = m_CachedTeamAbilitiesData[number];
    m_DetailAbilityItem->Setup(ability);
    m_DetailEffectText->SetText(ability.effectText);
    m_DetailDescription->SetText(ability.description);
    // A star count of 3 shows the first three icons and hides the rest.
    for (int i = 0; i < int(m_ProbabilityStarIcon.size()); ++i) {
        m_ProbabilityStarIcon[size_t(i)]->SetActive(i < ability.GetStarCount());
    }
}

}  // namespace game
