/*
 * Finds the boot documents in the samples folder and completes them. List groups the files of
 * boot/ by the screen that ScreenOf finds for each, then goes through the game's areas to put them
 * in order; Screens filters that list. Read turns a name into a full text: Complete lays the
 * document over its screen's names and the result over boot.json, both times with the merge in
 * WriteBoth. The folder is read anew at each call, so changed files count at once.
 */
#include "host/BootDocuments.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <stdexcept>

#include "engine/core/World.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "host/SceneAreas.h"

using namespace engine;
using game::SceneType;

namespace host {

namespace {

std::string SceneOf(SceneType type) {
    return std::string(game::SceneManager::InfoOf(type).sceneFileName);
}

bool IsBuilt(SceneType type) {
    return World::SceneExists(SceneOf(type));
}

bool IsObject(const JsonValue* value) {
    return value && value->kind == JsonValue::Kind::Object;
}

/// The screen that a document's situation names or, without one, its own name.
std::optional<SceneType> ScreenOf(std::string_view name, const std::string& text) {
    const auto document = JsonDocument::Parse(text);
    const JsonValue* const situation =
        document && IsObject(&document->Root()) ? document->Root().Find("situation") : nullptr;
    // A situation replaces the name even if it is no known screen; the file then belongs to none.
    // The name now points into the document, which lives until the function returns.
    if (situation && situation->kind == JsonValue::Kind::Text) name = situation->Text();
    SceneType type{};
    const bool isScreen =
        FromText(name, type) && type != SceneType::Undefined && type != SceneType::MAX;
    return isScreen ? std::optional(type) : std::nullopt;
}

/// The members of both. Where both have one, that of `special` counts.
void WriteBoth(JsonWriter& writer, const JsonValue& common, const JsonValue& special) {
    // Only objects are merged. Anything else, lists included, is replaced whole: [1, 2] and [3]
    // give [3].
    if (!IsObject(&common) || !IsObject(&special)) {
        writer.Value(special);
        return;
    }
    writer.BeginObject();
    for (uint32_t i = 0; i < common.size; ++i) {
        const auto& [key, value] = common.members[i];
        const JsonValue* const own = special.Find(key.Text());
        writer.Key(key.Text());
        // Goes down into nested objects: {"a": 1, "b": {"c": 2, "d": 3}} with {"b": {"c": 4}}
        // gives {"a": 1, "b": {"c": 4, "d": 3}}. A member that only the common one has is merged
        // with itself, which leaves it as it is.
        WriteBoth(writer, value, own ? *own : value);
    }
    for (uint32_t i = 0; i < special.size; ++i) {
        const auto& [key, value] = special.members[i];
        if (!common.Find(key.Text())) writer.Key(key.Text()).Value(value);
    }
    writer.EndObject();
}

std::string Both(const std::string& common, const std::string& special) {
    const auto first = JsonDocument::Parse(common);
    const auto second = JsonDocument::Parse(special);
    // A text that can't be parsed isn't merged; the special one is passed on unchanged, with any
    // mistake still in it.
    if (!first || !second) return special;
    JsonWriter writer;
    WriteBoth(writer, first->Root(), second->Root());
    return writer.Take();
}

}  // namespace

std::vector<std::string> BootDocuments::Screens() const {
    std::vector<std::string> screens;
    for (const Entry& entry : List()) {
        game::SceneType type{};  // the others are variants of a screen
        if (engine::FromText(entry.name, type)) screens.push_back(entry.name);
    }
    return screens;
}

std::vector<BootDocuments::Entry> BootDocuments::List() const {
    std::map<std::optional<SceneType>, std::vector<std::string>> special;
    for (const auto& file : Files::List(m_samples / "boot")) {
        if (file.extension() != ".json") continue;
        const std::string name = file.stem();
        // A file that can't be read counts as empty text and is sorted by its name alone.
        special[ScreenOf(name, Files::Read(file).value_or(""))].push_back(name);
    }
    std::vector<Entry> entries;
    const auto add = [&](const std::string& name, std::string_view area,
                         const std::string& variantOf = "") {
        // The first entry of a name wins. The screen is added before its files, so a file named
        // like the screen doesn't appear as its own variant, and a scene in two areas is listed
        // under the first.
        if (std::ranges::count(entries, name, &Entry::name)) return;
        entries.push_back({name, std::string(area), variantOf});
    };
    for (const SceneArea& area : SceneArea::All()) {
        for (const SceneType scene : area.scenes) {
            if (!IsBuilt(scene)) continue;
            add(ToText(scene), area.name);
            for (const std::string& name : special[scene]) add(name, area.name, ToText(scene));
        }
    }
    // Files that belong to no screen come last. Those of a screen that isn't built, or that no
    // area has, are left out.
    for (const std::string& name : special[std::nullopt]) add(name, "samples/boot");
    return entries;
}

BootDocuments::Document BootDocuments::Read(const std::string& name) const {
    const std::filesystem::path boot = m_samples / "boot";
    const auto file = boot / (name + ".json");
    const auto special = Files::Read(file);
    const auto screen = ScreenOf(name, special.value_or("{}"));
    // Checked before anything is returned, so a file in boot/ for such a screen fails too.
    if (screen && !IsBuilt(*screen)) {
        throw std::runtime_error(
            fmt::format("{} isn't built yet: there is no scene {}", name, SceneOf(*screen)));
    }
    // A screen needs no file of its own: it is completed from an empty object, and the path is
    // then where its file would be.
    if (special || screen) return {Complete(screen, special.value_or("{}")), file};
    // The samples folder goes before the path as given. The error code keeps a path that can't be
    // examined from throwing, so the search goes on.
    for (const std::filesystem::path& other : {m_samples / name, std::filesystem::path(name)}) {
        std::error_code unreadable;
        if (!std::filesystem::is_regular_file(other, unreadable)) continue;
        if (const auto text = Files::Read(other)) return {*text, other};
    }
    throw std::runtime_error(
        fmt::format("no boot document {}: it is no screen, and not in {}", name, boot.string()));
}

std::string BootDocuments::Complete(std::optional<SceneType> screen, std::string special) const {
    if (screen) {
        JsonWriter names;
        names.BeginObject().Key("scene").Value(SceneOf(*screen));
        names.Key("situation").Value(ToText(*screen)).EndObject();
        // The document lies over the names, so it may state another scene than its screen's. Both
        // then lie over boot.json, which is the weakest and may be absent.
        special = Both(names.Take(), special);
    }
    return Both(Files::Read(m_samples / "boot.json").value_or("{}"), special);
}

}  // namespace host
