/*
 * Shows the areas of a world on its model, reacts to taps, tells where the mascot stands and plays
 * the opening of a new area. Show loads a model when it is first needed, keeps it in m_lstWorld
 * and sets up each place from the world's data. The position queries search the loaded models and
 * give Vec3(0) if the world isn't among them. An opening is a chain of routines under the name
 * "Opening": RunLine starts the line, the end of the line starts PopUp, and EndOpening stops them
 * and restores the button.
 */
#include "game/matchup/map/MatchupMapAreaSelectParent.h"

#include <algorithm>

#include "engine/core/SceneFile.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/matchup/MatchupSceneRoot.h"
#include "game/matchup/map/MatchupMapAreaStar.h"
#include "game/matchup/map/TobboAnimController.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupMapAreaSelectParent)

namespace {

using MatchupData::DIFFICULTY;
// Index i is also the index of a star in AreaObject::stars, so this order must match the numbers
// of the stars in the models.
constexpr std::array Difficulties{DIFFICULTY::NORMAL, DIFFICULTY::HARD, DIFFICULTY::EXTREME};

bool IsDone(const MatchupData::Area& area) {
    return area.IsCleared() || area.IsCompleted();
}

// Where the mascot stands, from what is tapped
constexpr Vec3 NormalSpace{0, 0.035f, 0.0172f}, StadiumSpace{0.08f, 0, 0},
    BalloonSpace{0.16f, 0, 0};

Vec3 PlaceOf(const AreaObject& area) {
    // A place without anything to tap is represented by its own node.
    return area.button ? area.button->Owner().Position() : area.sceneObject->Position();
}

}  // namespace

// Showing a world

void MatchupMapAreaSelectParent::LoadWorld(int modelWorldId) {
    // The number is padded to four digits: world 3 loads Matchup/Worlds/World0003.
    const Ref<Node> original =
        Template::Load(fmt::format("Matchup/Worlds/World{:04}", modelWorldId));
    // No model is added then, and Show merely hides the other ones.
    if (!original) return;
    Node& model = World::Copy(original, &Owner());
    model.SetName(original->Name());  // which tells its number
    m_lstWorld.emplace_back(&model);
    for (const AreaObject& area : m_lstWorld.back().areas) {
        if (!area.button) continue;
        // Captures the number and kind, not a pointer into m_lstWorld, which could dangle once
        // that vector grows.
        area.button->onClick.Add(this, [this, number = area.id, bonus = area.bonus](Node& node) {
            OnClickArea(&node, number, bonus);
        });
    }
}

void MatchupMapAreaSelectParent::Show(const MatchupData::World& world, Vec3 cameraRotation) {
    // Comes first, so that a button caught in the middle of an opening gets its size back before
    // the places are set up again.
    EndOpening();
    // The world and the camera angles have to be set before the loop below, because the setup of
    // stars, badges and boxes reads them.
    m_curWorldData = world;
    m_vCameraRot = cameraRotation;
    m_CurrentBalloon = nullptr;
    Owner().SetActive(true);
    // A loaded model is kept and only hidden later; one that failed to load is tried again at the
    // next Show.
    if (!GetWorldObject(world.modelWorldId)) LoadWorld(world.modelWorldId);
    for (const WorldObject& model : m_lstWorld) {
        const bool isShown = model.modelWorldId == world.modelWorldId;
        model.sceneObject->SetActive(isShown);
        if (!isShown) continue;
        for (const AreaObject& area : model.areas) {
            // A place for which the world has no area gets null, which SetupArea treats as not
            // playable.
            SetupArea(area, world.GetAreaByGameNo(area.id, area.bonus));
        }
        if (model.balloon) SetupBalloon(model, world.IsCompleted());
    }
}

void MatchupMapAreaSelectParent::SetupBalloon(const WorldObject& world, bool isCompleted) {
    world.balloon->SetLocalScale(Vec3(1));
    if (world.balloonNormal) world.balloonNormal->SetEnabled(!isCompleted);
    if (world.balloonComplete) world.balloonComplete->SetEnabled(isCompleted);
    m_CurrentBalloon = world.balloon;
    world.balloon->SetActive(true);
    // The trigger is left out while the balloon or a node above it is switched off.
    if (world.balloonAnim && world.balloon->ActiveInTree()) world.balloonAnim->SetTrigger("loop");
}

