/*
 * Carries out a script's steps one after another while the game runs, as a state machine that is
 * advanced once a frame. Each step name leads to a method that returns true when done, false to be
 * called again next frame, or throws; Step turns what is thrown into an error with the script's
 * name and line. Methods keep what they need between frames in members, some of which are reset
 * when a step begins. Calls that the view makes to the host are gathered all the while, for
 * `until` and the robot to search.
 */
#include "host/ScriptPlayer.h"

#include <fmt/format.h>

#include <algorithm>
#include <unordered_map>

#include "engine/core/Text.h"
#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/graphics/Screen.h"
#include "engine/input/Input.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "host/Layout.h"
#include "host/Sight.h"

using namespace engine;

namespace host {

namespace {

constexpr int Finger = 0;
constexpr int LoadFrames = 10;  // so long there may be no scene between two

// An empty text fits any call. Only string arguments are searched, so a number never matches.
bool Mentions(const HostApplication::Call& call, const std::string& text) {
    return text.empty() || std::ranges::any_of(call.arguments, [&](const HostValue& argument) {
               const auto* value = std::get_if<std::string>(&argument);
               return value && value->find(text) != value->npos;
           });
}

}  // namespace

ScriptPlayer::ScriptPlayer(PlayScript script, HostApplication& host, Stage stage)
    : m_script(std::move(script)), m_host(host), m_stage(std::move(stage)) {
    // The listener holds this, so the player has to stay where it is while the host reports calls.
    m_host.Listen([this](const HostApplication::Call& call) { m_calls.push_back(call); });
}

ScriptPlayer::Action ScriptPlayer::ActionOf(const std::string& name) {
    static const std::unordered_map<std::string, Action> actions{
        {"open", &ScriptPlayer::Open},      {"call", &ScriptPlayer::Call},
        {"go", &ScriptPlayer::Go},          {"wait", &ScriptPlayer::Wait},
        {"until", &ScriptPlayer::Until},    {"tap", &ScriptPlayer::Tap},
        {"drag", &ScriptPlayer::Drag},      {"down", &ScriptPlayer::Down},
        {"move", &ScriptPlayer::Move},      {"up", &ScriptPlayer::Up},
        {"type", &ScriptPlayer::Type},      {"see", &ScriptPlayer::See},
        {"gone", &ScriptPlayer::Gone},      {"near", &ScriptPlayer::Near},
        {"shot", &ScriptPlayer::Shot},      {"layout", &ScriptPlayer::WriteLayout},
        {"fault", &ScriptPlayer::SetFault}, {"robot", &ScriptPlayer::PlayAlone},
        {"sleep", &ScriptPlayer::Sleep},
    };
    // An unknown name throws here, within Step's try, so it is reported with its line. "quit"
    // isn't in the table because Step ends the script before looking it up.
    return actions.at(name);
}

// Steps that are done at once run on in the same frame; the first that isn't done ends the call. A
// mistake of the server is asked for first, so it is put down to the step at hand even if an
// earlier one caused it.
bool ScriptPlayer::Step() {
    if (const std::string mistake = m_stage.takeMistake(); !mistake.empty()) Fail(mistake);
    while (m_step < m_script.steps.size()) {
        const auto& step = Current();
        if (step.name == "quit") break;
        // Only what belongs to a single step is reset. The finger's place, the gathered calls, the
        // robot and the ball's last z outlive it: `up` lifts the finger where `down` or `move`
        // left it.
        if (m_began < 0) {
            m_began = Time::RealNow();
            m_touched = -1;
            m_isLifted = false;
            m_lastPoints.clear();
        }
        try {
            if (!(this->*ActionOf(step.name))()) return true;
        } catch (const std::exception& error) {
            Fail(error.what());
        }
        ++m_step;
        m_began = -1;
    }
    // True the first time and false from then on. The extra frame lets the check at the top catch
    // a mistake in the last request.
    return !std::exchange(m_isOver, true);
}

void ScriptPlayer::Fail(const std::string& problem) const {
    // After the last step m_step is one past the end, so the last step is named.
    const auto& step = m_script.steps.at(std::min(m_step, m_script.steps.size() - 1));
    throw std::runtime_error(
        fmt::format("{}:{}: {}: {}", m_script.name, step.line, step.text, problem));
}

double ScriptPlayer::Elapsed() const {
    return Time::RealNow() - m_began;
}

// What is thrown here gets its script line in Step. Until the time is up the text is dropped, so
// callers may pass one that isn't final.
bool ScriptPlayer::NotYet(double seconds, const std::string& seen) const {
    if (Elapsed() < seconds) return false;
    throw std::runtime_error(fmt::format("after {} s {}", seconds, seen));
}

/// Scripts count pixels from the top left, as pictures do.
Vec2 ScriptPlayer::Point(size_t word) const {
    // The game counts y from the bottom: on a screen 720 high, "100 200" becomes (100, 520).
    return {Current().Number(word), Screen::Height() - Current().Number(word + 1)};
}

bool ScriptPlayer::Open() {
    m_document = Current().From(0);
    m_stage.open(m_document);
    return true;
}

bool ScriptPlayer::Call() {
    const std::string& entryPoint = Current().words[0];
    if (!HostApplication::CanSend(entryPoint)) {
        return NotYet(SightSeconds, "the view has no such entry point");
    }
    m_host.Send(entryPoint, Current().From(1));
    return true;
}

bool ScriptPlayer::Go() {
    game::SceneType scene{};
    // A wrong name fails at once, since waiting wouldn't mend it.
    if (!FromText(Current().words[0], scene)) {
        throw std::runtime_error("there is no scene " + Current().words[0]);
    }
    game::SceneManager::I()->changeSceneToGame(scene, false,
                                               game::ScreenAnimation::Type::BLACK_FADE);
    return true;
}

bool ScriptPlayer::Wait() {
    return Elapsed() >= Current().Number(0);
}

bool ScriptPlayer::Sleep() {
    // The first pass asks for the delay and isn't done; the next sees that time has passed. This
    // rests on RealNow standing still within a frame.
    if (Elapsed() > 0) return true;  // the long frame has run
    m_stage.sleep(Current().Number(0));
    return false;
}

bool ScriptPlayer::Until() {
    const std::string& method = Current().words[0];
    const std::string text = Current().From(1);
    const auto met = std::ranges::find_if(m_calls, [&](const HostApplication::Call& call) {
        return call.method == method && Mentions(call, text);
    });
    if (met != m_calls.end()) {
        // The calls before the met one go too, so scripts must wait for calls in the order they
        // come. After A, B, C, `until B` leaves only C, and a later `until A` needs a new A. A
        // call made before the step began still counts.
        m_calls.erase(m_calls.begin(), met + 1);
        return true;
    }
    std::vector<std::string> names;
    for (const auto& call : m_calls) {
        if (call.method != "consoleLog") names.push_back(call.method);
    }
    return NotYet(CallSeconds,
                  names.empty() ? "the view made no call"
                                : fmt::format("the view only called {}", fmt::join(names, ", ")));
}

std::string ScriptPlayer::Missing(const std::string& path) const {
    return Elapsed() < SightSeconds ? "" : "it isn't there; there is " + Sight::NamesLike(path);
}

/// Throws while there is nothing to touch, or while it moves.
Vec2 ScriptPlayer::FindTouchPoint() {
    const std::string path = Current().From(0);
    const auto nodes = Sight::Find(path);
    if (nodes.empty()) throw std::runtime_error(Missing(path));
    std::string obstacle;
    for (const Ref<Node>& node : nodes) {
        try {
            const Vec2 point = Sight::TouchPoint(*node);
            // A node has to be found in two passes, less than half a unit apart. The first sight
            // counts as moving, so a finger never comes down in the frame in which its target
            // appears.
            const auto [last, isNew] = m_lastPoints.try_emplace(node.Get(), point);
            const bool rests = !isNew && glm::distance(last->second, point) < 0.5f;
            last->second = point;
            if (!rests) throw std::runtime_error("it still moves");
            return point;
        } catch (const std::runtime_error& error) {
            // One node that can't be touched doesn't rule out the others; if all fail, the first
            // one's reason is told.
            if (obstacle.empty()) obstacle = error.what();
        }
    }
    throw std::runtime_error(obstacle);
}

// Goes through four states over several frames: look for the target, finger down, finger up, done.
// With frames 0.025 s apart the finger is still down after 0.05 s, goes up at 0.075 s, and the
// step ends a frame later, when the game has seen it.
bool ScriptPlayer::Tap() {
    auto& input = World::Get<Input>();
    if (m_isLifted) return true;  // the frame in which it went up has run
    if (m_touched < 0) {
        const auto& words = Current().words;
        const bool isPoint = words.size() == 2 && Current().HasNumber(0) && Current().HasNumber(1);
        try {
            m_finger = isPoint ? Point(0) : FindTouchPoint();
        } catch (const std::runtime_error& obstacle) {
            return NotYet(SightSeconds, obstacle.what());
        }
        input.FingerDown(Finger, m_finger);
        m_touched = Time::RealNow();
    } else if (Time::RealNow() - m_touched > TapSeconds) {
        input.FingerUp(Finger, m_finger);
        m_isLifted = true;
    }
    return false;
}

bool ScriptPlayer::Drag() {
    auto& input = World::Get<Input>();
    // The lower bound keeps a drag of 0 seconds from dividing by zero. For "0 0 100 0 2" the part
    // after 0.5 s is 0.25, so x is 25.
    const float part =
        std::min(1.0f, static_cast<float>(Elapsed()) / std::max(0.001f, Current().Number(4)));
    m_finger = glm::mix(Point(0), Point(2), part);
    // The first pass only puts the finger down, so even the shortest drag takes another frame to
    // move and lift.
    if (m_touched < 0) {
        m_touched = Time::RealNow();
        input.FingerDown(Finger, m_finger);
        return false;
    }
    input.FingerMove(Finger, m_finger);
    if (part == 1) input.FingerUp(Finger, m_finger);
    return part == 1;
}

bool ScriptPlayer::Down() {
    m_finger = Point(0);
    World::Get<Input>().FingerDown(Finger, m_finger);
    return true;
}

bool ScriptPlayer::Move() {
    m_finger = Point(0);
    World::Get<Input>().FingerMove(Finger, m_finger);
    return true;
}

bool ScriptPlayer::Up() {
    World::Get<Input>().FingerUp(Finger, m_finger);
    return true;
}

bool ScriptPlayer::Type() {
    auto& input = World::Get<Input>();
    if (!input.KeyboardWanted()) return NotYet(SightSeconds, "no text input has the focus");
    input.Type(Current().From(0));
    return true;
}

bool ScriptPlayer::See() {
    // The path is a single word here, as the text follows it; `tap` and `gone` take the whole line
    // as a path. Without a text it is enough that the node is there.
    const std::string& path = Current().words[0];
    const std::string text = Current().From(1);
    const auto nodes = Sight::Find(path);
    if (nodes.empty()) return NotYet(SightSeconds, Missing(path));
    std::string seen;
    for (const Ref<Node>& node : nodes) {
        const std::string shown = Sight::TextOf(*node);
        if (shown.find(text) != shown.npos) return true;
        seen += (seen.empty() ? "" : " and ") + fmt::format("\"{}\"", Replace(shown, "\n", " / "));
    }
    return NotYet(SightSeconds, "it shows " + seen);
}

bool ScriptPlayer::Gone() {
    return Sight::Find(Current().From(0)).empty() || NotYet(SightSeconds, "it is still there");
}

/// Pitched balls come along the z axis, to a batter at its origin.
bool ScriptPlayer::Near() {
    const Ref<Node> node = World::Find(Current().From(1));
    const float z = node && node->ActiveInTree() ? node->Position().z : 0;
    // How far the ball has come since the last look; a missing or inactive node counts as z 0.
    const float step = std::exchange(m_lastZ, z) - z;
    if (step > 0 && z > 0) {
        // z / step is the number of frames left, and Delta makes seconds of it. With 0.5 a frame,
        // frames of 0.02 s and a limit of 0.5, a ball at z 20 has 0.8 s left and is far; at z 12
        // it has 0.48 s, and the step is done.
        const bool isFar = z / step * Time::Delta() > Current().Number(0);
        // The one that was here before the step doesn't count.
        if (std::exchange(m_wasFar, isFar) && !isFar) return true;
    }
    return NotYet(CallSeconds,
                  node ? "it didn't come: pitched balls fly to the batter along the z axis"
                       : "there was no such node: batters await /GameLayer/Ball/PitchingBall");
}

bool ScriptPlayer::Shot() {
    m_stage.takePicture(Current().From(0));
    return true;
}

bool ScriptPlayer::WriteLayout() {
    Files::Write(Current().From(0), Layout::Take().Write());
    return true;
}

bool ScriptPlayer::SetFault() {
    m_stage.setFault(Current().words[0], Current().From(1));
    return true;
}

/// The view has gone back to the host when it says so, and when it left its scene for a page.
bool ScriptPlayer::IsVisitOver() {
    const auto hasCalled = [this](std::string_view method) {
        return std::ranges::any_of(m_calls,
                                   [&](const auto& call) { return call.method == method; });
    };
    // Counts frames in a row without a scene, so this has to be called just once a frame. A page
    // alone doesn't end the visit; the scene must also be gone for more than LoadFrames, or a mere
    // change of scenes would do.
    m_emptyFrames = World::FindTag("SceneRoot") ? 0 : m_emptyFrames + 1;
    return hasCalled("closeGameViewComplete") || hasCalled("openGameViewFailed") ||
           (hasCalled("showWebViewFromJson") && m_emptyFrames > LoadFrames);
}

/// A restless robot plays on, whatever comes: a visit that ends begins again.
bool ScriptPlayer::Romp() {
    if (!m_robot) {
        m_robot.emplace(static_cast<unsigned>(Current().Number(1)),
                        [this] { m_host.Send("PushedBackButton", ""); });
    }
    if (!m_host.WebView().empty()) m_host.CloseWebView();
    if (IsVisitOver()) {
        // Otherwise the same closing call would end the new visit at once.
        m_calls.clear();
        m_stage.open(m_document);
    }
    m_robot->Step(Elapsed());
    if (Elapsed() < Current().Number(0)) return false;
    // The robot may stop in the middle of a touch, which would reach into the next step.
    World::Get<Input>().LiftFingers();
    m_robot.reset();
    return true;
}

bool ScriptPlayer::PlayAlone() {
    // A second number asks for the restless robot, which succeeds when its time is up. Without one
    // the visit must end within the time, or the step fails.
    if (Current().HasNumber(1)) return Romp();
    if (IsVisitOver()) {
        // The end of this visit mustn't end the next `robot` step. A later `until` can't find
        // calls from before this point either.
        m_calls.clear();
        m_robot.reset();
        return true;
    }
    const double seconds = Current().Number(0);
    if (!m_robot) m_robot.emplace(seconds * 0.6);
    if (!m_host.WebView().empty()) m_host.CloseWebView();
    m_robot->Step(Elapsed());
    return NotYet(seconds, "the visit goes on: " + m_robot->Reachable());
}

}  // namespace host
