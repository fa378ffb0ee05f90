/*
 * The command line program. It either packs all atlases or draws a sheet of some drawings as a
 * PNG. To pack, it holds a lock on content/packed, lets threads work through the atlases, writes
 * the table of textures, deletes what no atlas accounts for, and last sets the time of the file
 * done, by which a build can tell what is newer. Errors travel as exceptions up to main, except in
 * the threads, which must catch their own.
 */
#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>

#include <atomic>
#include <mutex>
#include <set>
#include <span>
#include <thread>

#include "engine/core/Text.h"
#include "engine/files/Files.h"
#include "tools/art/AtlasFolder.h"
#include "tools/art/Sheet.h"

using engine::Files;

namespace {

// Relative, so the program has to be started in the folder that holds content.
const std::filesystem::path Content = "content", Packed = Content / "packed";

const char* const Help = R"(pack_art [--depfile FILE]    packs content/art into content/packed
pack_art sheet FILE WHAT...  a PNG that shows atlases ("ui/Skin") and drawings (files)
)";

/// Several builds of one work tree share what is packed.
class Lock {
public:
    Lock() {
        std::filesystem::create_directories(Packed);
        // Closed in programs that are started meanwhile, such as rsvg-convert: an inherited copy
        // would hold the lock for as long as they run.
        m_file = open((Packed / ".lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0644);
        // Waits until no other process has it.
        flock(m_file, LOCK_EX);
    }
    // Closing the file gives the lock back, so this also happens when an exception ends the
    // packing.
    ~Lock() { close(m_file); }
    Lock(const Lock&) = delete;

private:
    int m_file;
};

/// The table of game/resources/AtlasTextures.h.
std::filesystem::path WriteTextureTable(const std::vector<std::string>& atlases) {
    const auto file = Packed / "resources/tables/AtlasTextures.xml";
    std::string text = "<AtlasTextures><m_Rows>\n";
    for (const std::string& atlas : atlases) {
        // Taken as a path only to split it: "batting/Batting" gives the bundle batting and the
        // texture Batting.
        const std::filesystem::path source = art::AtlasFolder(Content, atlas).Bundle();
        if (source.empty()) continue;
        text += fmt::format("    <item atlas=\"{}\" bundle=\"{}\" texture=\"{}\"/>\n", atlas,
                            source.parent_path().string(), source.filename().string());
    }
    text += "</m_Rows></AtlasTextures>\n";
    // A table that is the same already isn't written, which keeps its time for whatever compares
    // it.
    if (Files::Read(file) != text && !Files::Write(file, text)) {
        throw std::runtime_error("can't write " + file.string());
    }
    return file;
}

/// All atlases, as many at a time as there are processors. Answers whether each of them is sound.
bool PackAll(const std::vector<std::string>& atlases, std::set<std::filesystem::path>& outputs) {
    std::mutex mutex;
    std::atomic<size_t> next = 0;
    std::atomic<bool> good = true;
    const auto work = [&] {
        // Each index is handed out once, so no two threads pack the same atlas, and a quick one
        // simply takes more of them.
        for (size_t i = next++; i < atlases.size(); i = next++) {
            std::string line;
            try {
                const art::AtlasFolder folder(Content, atlases[i]);
                {
                    // Guards outputs. It is given back before Pack, or the atlases would be packed
                    // one after another.
                    const std::lock_guard lock(mutex);
                    for (const auto& output : folder.Outputs()) {
                        // False when the path is there already. Two atlases with one output would
                        // overwrite each other, depending on which is later.
                        if (outputs.insert(output).second) continue;
                        throw std::runtime_error(
                            fmt::format("content/art/{}: another atlas is packed into {}, too",
                                        atlases[i], output.string()));
                    }
                }
                if (folder.Pack()) line = fmt::format("Packed {}\n", atlases[i]);
            } catch (const std::exception& error) {
                // The other atlases go on, so that one run shows the errors of all. An exception
                // that left the thread would end the program.
                good = false;
                line = fmt::format("{}\n", error.what());
            }
            fmt::print("{}", line);
        }
    };
    std::vector<std::jthread> workers;
    const size_t count = std::min<size_t>(std::thread::hardware_concurrency(), atlases.size());
    for (size_t i = 0; i < count; ++i) workers.emplace_back(work);
    // Joins the threads. Only then are good and outputs final, and the locals they use can go.
    workers.clear();
    return good;
}

// Takes the paths as they are spelled, so outputs must start with Packed as well. It needs all of
// them: a file missing from the set is deleted.
void DeleteOthers(const std::set<std::filesystem::path>& outputs) {
    for (const char* folder : {"resources", "bundles"}) {
        if (!Files::Exists(Packed / folder)) continue;
        // Collected first, as deleting files while walking through their folders could confuse the
        // iterator.
        std::vector<std::filesystem::path> others;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(Packed / folder)) {
            if (entry.is_regular_file() && !outputs.contains(entry.path()))
                others.push_back(entry.path());
        }
        for (const auto& file : others) Files::Delete(file);
    }
}

/// Tells the build on which files and folders the outcome depends. A folder changes when something
/// comes or goes in it.
void WriteDependencies(const std::string& file) {
    // In the rules of a makefile, a space would end the path. Absolute paths hold wherever the
    // build runs.
    const auto escaped = [](const std::filesystem::path& path) {
        return engine::Replace(std::filesystem::absolute(path).string(), " ", "\\ ");
    };
    std::string text = escaped(Packed / "done") + ": " + escaped(Content / "colours.xml");
    text += " " + escaped(Content / "art");
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Content / "art")) {
        text += " \\\n " + escaped(entry.path());
    }
    Files::Write(file, text + "\n");
}

