/*
 * Builds picture addresses by putting a path behind the image server's base URL. Nothing adds a
 * slash between the two, so the base has to end in one.
 */
#include "game/resources/ImageLoadManager.h"

#include <cstdlib>

#include "game/app/Native.h"

namespace game {

COMPONENT(ImageLoadManager)

const Ref<ImageLoadManager>& ImageLoadManager::I() {
    const auto& known = SingletonComponent::I();
    if (known) return known;
    // Created on first use under the ApplicationManager node; the singleton is then asked again
    // for the new instance.
    World::Create("ImageLoadManager", World::Find("ApplicationManager").Get())
        .Add<ImageLoadManager>();
    return SingletonComponent::I();
}

std::string ImageLoadManager::GetItemIconURI(int id) const {
    return fmt::format("{}img/item/{}.jpg", Native::getImageBaseUrl(), id);
}

std::string ImageLoadManager::GetThumbURI(const CardIdentity& card) const {
    return Native::getImageBaseUrl() + card.Path("thumb", ".jpg");
}

std::string ImageLoadManager::GetBigThumbURI(const CardIdentity& card) const {
    // Season "1300" gives the "leader" picture and "1299" the "card" one. Text that doesn't start
    // with a number counts as 0 and gets "card" as well.
    const bool hasLeader = std::atoi(card.season.c_str()) > 1299;
    return Native::getImageBaseUrl() + card.Path(hasLeader ? "leader" : "card", ".jpg");
}

std::string ImageLoadManager::GetCardURI(const CardIdentity& card) const {
    return Native::getImageBaseUrl() + card.Path("card", ".jpg");
}

std::string ImageLoadManager::GetNoframeURI(const CardIdentity& card) const {
    return Native::getImageBaseUrl() + card.Path("noframe", ".png");
}

std::string ImageLoadManager::GetLeaderURI(const CardIdentity& card) const {
    return Native::getImageBaseUrl() + card.Path("leader", ".jpg");
}

std::string ImageLoadManager::GetLeaderURI(const std::string& path, int ver) const {
    // The version goes into the query, so path "a.jpg" with ver 3 ends in "a.jpg?p=3" and a new
    // version is a new address.
    return fmt::format("{}{}?p={}", Native::getImageBaseUrl(), path, ver);
}

}  // namespace game
