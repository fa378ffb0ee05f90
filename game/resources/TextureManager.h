#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/graphics/Texture.h"
#include "game/app/SingletonComponent.h"
#include "game/net/HTTPRequest.h"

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
/// A connection may hang for minutes, and the game goes on without the picture. One that didn't
/// come is asked for again, ever less often, as long as nothing else was in its place: then
/// `onShown`, and a model's callback, run once more.
///
/// Lines may be narrow: few pictures come at a time, those in sight first and those of hidden pages
/// last, each once for all who want it, and the game server's answers before them. What nobody
/// wants any more isn't fetched.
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
    /// The texture is the receiver's own, to be destroyed when it isn't needed any more. One that
    /// `isWanted` denies before it has come counts as failed. After another failure it may still
    /// come, as long as `isWanted` says so.
    void loadSimple(const std::string& path, TextureCallback callback, Callback onError = {},
                    std::function<bool()> isWanted = {});

    /// For whoever waits for pictures in another way: runs once, when it is called or after
    /// LongestWait.
    Callback Impatient(Callback callback);

    bool IsCached(const std::string& path) const;
    static Ref<Texture> Black();  // shows in the place of a picture that can't be had

    void OnLate() override;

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
        bool hasFailed = false;  // it may still come
    };
    int Ask(Target target, const std::string& url);
    bool IsTurn(Target target, int request) const;
    bool IsAwaited(Target target, const std::string& url) const;
    bool TakeTurn(Target target, int request, bool hasFailed);

    struct Wish {
        std::function<bool()> isWanted;
        Ref<PictureView> widget;  // where it will show; none: it counts as in sight
        TextureCallback onEnd;    // gets none after a failure, or when it isn't wanted any more
        std::function<bool()> isMissed;  // after a failure: to be asked for again; may be empty
    };
    struct Download {
        std::string url;
        std::vector<Wish> wishes;
        bool isRunning = false;
        float progress = 0;                        // 0 to 1
        float silence = 0;                         // seconds without any
        std::weak_ptr<const HTTPRequest> request;  // which holds this

        /// Asking again is of no use.
        bool IsRefused() const {
            const auto running = request.lock();
            return running && running->Status() == HTTPRequest::RequestStatus::ERROR_FATAL;
        }
    };

    /// From the memory table, in builds that aren't released, or the file.
    void LoadTexture(const std::string& url, Wish wish);
    /// From the disk cache or the network.
    void Fetch(const std::string& url, Wish wish);
    bool IsLineFree();
    /// Ends those that wait though nobody wants them any more.
    void DropUnwanted();
    /// The next one sets out. False when none waits.
    bool StartNext();
    void Start(const std::shared_ptr<Download>& download);
    /// Without bytes it has failed.
    void Finish(std::shared_ptr<Download> download, const std::string* bytes);
    Routine Decode(std::string url, std::string bytes, Wish wish);
    /// After a failure.
    Routine TryAgain(std::string url, Wish wish);
    static Routine GoOnWithout(Callback callback);

    std::map<Target, Request> m_newest;  // requests that are still to show, or have failed
    int m_lastRequest = 0;
    std::vector<std::shared_ptr<Download>> m_downloads;  // as they were asked for
    float m_held = 0;    // seconds for which answers of the game server have held them up
    int m_decoders = 0;  // threads
    static inline std::unordered_map<std::string, Ref<Texture>> cachedTexture;
};

}  // namespace game
