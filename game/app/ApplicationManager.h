#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "game/app/SingletonComponent.h"

namespace game {

/// Starts the game view, runs delayed actions, and hands control back to the host. It stays for the
/// whole visit. Each close loads the root scene again and with it a second one, whose Initialize
/// sets the clock going again before it goes.
class ApplicationManager : public SingletonComponent<ApplicationManager> {
public:
    static constexpr int FrameRate = 30;

    void OnBegin() override;
    void OnDestroy() override;

    /// Acts once after that time on the clock of the game, in a later frame.
    void SetTimeout(std::function<void()> action, float milliTime);
    void DropAllTimeout();

    /// Ends the visit: the host shows the page and gets the data, one JSON value. It hears of it
    /// when the scene's resources are free.
    void Close(const std::optional<std::string>& url, const std::optional<std::string>& jsonParam);
    /// The same after an error, at once.
    void CloseError(const std::optional<std::string>& url,
                    const std::optional<std::string>& jsonParam);
    /// A visit begins: if the host hasn't heard yet of the end of the last one, it does now.
    void FinishClose();

    /// The manager on the resident node of that name, which is made when no scene has it. None
    /// when the node lacks it.
    template <class T>
    static const Ref<T>& Resident(std::string_view name, void (*onFound)(T&) = nullptr) {
        static Ref<T> known;
        if (known) return known;
        if (const Ref<Node> node = FindResidentNode(name)) known = node->Get<T>();
        if (known && onFound) onFound(*known);
        return known;
    }
    /// A new copy of the resident managers.
    static Ref<Node> LoadApplicationManager();

protected:
    void Initialize() override;

private:
    static Ref<Node> FindResidentNode(std::string_view name);
    void StartDebugLog();
    Routine WaitUnloadAssets();

    std::optional<std::string> m_closingDocument;  // until the host has it
    int m_logListener = 0;
};

}  // namespace game
