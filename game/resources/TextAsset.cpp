/*
 * Sets up the loader that turns .json and .txt files into TextAssets; an unreadable file gives an
 * empty text.
 */
#include "game/resources/TextAsset.h"

#include "engine/core/Resources.h"
#include "engine/files/Files.h"

namespace game {

namespace {

const engine::AssetLoader<TextAsset> s_loader{
    {".json", ".txt"}, [](const std::filesystem::path& file) {
        auto asset = std::make_unique<TextAsset>();
        asset->text = engine::Files::Read(file).value_or("");
        return asset;
    }};

}  // namespace

}  // namespace game
