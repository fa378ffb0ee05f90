/*
 * Runs a chain of phases laid out as nodes, one handing over to the next. StartPhaseAtFirst checks
 * the position and activates the first; each phase ends with GoNextPhase, which goes down to a
 * child, on to the next sibling or back up to the parent. The callback for the end travels along
 * with every handover, and m_Status guards against starting a phase that is still working.
 */
#include "game/events/panelpitching/PhaseElement.h"

#include <stdexcept>

namespace game {

COMPONENT(WaitPhase)

void PhaseElement::OnWake() {
    // The status is still READY here, so OnDisable gives no warning.
    Owner().SetActive(false);
}

void PhaseElement::OnEnable() {
    if (m_Status == Status::WORKING) return;
    throw std::logic_error(
        "このオブジェクトはActiveにすることができません。 "
        "Phaseを開始するにはStartPhaseAtFirstを実行してください");
}

/// A visit may end at any moment; only a phase that is switched off by itself would leave the game
/// standing.
void PhaseElement::OnDisable() {
    const bool isSwitchedOff = !Owner().Active();
    if (m_Status == Status::WORKING && isSwitchedOff) {
        Log::Warning("このオブジェクトのPhaseが実行中です!!");
    }
}

void PhaseElement::StartPhaseAtFirst(Data data, std::function<void()> onPhaseComplete) {
    if (!Owner().Parent()) {
        throw std::logic_error("Phaseは親オブジェクトが無いと開始できません");
    }
    if (Owner().SiblingIndex() != 0) {
        throw std::logic_error("Phaseは先頭からでないと、開始することができません");
    }
    ActivatePhase(std::move(data), std::move(onPhaseComplete));
}

void PhaseElement::ActivatePhase(Data data, std::function<void()> onPhaseComplete) {
    m_Data = std::move(data);
    OnPhaseComplete = std::move(onPhaseComplete);
    if (m_Status != Status::READY) {
        throw std::logic_error(
            "このオブジェクトのPhaseを開始できません。 PhaseのStatusに不整合があります");
    }
    // Must come before the node is switched on, since OnEnable throws unless the phase is WORKING.
    m_Status = Status::WORKING;
    Owner().SetActive(true);
    StartPhase(m_Data);
}

void PhaseElement::GoNextPhase(PhaseMoveKind moveKind, Data data) {
    // Must come before the node is switched off, or OnDisable would warn. It also lets the phase
    // be started again after its children.
    m_Status = Status::READY;
    // The node stays on in this case, because children can't be active below an inactive parent.
    if (moveKind == PhaseMoveKind::NEXT_CHILD) return GoToChild(std::move(data));
    Owner().SetActive(false);
    GoToNext(std::move(data));
}

void PhaseElement::GoToChild(Data data) {
    if (Owner().ChildCount() == 0) {
        throw std::logic_error("このオブジェクトに子要素が存在しません!!");
    }
    const auto child = Owner().Child(0)->Get<PhaseElement>();
    if (!child) {
        throw std::logic_error(
            "子要素にPhaseがAttachされていません。Phaseを開始することができません。");
    }
    child->ActivatePhase(std::move(data), OnPhaseComplete);
}

void PhaseElement::GoToNext(Data data) {
    const Ref<Node> parent = Owner().Parent();
    const int next = Owner().SiblingIndex() + 1;
    if (next < parent->ChildCount()) {
        const auto sibling = parent->Child(next)->Get<PhaseElement>();
        return sibling->ActivatePhase(std::move(data), OnPhaseComplete);
    }
    if (const auto above = parent->Get<PhaseElement>()) {
        return above->ActivatePhase(std::move(data), OnPhaseComplete);
    }
    // Reached by the last sibling when no phase stands above it; the data it passed on ends here.
    if (OnPhaseComplete) OnPhaseComplete();
}

void WaitPhase::StartPhase(const Data&) {
    StartRoutine(Pass());
}

Routine WaitPhase::Pass() {
    // The node has to stay active during the wait, as the handover comes only after it.
    co_await Seconds(m_Sec);
    GoNextPhase(PhaseMoveKind::NEXT);
}

}  // namespace game
