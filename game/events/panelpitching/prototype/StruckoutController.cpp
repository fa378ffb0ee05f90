/*
 * Runs a prototype of the board with nine panels, quests and rings. PanelStateChange marks a hit
 * panel, and once the marks fulfil the quest, Clear plays the effect, wipes the marks and goes on
 * to the next quest with new panels and rings. The stage data should be loaded before the
 * description callback is set, since setting it shows the current quest. The ball keeps its own
 * list of hit numbers, read from material names, and flings the pieces apart.
 */
#include "game/events/panelpitching/prototype/StruckoutController.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "engine/core/SceneFile.h"
#include "engine/data/Random.h"
#include "engine/graphics/Shape.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/physics/RigidBody.h"

namespace game {

COMPONENT(StruckoutController)
COMPONENT(StruckoutBall)

namespace {

constexpr const char* FRAMEPATH = "Prefabs/Develop/Struckout/struckout";
constexpr const char* PANELPATH = "Prefabs/Develop/Struckout/Panel/";
constexpr const char* MATERIALPATH = "Prefabs/Develop/Struckout/Materials/";
constexpr const char* EFFECTPATH = "Prefabs/Develop/Effects/";
constexpr const char* ObstacleTag = "Obstacle";

/// Of length 1.
Vec3 AnyDirection() {
    const float turn = Random::Range(0.0f, glm::two_pi<float>()),
                height = Random::Range(-1.0f, 1.0f);
    const float width = std::sqrt(1 - height * height);
    return {width * std::cos(turn), height, width * std::sin(turn)};
}

}  // namespace

// The board

void StruckoutController::OnBegin() {
    m_ClearEffect = &World::Copy(Template::Load("Prefabs/Develop/Clear"));
    m_ClearEffect->SetActive(false);
}

void StruckoutController::Load() {
    // The frame is copied once and stays through reloads; its nodes p1 to p9 tell where the panels
    // go.
    if (!m_Struckout) m_Struckout = &World::Copy(Template::Load(FRAMEPATH), &Owner());
    for (int number = 1; number <= 9; ++number) {
        const auto model =
            Template::Load(fmt::format("{}p_model{}", PANELPATH, Random::Range(1, 7)));
        const Ref<Node> place = m_Struckout->FindDeep(fmt::format("p{}", number));
        Node& panel = World::Copy(*model, place->Position(), Quat(1, 0, 0, 0));
        const auto material =
            Resources::Load<Material>(fmt::format("{}p_{}", MATERIALPATH, number));
        for (const auto& part : panel.GetAllBelow<Renderer>()) part->SetSharedMaterial(material);
        m_Panels.emplace_back(&panel);
    }
}

void StruckoutController::Reload() {
    // Load only appends, so without this the old panels would stay beneath the new ones.
    for (const auto& panel : m_Panels) World::Destroy(panel);
    m_Panels.clear();
    Load();
}

// Quests

const StruckoutStage::QuestCondition* StruckoutController::Quest() const {
    // Quests count from 1. A current quest of 0 wraps to a huge index, and so gives null just as
    // an empty list does.
    const auto index = static_cast<size_t>(m_CurrentQuest - 1);
    const auto& quests = m_StruckoutStage.questConditions;
    return index < quests.size() ? &quests[index] : nullptr;
}

void StruckoutController::NextQuest() {
    const int count = static_cast<int>(m_StruckoutStage.questConditions.size());
    // After the last quest the first comes again: of three, 2 leads to 3 and 3 to 1.
    m_CurrentQuest = m_CurrentQuest < count ? m_CurrentQuest + 1 : 1;
    ShowQuest();
    Reload();
}

void StruckoutController::ShowQuest() {
    if (const auto* quest = Quest(); quest && m_SetQuestDiscriptionCallback) {
        m_SetQuestDiscriptionCallback(quest->questDiscription);
    }
    PlaceRings();
}

void StruckoutController::SetQuestDiscriptionCallBack(
    std::function<void(const std::string&)> callback) {
    m_SetQuestDiscriptionCallback = std::move(callback);
    // Called at once, so a callback set late still gets the current text. The rings are placed
    // anew as well.
    ShowQuest();
}

void StruckoutController::SetBallNumCallBack(std::function<void()> callback) {
    m_SetBallNumCallback = std::move(callback);
}

void StruckoutController::SetBallNum() const {
    if (m_SetBallNumCallback) m_SetBallNumCallback();
}

void StruckoutController::LoadStageData(const StruckoutStage* param) {
    // Null keeps the stage there is.
    if (param) m_StruckoutStage = *param;
}

void StruckoutController::PanelStateChange(int index) {
    if (index < 1 || index > 9) return;
    // Marks are taken even while a clear is running, but Clear wipes them at its end.
    m_PanelState[static_cast<size_t>(index - 1)] = true;
    const auto* quest = Quest();
    if (m_IsCheckClear && quest && quest->IsCleared(m_PanelState)) StartRoutine(Clear());
}

Routine StruckoutController::Clear() {
    // Off until the next quest stands, or another panel hit during the effect would start a second
    // clear and skip a quest.
    m_IsCheckClear = false;
    co_await Seconds(0.7f);
    co_await PlayClearEffect();
    // Wiped before the next quest, which would otherwise begin with the panels of the last one
    // counted.
    m_PanelState.fill(false);
    SetBallNum();
    NextQuest();
    m_IsCheckClear = true;
}

Routine StruckoutController::PlayClearEffect() {
    m_ClearEffect->SetActive(true);
    const Ref<Node> effect = m_ClearEffect->FindDeep("StageClearEffect");
    effect->SetActive(true);
    const auto player = effect->Get<ClipPlayer>();
    player->Play();
    co_await player->Ended();
    m_ClearEffect->SetActive(false);
}

// Rings

void StruckoutController::PlaceRings() {
    // The old rings go even when there is no quest to bring new ones.
    for (const auto& ring : m_Obstacle) World::Destroy(ring);
    m_Obstacle.clear();
    const auto* quest = Quest();
    if (!quest) return;
    const auto original = Template::Load(std::string(EFFECTPATH) + "Ring_base");
    for (const auto& info : quest->objectInfos) {
        const bool isObstacle = info.objectType == StruckoutStage::ObjectType::OBSTACLE;
        Node& ring = World::Copy(*original, info.position, Quat(1, 0, 0, 0));
        for (const auto& part : ring.GetAllBelow<Shape>()) {
            part->form.colour = isObstacle ? Colour(1, 0, 0, 1) : Colour(0, 1, 0, 1);
            // The tag sits on each shape's node, not on the ring itself; ChangeObjectAlpha looks
            // for it there.
            if (isObstacle) part->Owner().SetTag(ObstacleTag);
        }
        Tween::MoveBy(ring, {0, 0.1f, 0},
                      {.easing = Easing::Linear, .loop = Loop::PingPong, .name = "MovePanel"});
        m_Obstacle.emplace_back(&ring);
    }
}

void StruckoutController::ChangeObjectAlpha(float alpha, bool isOnlyObstacle) {
    for (const auto& ring : m_Obstacle) {
        for (const auto& part : ring->GetAllBelow<Shape>()) {
            if (isOnlyObstacle && part->Owner().Tag() != ObstacleTag) continue;
            part->form.colour = part->form.colour.WithAlpha(alpha);
        }
    }
}

// The ball

int StruckoutBall::NumberOf(std::string_view materialName) {
    const size_t line = materialName.find('_');
    if (line == std::string_view::npos) return 0;
    // The word up to the next underscore must be a number as a whole: p_7 and p_7_x give 7, but
    // p_7x gives 0.
    const std::string_view rest = materialName.substr(line + 1);
    const std::string_view word = rest.substr(0, rest.find('_'));
    int number = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    return error == std::errc{} && end == word.data() + word.size() ? number : 0;
}

// The first part with a number speaks for the whole panel; 0 means that none has one.
int StruckoutBall::PanelOf(const std::vector<Ref<Renderer>>& parts) {
    for (const auto& part : parts) {
        const auto material = part->SharedMaterial();
        if (const int number = material ? NumberOf(material->Name()) : 0) return number;
    }
    return 0;
}

void StruckoutBall::OnCollisionEnter(const Contact& contact) {
    constexpr int unnumbered = 10;
    constexpr float force = 300, torque = 100, life = 5;
    Log::Info("OnCollisionEnter : {}", contact.other.Name());
    if (contact.other.Tag() != "Panel") return;
    // The ball touches a single piece, and the others are reached through its parent.
    const auto parts = contact.other.Parent()->GetAllBelow<Renderer>();
    const int number = PanelOf(parts);
    // A panel bursts once, though several of its pieces may be touched. The numbers 0 and 10 are
    // not stored below, so such panels react to each contact.
    if (std::ranges::find(m_Panels, number) != m_Panels.end()) return;
    if (number != 0 && number != unnumbered) m_Panels.push_back(number);
    if (!parts.empty()) StartRoutine(ShowEffect(parts.front()->Owner().Position()));
    for (const auto& part : parts) {
        Node& piece = part->Owner();
        const auto former = piece.Get<RigidBody>();
        RigidBody& body = former ? *former : piece.Add<RigidBody>();
        Vec3 way = AnyDirection();
        // Never downward, and twice as steep, so that the pieces leap up before they fall.
        way.y = 2 * std::abs(way.y);
        body.AddForce(force * way, Push::Acceleration);
        body.AddTorque(torque * AnyDirection(), Push::Acceleration);
        World::Destroy(&piece, life);
    }
}

void StruckoutBall::OnCollisionExit(const Contact& contact) {
    Log::Info("OnCollisionExit : {}", contact.other.Name());
}

Routine StruckoutBall::ShowEffect(Vec3 place) {
    m_Effect->SetPosition(place);
    m_Effect->SetActive(true);
    co_await Seconds(2);
    m_Effect->SetActive(false);
}

}  // namespace game
