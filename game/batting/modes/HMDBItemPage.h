#pragma once

#include <string>
#include <vector>

#include "engine/text/Text3D.h"
#include "game/Game.h"

namespace game {

/// A page with the rewards of the home-run derby. For each count it has a group of places.
class HMDBItemPage : public Component {
public:
    static constexpr int ITEM_COUNT_MAX_PER_LINE = 5;
    static constexpr int ITEM_MAX = 10;
    INNER_ENUM(GroupId, GROUP_0 = 0, GROUP_1, GROUP_2, GROUP_3, GROUP_4, GROUP_5, GROUP_MAX)
    struct ItemInfo {
        std::string name;
        std::string imageUrl;  // a path on the image server
    };

    /// Ignores a list that no page can show.
    void init(const std::vector<ItemInfo>& itemInfoList, bool notFirstPage);
    void setEnable(bool enable);

private:
    void ShowGroup(bool shown);  // only that one

    std::vector<ItemInfo> m_itemInfoList;
    GroupId m_groupId = GroupId::GROUP_0;
    Ref<Node> m_group;
};

/// One reward, with its name.
class HMDBPresentItem : public Component {
public:
    void init(const std::string& imageUrl, const std::string& desc);
    void create(const std::string& imageUrl, const std::string& desc) { init(imageUrl, desc); }

    FIELDS(m_picture, m_desc)

private:
    Need<Node> m_picture;
    Need<Text3D> m_desc;
};

}  // namespace game
