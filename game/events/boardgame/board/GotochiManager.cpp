/*
 * Builds the pictures of a stage in groups, one group for a page, and moves them in and out of
 * sight. Init reads the stage from the records and has to come first: until then every page counts
 * as empty and the moves do nothing. Show and Hide start a routine that works through a group with
 * pauses, while SlideIn and SlideOut move a whole group at once. The stage that was left has a
 * list of its own, filled by ShowPrev and hidden by HidePrev.
 */
#include "game/events/boardgame/board/GotochiManager.h"

#include <algorithm>
#include <functional>

#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/resources/AssetBundleManager.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(SugorokuGame::Gotochi)
COMPONENT(SugorokuGame::GotochiManager)

}  // namespace game

namespace game::SugorokuGame {

namespace {

constexpr float Above = 5, Aside = 10;  // out of sight

}  // namespace

// One of them

void Gotochi::Init(int id, int stageId) {
    Owner().SetActive(false);
    const auto& bundles = AssetBundleManager::order();
    if (!bundles) return;
    // The search has to include inactive nodes, as the owner was turned off just above. Stage 3
    // with id 7 loads "gotouti03_07".
    Owner().GetBelow<Renderer>(Include::Inactive)->OwnMaterial()->mainTexture =
        bundles->Load<Texture>(AssetBundleId::SUGOROKU_GAME,
                               fmt::format("gotouti{:02}_{:02}", stageId, id));
}

void Gotochi::Show() {
    Owner().SetActive(true);
    Tween::Move(*this, {.y = 0}, {.seconds = 0.3f, .easing = Easing::Linear});
}

void Gotochi::Hide() {
    // Turned off only when the rise is over, or it would vanish from the board at once.
    const auto onGone = [this] { Owner().SetActive(false); };
    Tween::Move(*this, {.y = Above},
                {.seconds = 0.3f, .easing = Easing::Linear, .onComplete = Bind(this, onGone)});
}

void Gotochi::SlideIn() {
    // Read before the jump aside, since its x is where the slide ends. The height becomes 0, so a
    // picture still waiting above comes in at board level.
    const Vec3 place = Owner().Position();
    Owner().SetPosition({Aside, 0, place.z});
    Owner().SetActive(true);
    Tween::Move(*this, {.x = place.x}, {.seconds = 0.25f, .easing = Easing::Linear});
}

void Gotochi::SlideOut() {
    Vec3 place = Owner().Position();
    place.y = 0;
    Owner().SetPosition(place);
    const auto onGone = [this, place] {
        Owner().SetActive(false);
        // Put back once it is hidden: SlideIn takes its goal from the present position and would
        // otherwise slide to -10.
        Owner().SetPosition(place);
    };
    Tween::Move(*this, {.x = -Aside},
                {.seconds = 0.25f, .easing = Easing::Linear, .onComplete = Bind(this, onGone)});
}

// All of them

Ref<Gotochi> GotochiManager::Make(const TopGotochiInfo& info, size_t number, int stageId,
                                  Node& parent, float height) {
    Node& made = AddChild(parent, *m_PanelBase);
    made.SetName(fmt::format("Gotochi{:02}", number));
    made.SetPosition({info.x, height, info.z});
    const Ref<Gotochi> gotochi = made.Get<Gotochi>();
    gotochi->Init(info.id, stageId);
    return gotochi;
}

void GotochiManager::Init() {
    // Stopped before the nodes go, so that no routine moves a picture that was destroyed.
    StopRoutines();
    for (const auto& group : m_groups) World::Destroy(group);
    m_groups.clear();
    m_GotochiList.clear();

    const TopStage& stage = SugorokuGameData::Top().stage;
    if (stage.gotochiViewCount < 1) return;
    const size_t each = stage.gotochiViewCount;
    // Only full groups are built: 7 entries with 3 for each view give 7 / 3 * 3 = 6, and the last
    // is left out.
    const size_t count = stage.gotochiInfo.size() / each * each;
    for (size_t i = 0; i < count; ++i) {
        if (i % each == 0) {
            m_groups.push_back(&Owner().AddChild(fmt::format("GotochiList{:02}", m_groups.size())));
            m_GotochiList.emplace_back();
        }
        m_GotochiList.back().push_back(
            Make(stage.gotochiInfo[i], i, stage.stageId, *m_groups.back(), Above));
    }
}

const GotochiManager::Group& GotochiManager::GetAllGotochi(int page) const {
    // Static, because a reference to it is returned for a page out of range.
    static const Group none;
    const bool isOne = page >= 0 && page < static_cast<int>(m_GotochiList.size());
    return isOne ? m_GotochiList[page] : none;
}

// The group is taken by value: the routine outlives the call and keeps its own list across the
// pauses.
Routine GotochiManager::InTurn(Group group, void (Gotochi::*move)(), float seconds) {
    for (const auto& gotochi : group) {
        std::invoke(move, *gotochi);
        co_await Seconds(seconds);
    }
}

void GotochiManager::Show(int page) {
    StartRoutine(InTurn(GetAllGotochi(page), &Gotochi::Show, 0.1f));
}

void GotochiManager::Hide(int page) {
    StartRoutine(InTurn(GetAllGotochi(page), &Gotochi::Hide, 0.1f));
}

void GotochiManager::SlideIn(int page) {
    for (const auto& gotochi : GetAllGotochi(page)) gotochi->SlideIn();
}

void GotochiManager::SlideOut(int page) {
    for (const auto& gotochi : GetAllGotochi(page)) gotochi->SlideOut();
}

void GotochiManager::ShowPrev() {
    const TopResult& result = SugorokuGameData::Top().result;
    const TopStage& stage = result.prevStage;
    Node& parent = Owner().AddChild("PrevGotochi");
    // The first picture of the page that was left: 3 for each view and page 2 start at 6. A
    // negative product starts at 0.
    const size_t first =
        static_cast<size_t>(std::max(stage.gotochiViewCount * result.GetPrevNowStage(), 0));
    for (size_t i = first; i < stage.gotochiInfo.size(); ++i) {
        m_PrevGotochiList.push_back(Make(stage.gotochiInfo[i], i, stage.stageId, parent, 0));
        m_PrevGotochiList.back()->Show();
    }
}

void GotochiManager::HidePrev() {
    StartRoutine(InTurn(m_PrevGotochiList, &Gotochi::Hide, 0));
}

}  // namespace game::SugorokuGame
