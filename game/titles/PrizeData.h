#pragma once

#include <string>
#include <vector>

#include "game/Game.h"

namespace game {

class JSONElement;

namespace Prize {

struct PrizeCategoryData {
    FIELDS(id, name, isNew)

    int id = 0;          // 0: can't be opened
    std::string name;    // of its picture
    bool isNew = false;  // holds a title that the player hasn't seen yet
};

struct PrizeListData {
    FIELDS(id, requiredScore, category, scoreType, displayNumber, name, description, isGet, isNew,
           selected, imgPath)

    /// The whole address of its picture, by a template with %d1 to %d3.
    std::string PictureBy(const std::string& pattern) const;

    int id = 0;
    int requiredScore = 0, category = 0, scoreType = 0;  // what it was given for
    int displayNumber = 0;
    std::string name, description;
    bool isGet = false;     // earned
    bool isNew = false;     // since the player last looked
    bool selected = false;  // worn
    std::string imgPath;    // a template of its own, if any
};

struct PrizeTopData {
    FIELDS(imgPath, maxPageCount, categoryImgPath, selected, prizeList)

    void Deserialize(const JSONElement& json);
    void DeserializePrizeList(const JSONElement& json);
    std::string PictureOf(const PrizeCategoryData& category) const;

    std::vector<PrizeCategoryData> categoryList;
    std::vector<PrizeListData> prizeList;  // a page of a category
    std::string imgPath, categoryImgPath;  // templates
    int maxPageCount = 0;
    PrizeListData selected;  // what the player wears; id 0: nothing
};

/// What the title screens share.
struct PrizeData {
    static void DeserializeTopData(const JSONElement& json) { topData.Deserialize(json); }
    static void ReleaseAllData() { topData = {}; }

    static inline PrizeTopData topData;
};

}  // namespace Prize

}  // namespace game
