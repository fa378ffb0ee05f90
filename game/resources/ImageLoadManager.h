#pragma once

#include <string>

#include "game/app/CardPictures.h"
#include "game/app/SingletonComponent.h"

namespace game {

/// Addresses of pictures on the image server, for card development and the quest map.
class ImageLoadManager : public SingletonComponent<ImageLoadManager> {
public:
    /// Makes one when there is none.
    static const Ref<ImageLoadManager>& I();

    bool IsReady() const { return m_IsReady; }

    std::string GetItemIconURI(int id) const;
    std::string GetThumbURI(const CardIdentity& card) const;
    /// Cards from the season 1300 on have a larger picture of their own.
    std::string GetBigThumbURI(const CardIdentity& card) const;
    std::string GetCardURI(const CardIdentity& card) const;
    std::string GetNoframeURI(const CardIdentity& card) const;
    std::string GetLeaderURI(const CardIdentity& card) const;
    std::string GetLeaderURI(const std::string& path, int ver) const;

protected:
    void Initialize() override { m_IsReady = true; }

private:
    bool m_IsReady = false;
};

}  // namespace game
