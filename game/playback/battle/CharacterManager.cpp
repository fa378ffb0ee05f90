/*
 * Puts the small figures on the field, dresses them and sets them moving for each play. Init has
 * to come first, since it fills the fielders, the batter and the runners that the other methods
 * work on. A play enters through AnimateCharacters, which starts the clips and then hands the
 * result to the runners. Their bases are booked at once in m_runners, while the figures take their
 * time to run there, so the list and the picture differ for a while. OnInningChanged empties the
 * bases again.
 */
#include "game/playback/battle/CharacterManager.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "game/app/Debug.h"

namespace game::Playback {

COMPONENT(CharacterManager)

using CommonDef::Base;
using CommonDef::Position;
using CommonDef::ResultType;

namespace {

// Enough for three men on base and the batter who joins them on a hit.
constexpr int Runners = 4;

// The first token with the key wins. A key without a token is only logged, so callers have to cope
// with null.
template <class Tokens, class Key, class Member>
Ref<Node> FindToken(const Tokens& tokens, Key key, Member member) {
    const auto found = std::ranges::find(tokens, key, member);
    if (found != tokens.end()) return found->trans;
    Debug::Log("Not Found : {}", ToText(key));
    return nullptr;
}

}  // namespace

Ref<Node> CharacterManager::GetInitialTransform(Position position) const {
    return FindToken(m_positionTokens, position, &PositionToken::pos);
}

Ref<Node> CharacterManager::GetBaseTransform(Base base) const {
    return FindToken(m_baseTokens, base, &BaseToken::eBase);
}

void CharacterManager::Init(const MatchResult& match) {
    // Relies on positions that count up from 0 without gaps. One without a place is left out, and
    // those behind it then move up in the list.
    for (int i = 0; i < static_cast<int>(Position::PositonMax); ++i) {
        if (const auto fielder = FindFielder(static_cast<Position>(i))) {
            m_defencePlayerList.push_back(fielder);
        }
    }
    m_batter = Create("Batter", *m_batterPlace, Figure::Role::Batter);
    for (int i = 0; i < Runners; ++i) {
        const Base base = static_cast<Base>(i);
        const Ref<Node> place = GetBaseTransform(base);
        // A base without a token costs one runner, so there may be fewer than four.
        if (!place) continue;
        m_runners.push_back({Create("Runner" + ToText(base), *place, Figure::Role::Runner)});
        m_runners.back().figure->Owner().SetActive(false);
    }
    // Dressing comes last because it reaches into m_batter and both lists. Side 0 bats first, as
    // TopBottom starts at 0.
    SetUniform(CommonDef::OffenceDefence::Offence, match.TeamDataList[0]);
    SetUniform(CommonDef::OffenceDefence::Defence, match.TeamDataList[1]);
}

/// Who is drawn as a sprite stands in the scene already; the others are copies of the template.
Ref<MiniPlayerAnimationControllerBase> CharacterManager::FindFielder(Position position) {
    const Ref<Node> place = GetInitialTransform(position);
    if (!place) return nullptr;
    for (const char* name : {"CatcherSprite", "OutfilederSprite"}) {
        if (const auto sprite = place->Find(name)) {
            return sprite->Get<MiniPlayerAnimationControllerBase>();
        }
    }
    const bool isPitcher = position == Position::Pitcher;
    const auto role = isPitcher ? Figure::Role::Pitcher : Figure::Role::Fielder;
    const auto figure = Create(ToText(position), *place, role);
    // Stays null when the pitcher has no place or is a sprite, which is why AnimateCharacters
    // checks it.
    if (isPitcher) m_pitcher = figure;
    return figure;
}

Ref<MiniPlayerAnimationController> CharacterManager::Create(const std::string& name,
                                                            const Node& place, Figure::Role role) {
    Node& node = World::Copy(*m_template, m_miniPlayersRoot.Get());
    node.SetName(name);
    node.SetPosition(place.Position());
    node.SetRotation(place.Rotation());
    const auto figure = node.Get<Figure>();
    figure->myRole = role;
    return figure;
}

// The offence includes runners that are hidden at the moment, so they wear the right colours when
// they appear.
void CharacterManager::SetUniform(CommonDef::OffenceDefence side, const TeamData& team) {
    if (side == CommonDef::OffenceDefence::Defence) {
        for (const auto& fielder : m_defencePlayerList) fielder->SetupUniform(team.Id);
        return;
    }
    for (const Runner& runner : m_runners) runner.figure->SetupUniform(team.Id);
    m_batter->SetupUniform(team.Id);
}

void CharacterManager::AnimateCharacters(const BattingResult& battingResult) {
    m_batter->SwingBat();
    if (m_pitcher) m_pitcher->Pitch();
    if (battingResult.Result == ResultType::Out && !m_defencePlayerList.empty()) {
        const int picked = Random::Range(0, static_cast<int>(m_defencePlayerList.size()));
        const auto& fielder = m_defencePlayerList[picked];
        // When the pick falls on the pitcher, nobody throws in this play.
        if (fielder->myRole == Figure::Role::Fielder) fielder->CatchAndThrow();
    }
    MoveRunnersWithAnimation(battingResult.Result);
}

void CharacterManager::MoveRunnersWithAnimation(ResultType result) {
    // The results from Hit to Homerun have to be consecutive, and their values double as the
    // number of bases to advance. Other results move nobody.
    if (result < ResultType::Hit || result > ResultType::Homerun) return;
    const auto free = std::ranges::find(m_runners, Base::NoBase, &Runner::base);
    if (free == m_runners.end()) {
        Debug::LogWarning(
            "Failed to find free runner!! There are some mistakes in runner management system.");
        return;
    }
    // The batter becomes a runner at home before the loop, so that it moves him along with the
    // others. A figure counts as free as soon as its way home is booked, so it may still be
    // running; PlaceAt ends that run first.
    free->figure->PlaceAt(Base::HomeBase);
    free->figure->Owner().SetActive(true);
    free->base = Base::HomeBase;
    for (Runner& runner : m_runners) {
        if (runner.base == Base::NoBase) continue;
        const auto way = CreateTargetBaseQueue(runner.base, static_cast<int>(result));
        // Whoever reaches home is free for the next hit straight away. back() needs at least one
        // base in the way, which holds for a result of 1 or more.
        runner.base = way.back() == Base::HomeBase ? Base::NoBase : way.back();
        runner.figure->BaseRun(way);
    }
}

// Lists each base in turn rather than just the last, so that the figure runs round the corners.
// Reaching home ends the way early: a runner one base from home gets one entry even if the hit is
// worth four. With 0 bases the way is empty.
std::vector<Base> CharacterManager::CreateTargetBaseQueue(Base from, int bases) {
    std::vector<Base> way;
    for (int i = 0; i < bases; ++i) {
        from = CommonDef::GetNextBase(from);
        way.push_back(from);
        if (from == Base::HomeBase) break;
    }
    return way;
}

void CharacterManager::OnInningChanged() {
    for (Runner& runner : m_runners) {
        runner.base = Base::NoBase;
        // Also stops a run that is still going on, which would otherwise keep moving the figure.
        runner.figure->PlaceAt(Base::HomeBase);
        runner.figure->Owner().SetActive(false);
    }
}

}  // namespace game::Playback
