/*
 * Builds the field of panels from the stage data and keeps them in one list with the scene's
 * zones, which most methods here walk through. Laying out comes first: it stores the stage's panel
 * records and size limits, which later size changes look up by id. A panel's size is its record's
 * scale times a factor from the strengths of batter and pitcher. Between batters the list is
 * checked against the server's status, and skills can turn single panels into other kinds.
 */
#include "game/events/slugger/batting/Yakyuban_TargetPanelUI.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "engine/physics/BoxCollider.h"
#include "engine/physics/RigidBody.h"
#include "game/app/UtilSystem.h"

namespace game {

COMPONENT(Yakyuban_TargetPanelUI)

namespace {

EBATTING_RESULT ResultOf(YakyuBan::PanelType type) {
    switch (type) {
        case YakyuBan::PanelType::OUT:
            return EBATTING_RESULT::OUT;
        case YakyuBan::PanelType::SingleHit:
            return EBATTING_RESULT::SINGLE_HIT;
        case YakyuBan::PanelType::TwoBaseHit:
            return EBATTING_RESULT::TWOBASE_HIT;
        case YakyuBan::PanelType::ThreeBaseHit:
            return EBATTING_RESULT::THREEBASE_HIT;
        default:
            return EBATTING_RESULT::UNDECIDED;
    }
}

}  // namespace

// Laying out

void Yakyuban_TargetPanelUI::initGameData(const YakyuBanData& data,
                                          const YakyuBan_Target::BallHitCallback& callback) {
    // Records and limits are stored before the loops, as they stay in use for size changes long
    // after the layout.
    m_PanelParam = data.m_Stage.panels;
    m_MaxScale = data.m_Stage.maxPanelScale;
    m_MinScale = data.m_Stage.minPanelScale;
    for (const BattingPanel& panel : data.GetEnablePanels()) {
        // The server may list an out panel among those that stand.
        if (!SearchPanel(panel.id) || panel.id == YakyuBan_Target::NO_ID) CreatePanel(panel);
    }
    for (const auto& target : m_lstTarget) {
        target->SetBallHitCallback(callback);
        if (!IsEnableHitPanel(*target, data)) {
            target->Owner().SetActive(false);
            target->m_bHit = false;
        }
        if (target->IsStanding()) target->SetLookTarget(*m_HomeBase);
    }
}

Node& Yakyuban_TargetPanelUI::CreatePanel(int id, PanelType type, float x, float z, float scale) {
    return CreatePanel({.id = id, .type = type, .x = x, .z = z, .scale = scale});
}

// The new target joins the list without a hit callback. initGameData hands the callback out after
// its loop, so a panel made on its own stays silent until it gets one.
Node& Yakyuban_TargetPanelUI::CreatePanel(const BattingPanel& panel) {
    // Any kind but OUT is copied from the hit panel's template.
    const auto& original = panel.type == PanelType::OUT ? m_OutPanel : m_HitPanel;
    Node& node = World::Copy(original, m_PanelParent.Get());
    node.SetName(fmt::format("Panel{}", panel.id));
    node.SetLocalPosition({panel.x, 0, panel.z});
    const auto target = node.Get<YakyuBan_Target>();
    target->Setup(panel.id, ResultOf(panel.type));
    target->SetTargetScale_Fast(panel.scale);
    m_lstTarget.push_back(target);
    return node;
}

bool Yakyuban_TargetPanelUI::IsEnableHitPanel(const YakyuBan_Target& target,
                                              const YakyuBanData& data) {
    using enum EBATTING_RESULT;
    const EBATTING_RESULT result = target.Result();
    // These results don't depend on the server's list, so zones and out panels stay enabled. A
    // single, two-base or three-base panel needs its id there: with panels 3 and 5 listed, panel 7
    // is disabled.
    if (result == HOMERUN || result == FOUL || result == OUT || result == UNDECIDED) return true;
    return std::ranges::find(data.m_Status.panels, target.Id()) != data.m_Status.panels.end();
}

void Yakyuban_TargetPanelUI::BeginPitch() {
    for (const auto& target : m_lstTarget) {
        // Only out panels keep a note of being touched, so other targets are passed over.
        if (auto* panel = dynamic_cast<YakyuBan_OutPanel*>(target.Get())) panel->ForgetTouch();
    }
}

void Yakyuban_TargetPanelUI::RefleshHitPanel(const YakyuBanData& data) {
    for (const auto& target : m_lstTarget) {
        // The reset comes first, so that the test of m_bHit below sees the state it leaves.
        ResetOutPanel(*target);
        const bool isShown = IsEnableHitPanel(*target, data) && !target->m_bHit;
        target->Owner().SetActive(isShown);
        // A panel that isn't shown counts as out of play, so IsStanding() is false for it and size
        // changes skip it.
        target->m_bHit = !isShown;
    }
}

void Yakyuban_TargetPanelUI::ResetOutPanel(YakyuBan_Target& target) {
    if (auto* panel = dynamic_cast<YakyuBan_OutPanel*>(&target)) panel->ResetPanel();
}

void Yakyuban_TargetPanelUI::ForceResetOutPanelForDebug() {
    for (const auto& target : m_lstTarget) ResetOutPanel(*target);
}

// Sizes

float Yakyuban_TargetPanelUI::Factor(EBATTING_RESULT result, int batterPower, int pitcherPower,
                                     float min, float max) {
    // The roles swap for out panels: there a stronger pitcher enlarges, elsewhere a stronger
    // batter does. The lead is measured against the power of the side that is behind when the
    // panel grows.
    const bool isOut = result == EBATTING_RESULT::OUT;
    const int own = isOut ? batterPower : pitcherPower;
    const int ahead = isOut ? pitcherPower - batterPower : batterPower - pitcherPower;
    const float bound = ahead > 0 ? max : min;
    if (ahead == 0 || max <= 0) return 1;
    // Avoids a division by zero below; any lead over a power of 0 goes straight to the limit.
    if (own == 0) return bound;
    // With batter 150, pitcher 100 and max 1.5, a hit panel has a rate of 0.5 and a factor of 1 +
    // 0.5 * 0.5 = 1.25. An out panel with min 0.5 has a rate of 50 / 150 and shrinks to about
    // 0.83.
    const float rate = static_cast<float>(std::abs(ahead)) * 100 / static_cast<float>(own) / 100;
    return std::min(std::max(1 + rate * (bound - 1), min), max);
}

const YakyuBanData::BattingPanel* Yakyuban_TargetPanelUI::RecordOf(int id) const {
    // Searched from the back, so the last record wins if an id occurs twice. The pointer goes into
    // m_PanelParam and holds until the next layout replaces that.
    for (const BattingPanel& panel : m_PanelParam | std::views::reverse) {
        if (panel.id == id) return &panel;
    }
    return nullptr;
}

float Yakyuban_TargetPanelUI::GetTargetScale(const YakyuBan_Target& target,
                                             const YakyuBanData& data) const {
    const BattingPanel* panel = RecordOf(target.Id());
    if (!panel) return 1;
    return panel->scale * Factor(target.Result(), data.Batter()->charaParam, data.PitcherPower(),
                                 m_MinScale, m_MaxScale);
}

Answer<> Yakyuban_TargetPanelUI::ChangeTargetScale(const YakyuBanData& data) {
    const Answer<> grown;
    Action onFirst = grown;
    for (const auto& target : m_lstTarget) {
        if (!target->IsStanding()) continue;
        // The exchange gives the callback to the first standing panel and leaves null for the
        // rest, so the answer comes once.
        target->SetTargetScale(GetTargetScale(*target, data), std::exchange(onFirst, nullptr));
    }
    // Without a standing panel nobody has taken the callback. It is called here, or a waiting
    // routine would never go on.
    if (onFirst) onFirst();
    return grown;
}

void Yakyuban_TargetPanelUI::ResetTargetScale() {
    for (const auto& target : m_lstTarget) {
        const BattingPanel* panel = RecordOf(target->Id());
        // Targets without a record, such as zones the stage doesn't list, keep their size.
        if (panel) target->SetTargetScale_Fast(panel->scale);
    }
}

void Yakyuban_TargetPanelUI::ChangeLuckyPanelScale(int id) {
    for (const auto& target : m_lstTarget) {
        // The limit is used as the size itself, not multiplied by the record's scale; 1 stands in
        // when the stage has no limit.
        if (target->Id() == id) target->SetTargetScale(m_MaxScale > 0 ? m_MaxScale : 1, nullptr);
    }
}

// Changes

Ref<YakyuBan_Target> Yakyuban_TargetPanelUI::SearchPanel(int id) const {
    const auto found = std::ranges::find(m_lstTarget, id, &YakyuBan_Target::Id);
    return found == m_lstTarget.end() ? nullptr : *found;
}

Ref<YakyuBan_Target> Yakyuban_TargetPanelUI::LuckyPanel(int id) {
    Ref<YakyuBan_Target> found;
    for (const auto& target : m_lstTarget) {
        // Zones with the same id are ruled out by type, and the last match wins, whereas
        // SearchPanel takes the first target of any type.
        if (target->Id() == id && target->Type() == YakyuBan::TargetType::TARGET) found = target;
    }
    // A hit panel fails this cast and is returned as it is.
    if (auto* panel = dynamic_cast<YakyuBan_OutPanel*>(found.Get())) {
        panel->ChangeTarget_OutToHit();
        panel->SetTargetScale(1, nullptr);
    }
    return found;
}

Ref<YakyuBan_Target> Yakyuban_TargetPanelUI::ChangeSpecialPanel(int id, bool playEffect) {
    const Ref<YakyuBan_Target> found = SearchPanel(id);
    auto* panel = dynamic_cast<YakyuBan_HitPanel*>(found.Get());
    // Ends here for an unknown id and for an out panel, even one that LuckyPanel has changed,
    // since the list still holds the out panel itself.
    if (!panel) return nullptr;
    panel->SetSpecialPanel();
    panel->SetTargetScale_Fast(1);
    if (playEffect) panel->PlayChangeAnimation(1);
    return found;
}

// For developers

Routine Yakyuban_TargetPanelUI::PanelCheck_Debug() {
    if (!UtilSystem::IsDebug()) co_return;
    for (const auto& target : m_lstTarget) {
        const BattingPanel* panel = RecordOf(target->Id());
        if (!target->IsStanding() || !panel) continue;
        // As triggers with bodies free of gravity, the enlarged boxes can report overlaps without
        // pushing each other or falling.
        target->SetTargetScale_debug(m_MaxScale * panel->scale, [&target] {
            for (const auto& box : target->Owner().GetAllBelow<BoxCollider>(Include::Inactive)) {
                box->SetTrigger(true);
                box->Owner().Add<RigidBody>().SetGravity(false);
            }
        });
    }
    // Leaves physics a moment to find the overlaps before the boxes are turned back.
    co_await Seconds(0.1f);
    Reset_Debug();
}

// Undoes the triggers and bodies but not the sizes; ResetTargetScale brings those back.
void Yakyuban_TargetPanelUI::Reset_Debug() {
    if (!UtilSystem::IsDebug()) return;
    for (const auto& target : m_lstTarget) {
        if (!target->IsStanding()) continue;
        for (const auto& box : target->Owner().GetAllBelow<BoxCollider>(Include::Inactive)) {
            box->SetTrigger(false);
            World::Destroy(box->Get<RigidBody>());
        }
    }
}

}  // namespace game
