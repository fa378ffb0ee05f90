#pragma once

#include "game/pennant/PennantData.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// Base of the season's top screens. There is one for each kind of season.
class PennantTopUIBase : public UtilUIBase {
public:
    /// After each reply. The record stays, and the next reply is read into it.
    virtual void Show(PennantData& data) = 0;
    virtual void Hide() = 0;

    /// The player is being told what has happened since his last visit.
    virtual bool HasNews() const { return m_welcome.Running(); }

protected:
    /// Tells it, in place of what is left of the last time.
    void StartWelcome(Routine welcome) {
        m_welcome.Stop();
        m_welcome = StartRoutine(std::move(welcome));
    }

private:
    RoutineHandle m_welcome;
};

}  // namespace game