// Sets up one place from its data. Without a playable area the place is hidden, unless it carries
// the balloon: then it stays visible with its button disabled and its line off.
void MatchupMapAreaSelectParent::SetupArea(const AreaObject& place, const Area* area) {
    const bool isLive = area && area->IsPlayable();
    if (place.button) {
        place.button->SetEnabled(isLive);
        place.button->Owner().SetActive(true);
    }
    if (place.bonus) {
        SetupBonusArea(place, area);
    } else {
        SetupAreaButton(place, area);
        SetupAreaStarSprite(place, area);
    }
    SetupStateSprite(place.state, area);
    if (place.line) {
        place.line->OwnMaterial()->mainTexture =
            isLive && IsDone(*area) ? m_AreaClearedBaseline : place.lineTexture;
        place.line->Owner().SetActive(isLive);
        // Takes back what an opening changed, as that switches this scroller off and the other one
        // on.
        if (place.lineUvScroller) place.lineUvScroller->SetEnabled(true);
        if (place.lineAreaOpenUvScroller) place.lineAreaOpenUvScroller->SetEnabled(false);
    }
    place.sceneObject->SetActive(isLive || place.hasBalloon);
}

void MatchupMapAreaSelectParent::SetupAreaButton(const AreaObject& place, const Area* area) {
    // A stadium keeps the texture of its model.
    if (!area || !place.button || place.stadium) return;
    const auto renderer = place.button->Get<Renderer>();
    if (!renderer) return;
    // Completed is tested before cleared, so it wins if both hold.
    renderer->OwnMaterial()->mainTexture = area->IsCompleted() ? m_AreaCompletedButtonTexture
                                           : area->IsCleared() ? m_AreaClearedButtonTexture
                                                               : m_AreaButtonTexture;
}

void MatchupMapAreaSelectParent::SetupAreaStarSprite(const AreaObject& place, const Area* area) {
    constexpr std::array<Vec3, 3> offsets{
        {{0.037f, 0.01f, 0.074f}, {0, 0.01f, 0.074f}, {-0.037f, 0.01f, 0.074f}}};
    for (size_t i = 0; i < place.stars.size(); ++i) {
        const Ref<SpriteView>& star = place.stars[i];
        if (!star) continue;
        const Ref<Node> parent = star->Owner().Parent();
        // The offsets are added in world space and grow with the parent's size: at scale 2 the
        // first star lies 0.037 * 2 = 0.074 to the side.
        star->Owner().SetPosition(parent->Position() + offsets[i] * parent->WorldScale().x);
        // Takes over the camera's x and y angles, so that the flat sprite is turned to the view.
        star->Owner().SetEuler({m_vCameraRot.x, m_vCameraRot.y, 0});
        star->Owner().SetActive(area && IsDone(*area));
        if (!area) continue;
        star->SetSprite(
            MatchupUtil::GetAreaStateStarName(area->difficultyState.Of(Difficulties[i])));
    }
}

void MatchupMapAreaSelectParent::SetupStateSprite(const Ref<SpriteView>& badge, const Area* area) {
    if (!badge) return;
    Node& node = badge->Owner();
    // A missing area is shown as state 0.
    MatchupUtil::ShowStateMark(*badge, area ? area->state : 0);
    if (!area) return;
    const Ref<Node> parent = node.Parent();
    // try_emplace stores the offset once for each world, from the first badge that has data.
    // SetPosition below moves the badge, so its local position can't be read again as the model
    // had it. The other badges of the world use the same offset.
    const Vec3 offset =
        m_StatePos
            .try_emplace(m_curWorldData.modelWorldId, node.LocalPosition() * parent->WorldScale().x)
            .first->second;
    node.SetEuler({90, m_vCameraRot.y, 0});
    // Turning the offset with the camera's heading keeps the badge on the same side of its button
    // as seen on the screen.
    node.SetPosition(parent->Position() + FromEuler(Vec3(0, m_vCameraRot.y + 180, 0)) * offset);
}

// The open box shows once the area is done, the closed one until then; a model may lack either. A
// closed box is put back to rest, since OpenTreasure may have played its animation before.
void MatchupMapAreaSelectParent::SetupBonusArea(const AreaObject& place, const Area* area) {
    const bool isOpened = area && IsDone(*area);
    const Vec3 angles(m_vTreasureBoxCameraAngle.x - m_vCameraRot.x,
                      m_vCameraRot.y + 180 + m_vTreasureBoxCameraAngle.y,
                      m_vTreasureBoxCameraAngle.z);
    if (place.treasureBoxOpen) {
        place.treasureBoxOpen->SetEuler(angles);
        place.treasureBoxOpen->SetActive(isOpened);
    }
    if (!place.treasureBoxClose) return;
    place.treasureBoxClose->SetEuler(angles);
    place.treasureBoxClose->SetActive(!isOpened);
    if (isOpened) return;
    // Off before the lid is reset, so that the animator doesn't overwrite the pose set below.
    if (place.treasureBoxAnimator) place.treasureBoxAnimator->SetEnabled(false);
    if (const Ref<Node>& lid = place.treasureBoxCloseTop) {
        lid->SetLocalPosition(place.treasureBoxCloseTopPos);
        lid->SetLocalEuler(Vec3(0));
        lid->SetLocalScale(Vec3(1));
    }
}