int Pack(const std::string& dependencies) {
    const Lock lock;
    // Taken before anything is read: a drawing saved while this runs is then newer than done, even
    // if its old state was packed.
    const auto start = std::filesystem::file_time_type::clock::now();
    if (!dependencies.empty()) WriteDependencies(dependencies);
    std::set<std::filesystem::path> outputs;
    const auto atlases = art::AtlasFolder::List(Content);
    // Ends before DeleteOthers, because an atlas that failed may not have named its outputs, and
    // its earlier ones would be lost. The file done keeps its old time, so the next build tries
    // again.
    if (!PackAll(atlases, outputs)) return 1;
    // The table lies in resources, too, and DeleteOthers would remove it if it weren't among the
    // outputs.
    outputs.insert(WriteTextureTable(atlases));
    DeleteOthers(outputs);
    if (!Files::Write(Packed / "done", "")) return 1;
    std::filesystem::last_write_time(Packed / "done", start);  // what changed since is packed next
    return 0;
}

int DrawSheet(const std::string& file, std::span<const std::string> shown) {
    const art::Words colours = art::ReadColours(Content);
    std::vector<art::Drawing> drawings;
    for (const std::string& name : shown) {
        std::filesystem::path path = name;
        // The table is no drawing; Drawing::Read finds it again from the SVG beside it.
        if (path.extension() == ".csv") path.replace_extension(".svg");
        // A file goes before an atlas of the same name.
        const bool isFile = std::filesystem::is_regular_file(path);
        if (!isFile && !std::filesystem::is_directory(Content / "art" / name)) {
            throw std::runtime_error(fmt::format("no drawing and no folder content/art/{}", name));
        }
        std::ranges::move(
            isFile ? art::Drawing::Read(path, colours) : art::AtlasFolder(Content, name).Drawings(),
            std::back_inserter(drawings));
    }
    // Made absolute first, since a bare file name has no parent path to create.
    std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
    art::DrawSheet(drawings, colours).SavePng(file);
    fmt::print("{}: {} sprites\n", file, drawings.size());
    return 0;
}

}  // namespace

int main(int count, char** values) {
    const std::vector<std::string> arguments(values + 1, values + count);
    try {
        if (arguments.empty()) return Pack("");
        if (arguments.size() == 2 && arguments[0] == "--depfile") return Pack(arguments[1]);
        if (arguments.size() > 2 && arguments[0] == "sheet") {
            return DrawSheet(arguments[1], std::span(arguments).subspan(2));
        }
        // Whatever fits no form above gets the help, but counts as a failure unless it was asked
        // for.
        fmt::print("{}", Help);
        return arguments[0] == "--help" ? 0 : 1;
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
}
