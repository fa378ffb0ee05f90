#pragma once

#include <array>
#include <functional>
#include <string>
#include <vector>

#include "engine/text/Text3D.h"
#include "game/Game.h"

namespace game {

/// An item's picture with its name. It can turn over to another one, open into a fan of up to five,
/// or stand in a row. Pictures are paths on the image server; of a short list the last one repeats.
///
/// Its node has the children "Image" (with "ReverseImage" for turning over), "NameText", and for
/// the fan "Origin" with "Image1" to "Image5", where 2 to 5 each have an "Image". Only "Image" must
/// be there.
class ItemBox : public Component {
public:
    static constexpr int MAX_IMAGE_NUM = 5;
    static constexpr float LINE_DIFF = 15;
    using Action = std::function<void()>;
    using Images = std::vector<std::string>;

    void Init();
    void Init(const std::string& imgSrc, const std::string& name, const std::string& colorCode);
    void Reset();  // to one picture
    void LoadImage(const std::string& imgSrc);
    void SetName(const std::string& name, const std::string& colorCode);  // "ff0000", or empty
    void SetActive(bool value) { Owner().SetActive(value); }

    // Seconds; the callback runs when it is over.

    void ChangeImage(const std::string& newImageSrc, Action callBack, float delay, float time);
    void PrepareOpenMaltiImage(const Images& imageSrc, int beforeNum, int afterNum);
    void OpenMultiImage(int beforeNum, int afterNum, Action completeCallback, float delay,
                        float time);
    void PrepareChangeAndOpenImage(const Images& beforeImgSrc, int beforeCount,
                                   const Images& afterImgSrc, int afterCount);
    void ChangeAndOpenImage(const Images& beforeImgSrc, int beforeCount, const Images& afterImgSrc,
                            int afterCount, Action callback, float delay, float time);
    void LineMultiImage(const Images& imgSrc, int num);

private:
    bool HasFan() const { return bool(m_MutiOrigins[0]); }
    void ShowImage(size_t place, const Images& imgSrc, int count);

    Ref<Node> m_Image;
    Ref<Text3D> m_NameText;
    std::array<Ref<Node>, MAX_IMAGE_NUM> m_MutiOrigins;  // around which the fan's pictures turn
    std::array<Ref<Node>, MAX_IMAGE_NUM> m_MultiImages;  // the first is m_Image
    Ref<Node> m_ReverseImage;
    bool m_IsInited = false;
};

}  // namespace game