// Taps

void MatchupMapAreaSelectParent::OnClickArea(const Ref<Node>& object, int nGameNo, bool bBonus) {
    // The buttons keep their callbacks while another scene is current, so such taps have to be
    // dropped here.
    if (m_SceneRoot->CurrentMatchupScene() != MATCHUP_SCENE::AREA ||
        GUIOverlayManager::I()->IsActiveBlockTouch()) {
        return;
    }
    GuiSoundHelper::PlayOKSound();
    // Looked up at the time of the tap, so it follows the data of the latest Show.
    const Area* area = m_curWorldData.GetAreaByGameNo(nGameNo, bBonus);
    if (!area) {
        Debug::LogError("no area data: number {}, bonus {}", nGameNo, bBonus);
    } else if (bBonus) {
        StartRoutine(OpenTreasure(object, area->id));
    } else {
        m_OnClickAreaCallback(area->id);
    }
}

// Plays the opening of the box, then sends the camera to it. The area is reported only when the
// dive calls back, not when this routine ends.
Routine MatchupMapAreaSelectParent::OpenTreasure(Ref<Node> box, int areaId) {
    // Held from the tap until onDive lets go, so that no second box can be opened while the first
    // is under way.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    if (const auto animator = box->GetBelow<Animator>(Include::Inactive)) {
        animator->SetEnabled(true);
        animator->SetTrigger("Open");
    }
    // A fixed wait, which also passes if the box has no animator.
    co_await Seconds(3);
    const auto children = box->Children();
    // This search minds the letter case, unlike the reading of the model. Without such a child the
    // camera goes to the box's own node.
    const auto inside = std::ranges::find_if(children, [](const Ref<Node>& child) {
        return child->Name().find("box") != std::string::npos;
    });
    const Vec3 to = inside == children.end() ? box->Position() : (*inside)->Position();
    const auto onDive = Bind(this, [this, areaId, touches] {
        touches.LetGo();
        m_OnClickBonusAreaCallback(areaId);
    });
    m_CameraDive->doDive(to + Vec3(0, 2, 0), to, 0.5f, 1, 0.5f, onDive);
}

// Places

const WorldObject* MatchupMapAreaSelectParent::GetWorldObject(int modelWorldId) const {
    // The result points into m_lstWorld and may dangle after the next LoadWorld, so don't keep it
    // across one.
    const auto found = std::ranges::find(m_lstWorld, modelWorldId, &WorldObject::modelWorldId);
    return found == m_lstWorld.end() ? nullptr : &*found;
}

// Gives the first place, in the order of the model, whose area is new or enabled and no bonus.
// Without one it gives the place with the balloon, and without that null.
const AreaObject* MatchupMapAreaSelectParent::FindNewArea(const MatchupData::World& world) const {
    const WorldObject* model = GetWorldObject(world.modelWorldId);
    if (!model) return nullptr;
    const AreaObject* balloon = nullptr;
    for (const AreaObject& place : model->areas) {
        const Area* area = world.GetAreaByGameNo(place.id, place.bonus);
        if (area && !area->IsBonus() && (area->IsNew() || area->IsEnable())) return &place;
        // Just remembered, since a new area may still follow.
        if (place.hasBalloon && !balloon) balloon = &place;
    }
    return balloon;
}

Vec3 MatchupMapAreaSelectParent::GetNewAreaPosition(const MatchupData::World& world) const {
    const AreaObject* place = FindNewArea(world);
    return place ? PlaceOf(*place) : Vec3(0);
}

Vec3 MatchupMapAreaSelectParent::GetNewAreaTobboPosition(const MatchupData::World& world) const {
    const AreaObject* place = FindNewArea(world);
    if (!place) return Vec3(0);
    const Area* area = world.GetAreaByGameNo(place->id, place->bonus);
    // Neither new nor enabled means that FindNewArea fell back on the balloon's place, so the
    // mascot stands beside the balloon.
    if (!area || !(area->IsNew() || area->IsEnable())) return PlaceOf(*place) + BalloonSpace;
    // For a stadium the offsets add up to (0.08, 0.035, 0.0172).
    return PlaceOf(*place) + NormalSpace + (place->stadium ? StadiumSpace : Vec3(0));
}

