/*
 * Collects mistakes from many sources into one list and prints it at the end. CheckFiles leads: it
 * tests the shared names and stops there if they fail, then lists the XML files and sorts the
 * assets by kind. Pictures are decoded in a second thread while scenes and samples are checked in
 * the first, and their mistakes join the list last. The helpers return mistakes as text;
 * exceptions from the picture, sound and script loaders become lines as well, so one broken file
 * doesn't hide the next.
 */
#include "host/Check.h"

#include <fmt/format.h>

#include <array>
#include <future>
#include <map>
#include <pugixml.hpp>
#include <set>

#include "engine/core/Colours.h"
#include "engine/core/Layers.h"
#include "engine/core/Log.h"
#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"
#include "engine/files/BundleCache.h"
#include "engine/files/Files.h"
#include "engine/graphics/Texture.h"
#include "engine/sound/AudioClip.h"
#include "engine/text/Font.h"
#include "game/resources/TextAsset.h"
#include "host/Files.h"
#include "host/HostSettings.h"
#include "host/PlayScript.h"
#include "host/SampleImages.h"
#include "host/SampleReplies.h"
#include "toolkit/Panel.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

using namespace engine;

namespace host {

namespace {

/// The templates that others copy.
std::set<std::string> FindCopied(const std::vector<std::filesystem::path>& files) {
    // A plain text search, so it also works on a file that is no sound XML. The leading space
    // keeps out attributes whose names merely end with "copy".
    constexpr std::string_view mark = " copy=\"";
    std::set<std::string> copied;
    for (const auto& file : files) {
        const std::string text = Files::Read(file).value_or("");
        for (size_t at = text.find(mark); at != text.npos; at = text.find(mark, at)) {
            at += mark.size();
            // From behind the opening quote up to the closing one: copy="ui/button" gives
            // ui/button.
            copied.insert(text.substr(at, text.find('"', at) - at));
        }
    }
    return copied;
}

/// A panel that nobody sees: the one around it draws over it.
std::string JudgePanel(const Component& component) {
    const auto* panel = dynamic_cast<const toolkit::Panel*>(&component);
    if (panel && panel->Get<toolkit::ScrollView>()) return {};  // it raises its panel
    // The search starts at the parent, since the panel is to be compared with another one around
    // it.
    const Ref<Node> above = panel ? panel->Owner().Parent() : nullptr;
    const auto around = above ? above->GetAbove<toolkit::Panel>() : nullptr;
    // Pairs compare the sorting order first, and the depth only when the orders are equal. Order
    // 0, depth 3 inside order 0, depth 5 is a mistake; order 1, depth 0 inside the same panel is
    // not. Equal pairs pass.
    if (!around || std::pair(panel->sortingOrder, panel->depth) >=
                       std::pair(around->sortingOrder, around->depth)) {
        return {};
    }
    return fmt::format("lies below the panel around it: its depth is {}, that of {} is {}",
                       panel->depth, around->Owner().Name(), around->depth);
}

/// A sprite that nobody has drawn. Each is named once.
std::string JudgeSprite(const Component& component,
                        std::set<std::pair<std::string, std::string>>& named) {
    const auto* view = dynamic_cast<const toolkit::SpriteView*>(&component);
    if (!view || !view->GetAtlas() || view->Sprite().empty()) return {};
    const toolkit::Atlas& atlas = *view->GetAtlas();
    // The order matters: only a sprite that the atlas lacks gets into the set, and a second view
    // with the same atlas and sprite finds it there and stays quiet.
    if (atlas.Find(view->Sprite()) || !named.emplace(atlas.Name(), view->Sprite()).second) {
        return {};
    }
    return fmt::format("shows the sprite {} of the atlas {}, which nobody has drawn",
                       view->Sprite(), atlas.Name());
}

// Takes the surroundings by value, so the neighbours of one bundle don't reach the next file.
std::vector<std::string> CheckFile(const std::filesystem::path& file,
                                   SceneFile::Surroundings around) {
    const auto inside = file.lexically_relative(Resources::Folder());
    if (*inside.begin() != "bundles") return SceneFile::Check(file, around);
    // The second part of the path names the bundle: bundles/shop/door.xml belongs to bundles/shop.
    // It stays loaded until the check is over.
    Bundle bundle(Resources::Folder() / "bundles" / *std::next(inside.begin()));
    around.neighbours = bundle.Neighbours();
    auto problems = SceneFile::Check(file, around);
    bundle.Unload();
    return problems;
}

/// All scenes use these names: one mistake there would be named in each of them.
std::vector<std::string> CheckNames() {
    std::vector<std::string> problems;
    // The listener writes to a local list, so it has to be removed before this returns.
    const int listener =
        Log::Listen([&](const LogEvent& event) { problems.push_back(event.message); });
    // The results are dropped: only what gets logged during these calls counts.
    Colours::Find("");
    Layers::Find("UI");
    Log::Remove(listener);
    return problems;
}

/// A drawing without its outer element. With a mistake in it no card is drawn.
void CheckDrawing(const std::filesystem::path& file) {
    const std::string text = Files::Read(file).value_or("");
    pugi::xml_document document;
    // Without parse_fragment, pugixml would refuse text that has no element at the top level.
    const auto read =
        document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_fragment);
    if (read) return;
    throw std::runtime_error(
        fmt::format("{}:{}: {}", file.string(), LineAt(text, read.offset), read.description()));
}

/// What people bring from other programs, without what those keep beside it.
std::vector<std::filesystem::path> OtherFilesBelow(const std::filesystem::path& folder) {
    auto files = FilesBelow(folder);
    // XML files below the resources and bundles are in the list that CheckFiles makes itself.
    std::erase_if(files, [](const auto& file) {
        const std::string name = file.filename();
        return name.ends_with(".xml") || name.starts_with('.') || name.ends_with('~');
    });
    return files;
}

/// In any thread.
std::vector<std::string> CheckPictures(const std::vector<std::filesystem::path>& files) {
    std::vector<std::string> problems;
    for (const auto& file : files) {
        try {
            // Sample images come here straight from their folder, so their endings are tested
            // here. Those from CheckAssets have passed this test already.
            if (!Resources::CanRead(typeid(Texture), file)) {
                throw std::runtime_error("nobody asks for it: pictures end with .png or .jpg");
            }
            // The picture itself is dropped: decoding it is the test, and a failure arrives as an
            // exception.
            Picture::Load(file);
        } catch (const std::exception& error) {
            problems.push_back(fmt::format("{}: {}", file.string(), error.what()));
        }
    }
    return problems;
}

/// Moves the pictures to a list of their own. The rest has to be sound, and nothing may stand in
/// the place of another.
std::vector<std::string> CheckAssets(const std::vector<std::filesystem::path>& files,
                                     std::vector<std::filesystem::path>& pictures) {
    const std::array kinds{&typeid(Texture), &typeid(AudioClip), &typeid(Font),
                           &typeid(game::TextAsset)};
    std::vector<std::string> problems;
    // The key is the kind and the path without its ending. So door.png and door.jpg in one folder
    // clash, while door.png and door.ogg may stand side by side.
    std::map<std::pair<const std::type_info*, std::filesystem::path>, std::string> known;
    for (const auto& file : files) {
        const auto kind = std::ranges::find_if(
            kinds, [&](const auto* type) { return Resources::CanRead(*type, file); });
        try {
            // Has to come before anything uses *kind, which points at nothing here.
            if (kind == kinds.end()) {
                throw std::runtime_error(
                    "nobody reads it: pictures end with .png or .jpg, sounds "
                    "with .ogg or .wav, fonts with .ttf or .otf");
            }
            const auto name = file.parent_path() / file.stem();
            // An entry that exists is left alone, so `first` is then the earlier file, which the
            // message names.
            const auto [first, isNew] = known.emplace(std::pair(*kind, name), file);
            if (!isNew) throw std::runtime_error(first->second + " has the same name: keep one");
            // Only listed here, as decoding is left to CheckPictures in its own thread. Other
            // kinds are read at once.
            if (*kind == &typeid(Texture))
                pictures.push_back(file);
            else
                Resources::Read(**kind, file);
        } catch (const std::exception& error) {
            problems.push_back(fmt::format("{}: {}", file.string(), error.what()));
        }
    }
    return problems;
}

}  // namespace

