#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

#include "engine/graphics/Texture.h"
#include "game/app/SingletonComponent.h"

namespace engine {
class Renderer;
}
namespace toolkit {
class PictureView;
}

namespace game {

/// Shows pictures of the image server, from the cache or the network. Reached as App::Texture().
/// They are asked for by their path there; a whole address, with "://", will do as well.
///
/// For a cached picture the callback runs within the call. Otherwise it runs later, once the
/// picture has come and was decoded beside the frames, also when the target is gone: use Bind. A
/// failed download shows a black picture and calls back all the same.
///
/// A target may be asked for another picture at any time, as rows of lists are: only the newest one
/// will show on it. The callbacks of the older ones run, too. A widget is empty until its picture
/// has come, and stays so for an empty path. One that shows the picture already keeps it; after a
/// failure the next call tries again.
///
/// A connection may hang for minutes, and the game goes on without the picture.
class TextureManager : public SingletonComponent<TextureManager> {
public:
    using Callback = std::function<void()>;  // may be empty
    using TextureCallback = std::function<void(const Ref<Texture>&)>;
    static constexpr float LongestWait = 5;  // seconds

    /// `callback` is for whoever waits: it runs after LongestWait at the latest, and the picture
    /// shows when it comes. `onShown` runs then, and lays it out: never for one that another has
    /// replaced.
    void load(const Ref<PictureView>& uiTexture, const std::string& path, Callback callback = {},
              Callback onShown = {});
    /// Onto a material of the model on that node.
    void load(const Ref<Node>& obj, const std::string& path, Callback callback, int index = 0);
    /// The same for the first material whose name begins so. Without one nothing happens.
    void load(const Ref<Node>& obj, const std::string& path, Callback callback,
              std::string_view materialName);
    /// The texture is the receiver's own, to be destroyed when it isn't needed any more.
    void loadSimple(const std::string& path, TextureCallback callback, Callback onError = {});

    /// For whoever waits for pictures in another way: runs once, when it is called or after
    /// LongestWait.
    Callback Impatient(Callback callback);

    bool IsCached(const std::string& path) const;
    static Ref<Texture> Black();  // shows in the place of a picture that can't be had

    /// Destroys the materials that are the model's own.
    static void RemoveMaterial(Node& obj);
    /// Of the whole subtree, and then the subtree.
    static void RemoveMaterial_InChildren(const Ref<Node>& obj);

protected:
    void Initialize() override;

private:
    static constexpr const char* m_ResouceBaseBlack = "Images/Common/base_black";

    /// A widget, or a renderer with the number of its material.
    using Target = std::pair<int, int>;
    struct Request {
        int number = 0;
        std::string url;
    };
    int Ask(Target target, const std::string& url);
    bool IsTurn(Target target, int request) const;
    bool IsAwaited(Target target, const std::string& url) const;
    bool TakeTurn(Target target, int request);

    /// From the memory table, in builds that aren't released, or the file. None after a failure.
    void LoadTexture(const std::string& url, TextureCallback onEnd);
    /// From the disk cache or the network. None after a failure, or when nobody wants it any more.
    void Fetch(const std::string& url, std::function<bool()> isWanted, TextureCallback onEnd);
    Routine Decode(std::string url, std::string bytes, TextureCallback onEnd);
    static Routine GoOnWithout(Callback callback);

    std::map<Target, Request> m_newest;  // requests that are still to show
    int m_lastRequest = 0;
    int m_decoders = 0;  // threads
    static inline std::unordered_map<std::string, Ref<Texture>> cachedTexture;
};

}  // namespace game
