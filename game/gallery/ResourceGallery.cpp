/*
 * Tries out pictures and sounds. At the start the sound bundles are requested, the lists of music
 * and effects are joined into one, and the pictures are loaded. Presses come in by the name of the
 * node: three names are commands, and any other is taken as the key of a sound. The message label
 * is shared, so pictures and sounds overwrite each other's text.
 */
#include <algorithm>

#include "game/app/App.h"
#include "game/app/Native.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/ImageCache.h"
#include "game/resources/SoundManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"

namespace game {

/// Pictures of the image server, and a list of every sound to listen to.
class ResourceGallery : public UtilUIBase {
public:
    void OnBegin() override {
        const auto& bundles = AssetBundleManager::order();
        bundles->createDownloadList(
            R"({"bundles":[{"name":"SOUND_SE","version":1},{"name":"SOUND_BGM","version":1}]})");
        // All three callbacks are empty: nothing here waits for the bundles, and the list below is
        // filled from the sound lists alone.
        bundles->load([](const std::string&) {}, [](float) {}, [](bool) {});
        const auto& sounds = App::Sound();
        std::vector<SoundList::InnerClass> all;
        for (const auto& list : {sounds->MusicList(), sounds->EffectList()}) {
            all.insert(all.end(), list->Param().begin(), list->Param().end());
        }
        m_list->Show(std::move(all), [](Node& row, const SoundList::InnerClass& sound) {
            // The row carries the key as its name, and OnClickMisc reads it back from there to
            // know what to play. A row named otherwise would play nothing useful.
            row.SetName(sound.SoundKey());
            SetText(row, "Title", sound.SoundKey());
            SetText(row, "Detail", sound.AssetPath());
            SetText(row, "Value", fmt::format("{}", sound.Volume()));
        });
        ShowPictures();
    }

    void OnClickMisc(const Ref<Node>& obj) override {
        if (obj->Name() == "Reload") return ShowPictures();
        if (obj->Name() == "Newer") return AnnounceNewer();
        if (obj->Name() == "Stop") return void(App::Sound()->StopBGM("", 1));
        const std::string& key = obj->Name();
        // The key alone tells how to play: one listed as BGM goes out as music, everything else as
        // an effect.
        if (App::Sound()->IsGameSound(key, SoundList::SOUND_TYPE::BGM))
            App::Sound()->PlayBGMById(key);
        else
            App::Sound()->PlaySE(key);
        // Asked after the start, so that a key that is not playing is reported instead of named
        // with a note.
        m_message->SetText(App::Sound()->CheckPlay(key) ? "♪ " + key : "音が出ません");
    }

    FIELDS(m_pictures, m_list, m_message)

private:
    // Matched to m_pictures by index. The loop in ShowPictures runs over the pictures, so the
    // scene may hold at most these six.
    static constexpr const char* Paths[] = {
        "img/thumb/2301/07/930.jpg?p=3",  "img/card/2301/07/930.jpg?p=3",
        "img/noframe/2301/05/12.png?p=1", "img/item/4.jpg",
        "img/team/uniform/7.png",         "img/nowhere.txt",
    };

    void ShowPictures() {
        m_shown = 0;
        int cached = 0;
        for (size_t i = 0; i < m_pictures.size(); ++i) {
            const std::string url = Native::getImageBaseUrl() + Paths[i];
            // Asked before the load, which could itself put the picture into the cache. The bool
            // counts as 0 or 1.
            cached += ImageCache::IsCached(url);
            App::Texture()->load(
                m_pictures[i], url, Bind(this, [this] {
                    ++m_shown;
                    m_message->SetText(fmt::format("{}枚中{}枚を表示", m_pictures.size(), m_shown));
                }));
        }
        // Stands until a picture that arrives later replaces it with the number shown.
        m_message->SetText(fmt::format("{}枚は保存ずみ", cached));
    }

    /// As the server does when it has another picture.
    void AnnounceNewer() {
        // The version rises with each press, 1 and then 2, so that each announcement is newer than
        // the last. It concerns the first path alone, though all pictures are loaded again.
        ImageCache::ClearImageCache(Paths[0], ++m_version);
        ShowPictures();
    }

    std::vector<Ref<PictureView>> m_pictures;
    Need<RowList> m_list;
    Need<Label> m_message;
    int m_shown = 0;
    int m_version = 0;
};
COMPONENT(ResourceGallery)

}  // namespace game
