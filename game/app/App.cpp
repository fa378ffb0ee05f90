/*
 * Passes timeouts and closing on to the application manager in use. Each call fetches the manager
 * anew and is dropped without a message when there is none, so a dropped timeout's action never
 * runs. The overload for listed addresses looks up the address first and then takes the common
 * path.
 */
#include "game/app/App.h"

#include "game/app/Common.h"

namespace game {

void App::SetTimeout(std::function<void()> action, float milliTime) {
    if (const auto& manager = ApplicationManager::I()) {
        manager->SetTimeout(std::move(action), milliTime);
    }
}

void App::DropAllTimeout() {
    if (const auto& manager = ApplicationManager::I()) manager->DropAllTimeout();
}

void App::Close(UrlListEnum urlListNum, const std::optional<std::string>& jsonParam) {
    Close(Common::Url(urlListNum), jsonParam);
}

void App::Close(const std::optional<std::string>& url,
                const std::optional<std::string>& jsonParam) {
    if (const auto& manager = ApplicationManager::I()) manager->Close(url, jsonParam);
}

void App::CloseError(const std::optional<std::string>& url,
                     const std::optional<std::string>& jsonParam) {
    if (const auto& manager = ApplicationManager::I()) manager->CloseError(url, jsonParam);
}

}  // namespace game