Vec3 MatchupMapAreaSelectParent::GetPreviousAreaTobboPosition(
    const MatchupData::World& world) const {
    const WorldObject* model = GetWorldObject(world.modelWorldId);
    if (!model) return Vec3(0);
    const AreaObject* found = nullptr;  // else the one with the smallest number
    // Walks backwards to the last place that is done. With areas 1 to 3 in order and 1 and 2 done,
    // it notes 3, then takes 2 and stops. The test comes before the decrement, so the unsigned
    // index is valid in the body and an empty list is skipped.
    for (size_t i = model->areas.size(); i-- > 0;) {
        const AreaObject& place = model->areas[i];
        const Area* area = world.GetAreaByGameNo(place.id, place.bonus);
        if (!area || !place.button || place.bonus) continue;
        if (!found || place.id < found->id) found = &place;
        if (!IsDone(*area)) continue;
        found = &place;
        break;
    }
    if (!found) return Vec3(0);
    return PlaceOf(*found) + NormalSpace + (found->stadium ? StadiumSpace : Vec3(0));
}

Vec3 MatchupMapAreaSelectParent::GetAreaTobboPosition(const MatchupData::World& world,
                                                      int lastAreaId) const {
    const WorldObject* model = GetWorldObject(world.modelWorldId);
    if (!model) return Vec3(0);
    for (const AreaObject& place : model->areas) {
        const Area* area = world.GetAreaByGameNo(place.id, place.bonus);
        // lastAreaId is the id in the data, not the number on the model, so each place is compared
        // through its area.
        if (!area || area->id != lastAreaId) continue;
        // The balloon takes precedence if a place also has a stadium.
        const Vec3 aside = place.hasBalloon ? BalloonSpace : place.stadium ? StadiumSpace : Vec3(0);
        return PlaceOf(place) + NormalSpace + aside;
    }
    return Vec3(0);
}

// A new area opens

void MatchupMapAreaSelectParent::PlayApperanceAreaAnimation(const MatchupData::World& world) {
    const Area* opened = world.GetApperanceArea();
    if (!opened) return Debug::LogError("apperanceAreaData not found.");
    const WorldObject* model = GetWorldObject(world.modelWorldId);
    const int number = opened->GetGameNo();
    const AreaObject* next = model ? model->Find(number, false) : nullptr;
    const AreaObject* previous = model ? model->Find(number - 1, false) : nullptr;
    // The first area has no predecessor to draw a line from, so it gets no opening; nor does a
    // model that lacks one of the two places.
    if (number == 1 || !next || !previous) return;
    const Area* before = world.GetAreaByGameNo(number - 1, false);
    for (const Ref<SpriteView>& star : previous->stars) {
        // Show may have made these stars visible already; ShowPrevious brings them in one at a
        // time.
        if (star) star->Owner().SetActive(false);
    }
    if (before && !world.IsEventWorld()) {
        StartRoutine(ShowPrevious(*previous, before->difficultyState), "Opening");
    }
    // Has to come before RunLine, which merely switches on the scroller that is given its textures
    // and callback here.
    SetupNextAreaAnimation(*next, world.IsEventWorld());
    StartRoutine(RunLine(*next), "Opening");
}

/// The badge of the area that was cleared comes in, then its stars.
Routine MatchupMapAreaSelectParent::ShowPrevious(AreaObject previous, Area::DifState states) {
    if (const Ref<SpriteView> badge = previous.state) {
        TweenOptions fade;
        fade.seconds = 1 / 3.0f;
        Tween::Value(
            badge, 0, 1, [badge](float alpha) { badge->SetAlpha(alpha); }, fade);
        // The badge fades and grows at once, but only the growth is awaited before the stars.
        const TweenHandle grow = Tween::ScaleFrom(badge, Vec3(0.00191f));
        co_await grow;
    }
    for (size_t i = 0; i < previous.stars.size(); ++i) {
        const Ref<SpriteView>& sprite = previous.stars[i];
        const auto star = sprite ? sprite->Get<MatchupMapAreaStar>() : nullptr;
        if (!star) continue;
        star->Owner().SetActive(true);
        // The first argument is 0, 1/6 and 2/6 by index, so a missing star leaves its gap and
        // doesn't move the others up.
        star->Appear(static_cast<float>(i) / 6, 0, states.Of(Difficulties[i]));
    }
}

