#pragma once

#include <string>
#include <vector>

#include "engine/core/Fields.h"
#include "game/data/JSONElement.h"

namespace game::MatchupData {

/// One balloon of a story, with what happens around it. Numbers are those of MatchupStoryUI.
struct StoryPage {
    struct CharaInfo {
        FIELDS(action, img)

        int action = 0;   // CharaAnimationType
        std::string img;  // a picture of the bundle; empty: the same as before
    };

    FIELDS(balloonType, balloonAnimation, bg, se, msg, addImg, addImgAnimation, leftChara,
           centerChara, rightChara)

    int balloonType = 0;
    int balloonAnimation = 0;  // 1 shakes it
    std::string bg;            // a picture of the bundle; empty: the same as before
    std::string se;
    std::string msg;
    std::string addImg;  // a part of one of the story's images; empty: none
    int addImgAnimation = 0;
    CharaInfo leftChara, centerChara, rightChara;
};

struct Story {
    FIELDS(bgm, images)

    /// The pages stand in "story".
    void Deserialize(const JSONElement& element);

    std::string bgm;
    std::vector<std::string> images;  // paths on the image server
    std::vector<StoryPage> page;
};

}  // namespace game::MatchupData
