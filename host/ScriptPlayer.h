#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "host/HostApplication.h"
#include "host/PlayScript.h"
#include "host/Robot.h"

namespace host {

/// Plays a script on the running game, as a player and a host application would.
class ScriptPlayer {
public:
    static constexpr double CallSeconds = 60;   // until the view makes a call
    static constexpr double SightSeconds = 10;  // until something is seen, or can be touched
    static constexpr double TapSeconds = 0.06;  // between down and up, at least

    /// What steps do beside the game.
    struct Stage {
        std::function<void(const std::string& name)> open;  // throws if there is no such file
        std::function<void(const std::string& name, const std::string& path)> setFault;
        std::function<void(const std::string& file)> takePicture;
        std::function<void(float seconds)> sleep;  // the next frame comes so much later
        std::function<std::string()> takeMistake;  // of the game, as its server found; or empty
    };

    ScriptPlayer(PlayScript script, HostApplication& host, Stage stage);

    /// Goes on after each frame. False a frame after the script's end, when the last request has
    /// been answered. Throws std::runtime_error that says in one line which step failed, what it
    /// expected and what was seen, or which mistake the game server has reported.
    bool Step();

private:
    using Action = bool (ScriptPlayer::*)();  // true when the step is done
    static Action ActionOf(const std::string& name);

    bool Open();
    bool Call();
    bool Go();
    bool Wait();
    bool Sleep();
    bool Until();
    bool Tap();
    bool Drag();
    bool Down();
    bool Move();
    bool Up();
    bool Type();
    bool See();
    bool Gone();
    bool Near();
    bool Shot();
    bool WriteLayout();
    bool SetFault();
    bool PlayAlone();
    bool Romp();
    bool IsVisitOver();

    const PlayScript::Step& Current() const { return m_script.steps[m_step]; }
    [[noreturn]] void Fail(const std::string& problem) const;  // in this step, or the last one
    double Elapsed() const;                                    // since the step began
    engine::Vec2 Point(size_t word) const;
    /// A step that isn't done yet: false, or an error once its time is up.
    bool NotYet(double seconds, const std::string& seen) const;
    /// What is there in its place. Only once the step fails: looking for that takes long.
    std::string Missing(const std::string& path) const;
    engine::Vec2 FindTouchPoint();

    PlayScript m_script;
    HostApplication& m_host;
    Stage m_stage;

    size_t m_step = 0;
    bool m_isOver = false;
    double m_began = -1;       // the step; below 0: not yet
    double m_touched = -1;     // when the finger came down in this step; below 0: not yet
    bool m_isLifted = false;   // it went up again
    engine::Vec2 m_finger{0};  // where it is, or was
    std::map<const engine::Node*, engine::Vec2> m_lastPoints;  // of what this step may touch
    float m_lastZ = 0;                                         // of a pitched ball
    bool m_wasFar = false;                                     // it hadn't come near yet
    std::string m_document;                                    // the last one opened
    std::optional<Robot> m_robot;
    int m_emptyFrames = 0;                       // the robot has seen no scene for so long
    std::vector<HostApplication::Call> m_calls;  // since the last `until` was met
};

}  // namespace host