void MatchupMapAreaSelectParent::SetupNextAreaAnimation(const AreaObject& next, bool isEventWorld) {
    if (next.state) next.state->Owner().SetActive(false);
    // Returns before the button is shrunk, because without this scroller no callback would start
    // PopUp to bring it back.
    if (!next.line || !next.lineAreaOpenUvScroller) return;
    if (next.lineUvScroller) next.lineUvScroller->SetEnabled(false);
    next.lineAreaOpenUvScroller->SetStartBaselineTex(m_AreaOpenStartBaseline);
    next.lineAreaOpenUvScroller->SetFinishBaselineTex(m_AreaOpenFinishBaseline);
    if (next.button && !next.hasBalloon) {
        m_AreaOpenButton = &next.button->Owner();
        // Noted before the button shrinks to 0: PopUp scales relative to it, and EndOpening
        // restores it.
        m_AreaOpenButtonScale = m_AreaOpenButton->LocalScale();
        m_AreaOpenButton->SetLocalScale(Vec3(0));
    }
    // The lambda holds its own copy of the place, because it runs long after this method has
    // returned.
    next.lineAreaOpenUvScroller->ScrollEndCallback = Bind(
        this, [this, next, isEventWorld] { StartRoutine(PopUp(next, isEventWorld), "Opening"); });
    // Puts the start texture at offset 0; the line doesn't move until RunLine enables the
    // scroller.
    next.lineAreaOpenUvScroller->Init();
}

// Takes the place by value, as the other opening routines do: they wait across frames, and a
// reference into m_lstWorld could dangle meanwhile.
Routine MatchupMapAreaSelectParent::RunLine(AreaObject next) {
    co_await Seconds(2);
    if (const auto& mascot = TobboAnimController::I()) mascot->ChangeJumpMotion();
    if (next.lineAreaOpenUvScroller) next.lineAreaOpenUvScroller->SetEnabled(true);
}

Routine MatchupMapAreaSelectParent::PopUp(AreaObject next, bool isEventWorld) {
    // Null if the place has no button or carries the balloon; then just the badge appears.
    if (m_AreaOpenButton) {
        struct Step {
            float scale, seconds;
        };
        // The button overshoots twice and settles at its own size after 0.96 seconds in all. A
        // stored scale of 0.5 goes to 0.7, 0.5, 0.65 and back to 0.5.
        for (const Step& step : {Step{1.4f, 0.2f}, {1, 0.36f}, {1.3f, 0.2f}, {1, 0.2f}}) {
            TweenOptions options;
            options.seconds = step.seconds;
            options.easing = Easing::QuadInOut;
            options.realTime = true;
            const TweenHandle pop =
                Tween::Scale(m_AreaOpenButton, m_AreaOpenButtonScale * step.scale, options);
            co_await pop;
        }
        // From here on EndOpening leaves the finished button alone.
        m_AreaOpenButton = nullptr;
    }
    if (!next.state) co_return;
    next.state->Owner().SetActive(true);
    if (const auto player = next.state->Get<ClipPlayer>()) {
        player->Play(isEventWorld ? "AreaOpen" : "NewAreaOpen");
    } else {
        Debug::LogError("animation is null.");
    }
}

void MatchupMapAreaSelectParent::EndOpening() {
    // The routines stop before the tween does, so that PopUp can't go on to its next step.
    StopRoutines("Opening");
    // The exchange empties the member, so calling this again changes no button.
    if (const Ref<Node> button = std::exchange(m_AreaOpenButton, nullptr)) {
        Tween::Stop(button);
        button->SetLocalScale(m_AreaOpenButtonScale);
    }
}

void MatchupMapAreaSelectParent::PlayUpdateAreaDifStateAnimation(
    const MatchupData::World& world, const MatchupData::Area& area,
    const MatchupData::Area::DifState& previous) {
    if (m_curWorldData.IsEventWorld()) return;
    const WorldObject* model = GetWorldObject(world.modelWorldId);
    // Bonus places are left out, as their numbers are counted apart.
    const AreaObject* place = model ? model->Find(area.GetGameNo(), false) : nullptr;
    if (!place) return;
    for (size_t i = 0; i < place->stars.size(); ++i) {
        const Ref<SpriteView>& sprite = place->stars[i];
        const auto star = sprite ? sprite->Get<MatchupMapAreaStar>() : nullptr;
        if (!star) continue;
        // Passes the old and the new state of the same difficulty, with the same rise by 1/6 for
        // each index as in ShowPrevious.
        star->UpdateStar(static_cast<float>(i) / 6, previous.Of(Difficulties[i]),
                         area.difficultyState.Of(Difficulties[i]));
    }
}

}  // namespace game
