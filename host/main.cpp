/*
 * Picks what to run by the first argument, hands over the rest, and makes the result the exit
 * code. Whatever matches no case goes to Options::Read and runs as a Program. Standard exceptions
 * thrown on the way end in one handler, which prints the message to stderr and returns 1.
 */
#include <fmt/format.h>

#include <cstdlib>

#include "host/Check.h"
#include "host/Options.h"
#include "host/Program.h"
#include "host/Romp.h"
#include "host/Scaffold.h"
#include "host/Tour.h"
#include "host/Trial.h"

namespace {

int Check(const std::vector<std::string>& arguments) {
    if (arguments.size() == 1) return host::CheckFiles("samples");
    if (arguments.size() == 3 && arguments[1] == "--samples") return host::CheckFiles(arguments[2]);
    throw std::runtime_error("check takes nothing but --samples DIR");
}

}  // namespace

// A TZ that the user has set stays, as setenv is told not to overwrite.
int main(int count, char** values) {
    // Without it, each conversion to local time asks the file system.
    setenv("TZ", ":/etc/localtime", 0);
    const std::vector<std::string> arguments(values + 1, values + count);
    try {
        if (!arguments.empty() && arguments[0] == "check") return Check(arguments);
        // With another number of arguments this falls through to Options::Read, whereas Check
        // throws.
        if (arguments.size() == 2 && arguments[0] == "scaffold") {
            fmt::print("{}", host::Scaffold(arguments[1]));
            return 0;
        }
        if (arguments.size() == 2 && arguments[0] == "trial") return host::Trial::Run(arguments[1]);
        if (!arguments.empty() && arguments[0] == "tour") {
            // "tour out --x" gives the folder out and the rest --x. "tour --x" gives an empty
            // folder name and keeps --x, since hasFolder adds 1 or 0 to the start.
            const bool hasFolder = arguments.size() > 1 && !arguments[1].starts_with('-');
            return host::Tour::Run(hasFolder ? arguments[1] : "",
                                   {arguments.begin() + 1 + hasFolder, arguments.end()});
        }
        if (!arguments.empty() && arguments[0] == "romp" && arguments.size() <= 3) {
            return host::Romp::Run(arguments.size() > 1 ? host::Options::ReadSeed(arguments[1]) : 1,
                                   arguments.size() > 2 ? arguments[2] : "");
        }
        if (!arguments.empty() && (arguments[0] == "--help" || arguments[0] == "-h")) {
            fmt::print("{}", host::Options::Help);
            return 0;
        }
        host::Program(host::Options::Read(arguments)).Run();
        return 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}
