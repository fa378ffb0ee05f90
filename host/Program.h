#pragma once

#include <memory>

#include "host/Options.h"

namespace host {

/// The game view on this machine, with everything that surrounds it on a phone.
class Program {
public:
    explicit Program(Options options);
    ~Program();

    /// Until the window closes or the script ends. The program's exit code.
    int Run();

private:
    struct State;
    std::unique_ptr<State> m_state;
};

}  // namespace host