int CheckFiles(const std::filesystem::path& samples) {
    const World world;
    // Templates log their mistakes when a scene loads them. They are checked on their own as well.
    Log::SetPrinted(static_cast<LogLevel>(static_cast<int>(LogLevel::Exception) + 1));
    // Ends the run before any scene is read.
    if (const auto problems = CheckNames(); !problems.empty()) {
        fmt::print("{}\n", fmt::join(problems, "\n"));
        return 1;
    }
    std::vector<std::filesystem::path> files;
    for (const char* folder : {"scenes", "resources", "bundles"}) {
        std::ranges::copy_if(FilesBelow(Resources::Folder() / folder), std::back_inserter(files),
                             [](const auto& file) { return file.extension() == ".xml"; });
    }
    // Needs the whole list before the first check, since a template may be copied by a file that
    // comes after it.
    const std::set<std::string> copied = FindCopied(files);
    // Lives as long as the run, so a missing sprite is named once over all files, not once in
    // each.
    std::set<std::pair<std::string, std::string>> missingSprites;
    SceneFile::Surroundings around;
    around.judge = [&](const Component& component) {
        // JudgePanel has nothing to say about components that aren't panels, so sprite views get
        // through to JudgeSprite.
        const std::string fault = JudgePanel(component);
        return fault.empty() ? JudgeSprite(component, missingSprites) : fault;
    };
    std::vector<std::string> problems;
    auto pictures = OtherFilesBelow(samples / "images");
    for (const char* folder : {"resources", "bundles"}) {
        std::ranges::move(CheckAssets(OtherFilesBelow(Resources::Folder() / folder), pictures),
                          std::back_inserter(problems));
    }
    // Starts only now, when both calls of CheckAssets have added their pictures. The list moves to
    // the thread and is not to be used here afterwards.
    auto brokenPictures = std::async(std::launch::async, CheckPictures, std::move(pictures));
    for (const auto& file : files) {
        const auto path = file.lexically_relative(Resources::Folder() / "resources");
        // Templates are named by their path below resources, without the ending:
        // resources/ui/button.xml is looked up as ui/button. Set anew for each file.
        around.isCopied = copied.contains(std::filesystem::path(path).replace_extension().string());
        std::ranges::move(CheckFile(file, around), std::back_inserter(problems));
    }
    std::ranges::move(SampleReplies::Check(samples), std::back_inserter(problems));
    // For loaders that throw: each call adds at most one exception to the list, and the checks
    // after it still run.
    const auto check = [&](auto load) {
        try {
            load();
        } catch (const std::exception& error) {
            problems.emplace_back(error.what());
        }
    };
    check([&] { HostSettings::Load(samples); });
    // Mistakes can come both ways here, as a returned list or as an exception.
    check([&] {
        std::ranges::move(SampleImages(samples, Resources::Folder()).CheckBundles(),
                          std::back_inserter(problems));
    });
    for (const auto& file : FilesBelow(samples / "scripts")) check([&] { PlayScript::Load(file); });
    for (const auto& file : FilesBelow(samples / "cards")) {
        if (file.extension() == ".svg") check([&] { CheckDrawing(file); });
    }
    // Waits until the thread is done, so the tally below includes the pictures.
    std::ranges::move(brokenPictures.get(), std::back_inserter(problems));
    for (const std::string& problem : problems) fmt::print("{}\n", problem);
    // The first number counts the XML files alone, while the mistakes are those of assets and
    // samples too.
    fmt::print("{} scenes, templates and tables, {} mistakes\n", files.size(), problems.size());
    return problems.empty() ? 0 : 1;
}

}  // namespace host
