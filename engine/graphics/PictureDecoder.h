#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/graphics/Picture.h"

namespace engine {

/// Decodes the files of textures beside the frames, on a few threads and in the order in which they
/// came. A job goes by the id of its texture. For the main thread.
class PictureDecoder {
public:
    /// `halvings`: see Picture::Halve. Takes the place of one that was started before.
    static void Start(int id, std::string_view file, int halvings = 0);
    /// Instead of an error that nobody could catch: runs within Take, and says what is wrong.
    static void WhenBroken(int id, std::function<void(const std::string& reason)> report);
    static void Forget(int id);

    /// Waits for the picture, or decodes it at once if no thread has begun with it. Empty when the
    /// file is broken.
    static Picture Take(int id, std::string_view file, int halvings = 0);
    /// False while a texture should rather be drawn without its picture than wait for it.
    static bool IsReady(int id);
    /// Some pictures aren't ready: a screen that is covered should stay so.
    static bool IsBusy();

    /// Whoever draws waits for the picture, so that each run shows the same. A program that a
    /// player looks at keeps its frames short instead.
    static inline bool isAwaited = true;
};

}  // namespace engine
