/*
 * Animates an item's picture between single, turned over, fanned out and lined up. Init looks up
 * the nodes and has to run before the other methods. For the fan, each picture hangs under an
 * origin of its own, so turning the origin swings the picture. The Prepare methods set the
 * starting angles and load the pictures, and the matching Open methods then move them with tweens.
 * The fan and the row need the "Origin" node, while a single picture does without.
 */
#include "game/ui/dialogs/ItemBox.h"

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/TransformExtension.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(ItemBox)

namespace {

// Degrees by the number of pictures shown. Those beyond it are hidden.
constexpr float MULTI_ANGLES[ItemBox::MAX_IMAGE_NUM][ItemBox::MAX_IMAGE_NUM] = {
    {0, 0, 0, 0, 0},         {10, -10, -10, -10, -10}, {15, 0, -15, -15, 15},
    {20, 10, -10, -20, -20}, {20, 10, 0, -10, -20},
};

constexpr float TurnSeconds = 0.5f;

void Load(const Ref<Node>& image, const std::string& path) {
    App::Texture()->load(image, path, nullptr);
}

}  // namespace

void ItemBox::Init() {
    // Further calls do nothing, so the overload below can be used again and again to give the box
    // another item.
    if (m_IsInited) return;
    m_IsInited = true;
    m_Image = Owner().Find("Image");
    m_ReverseImage = m_Image->Find("ReverseImage");
    if (const auto name = Owner().Find("NameText")) m_NameText = name->Get<Text3D>();
    if (const auto origin = Owner().Find("Origin")) {
        for (size_t i = 0; i < MAX_IMAGE_NUM; ++i) {
            m_MutiOrigins[i] = origin->Find(fmt::format("Image{}", i + 1));
            m_MultiImages[i] = i == 0 ? m_Image : m_MutiOrigins[i]->Find("Image");
        }
        // The single picture doubles as the fan's first one. It moves under the first origin so
        // that it swings like the others.
        m_Image->SetParent(m_MutiOrigins[0]);
    }
    Reset();
}

void ItemBox::Init(const std::string& imgSrc, const std::string& name,
                   const std::string& colorCode) {
    Init();
    LoadImage(imgSrc);
    SetName(name, colorCode);
}

void ItemBox::Reset() {
    if (HasFan()) {
        for (size_t i = 0; i < MAX_IMAGE_NUM; ++i) {
            // This also hides m_Image, as it is the first of these; it is switched on again after
            // the loop.
            m_MultiImages[i]->SetActive(false);
            TransformExtension::SetLocalPositionX(*m_MutiOrigins[i], 0);
        }
    }
    m_Image->SetActive(true);
    TransformExtension::SetLocalEulerAnglesY(*m_Image, 0);
}

void ItemBox::LoadImage(const std::string& imgSrc) {
    Load(m_Image, imgSrc);
}

void ItemBox::SetName(const std::string& name, const std::string& colorCode) {
    if (!m_NameText) return;
    m_NameText->text =
        colorCode.empty() ? name : fmt::format("<color=\"#{}\">{}</color>", colorCode, name);
}

void ItemBox::ShowImage(size_t place, const Images& imgSrc, int count) {
    const bool shown = static_cast<int>(place) < count;
    // The last path fills the places beyond the list: with two paths, place 3 takes the path at
    // index 1. The list must not be empty when something is to be shown.
    if (shown) Load(m_MultiImages[place], imgSrc.at(std::min(place, imgSrc.size() - 1)));
    m_MultiImages[place]->SetActive(shown);
}

void ItemBox::ChangeImage(const std::string& newImageSrc, Action callBack, float delay,
                          float time) {
    Load(m_ReverseImage, newImageSrc);
    m_ReverseImage->SetActive(true);
    Tween::Rotate(
        m_Image, {.z = 180},
        {.seconds = time, .delay = delay, .local = true, .onComplete = std::move(callBack)});
}

void ItemBox::PrepareOpenMaltiImage(const Images& imageSrc, int beforeNum, int afterNum) {
    for (size_t i = 0; i < MAX_IMAGE_NUM; ++i) {
        // The row is the number of pictures less one, so the count must be 1 to 5. From 2 to 3
        // pictures the first starts at 10 degrees and the others at -10; OpenMultiImage then turns
        // them to 15, 0 and -15.
        m_MutiOrigins[i]->SetEuler({0, 0, MULTI_ANGLES[beforeNum - 1][i]});
        // The larger count is loaded, so that pictures which appear only on opening already lie
        // under the others.
        ShowImage(i, imageSrc, std::max(beforeNum, afterNum));
    }
}

void ItemBox::OpenMultiImage(int beforeNum, int afterNum, Action completeCallback, float delay,
                             float time) {
    // One timer carries the callback for all the rotations, so it runs once however many pictures
    // turn. With equal counts nothing turns and `time` isn't used.
    Tween::Options timer{.delay = delay, .onComplete = std::move(completeCallback)};
    if (beforeNum != afterNum) {
        timer.seconds = time;
        // The larger count again, as a fan can close too: from 3 to 1 all three swing to 0 and lie
        // on one another.
        for (int i = 0; i < std::max(beforeNum, afterNum); ++i) {
            Tween::Rotate(m_MutiOrigins[static_cast<size_t>(i)],
                          {.z = MULTI_ANGLES[afterNum - 1][i]},
                          {.seconds = time, .delay = delay, .local = true});
        }
    }
    Tween::Wait(*this, std::move(timer));
}

void ItemBox::PrepareChangeAndOpenImage(const Images& beforeImgSrc, int beforeCount,
                                        const Images& afterImgSrc, int afterCount) {
    // A single picture needs no fan. Nothing is loaded here, so the picture set before stays.
    if (beforeCount <= 1 && afterCount <= 1) return Reset();
    const bool same = beforeImgSrc.at(0) == afterImgSrc.at(0);
    // Another picture means that the fan closes to one before it turns over, so only the old
    // pictures have to be loaded.
    PrepareOpenMaltiImage(beforeImgSrc, beforeCount, same ? afterCount : 1);
}

void ItemBox::ChangeAndOpenImage(const Images& beforeImgSrc, int beforeCount,
                                 const Images& afterImgSrc, int afterCount, Action callback,
                                 float delay, float time) {
    if (beforeImgSrc.at(0) == afterImgSrc.at(0)) {
        return OpenMultiImage(beforeCount, afterCount, std::move(callback), delay, time);
    }
    if (beforeCount == afterCount) {
        return ChangeImage(afterImgSrc[0], std::move(callback), delay, time);
    }
    // The steps are written from last to first, as each is the callback of the one before. From
    // three of one picture to two of another, the fan closes in `time`, the picture turns over in
    // half a second and the new fan opens in another half. The lambdas copy the lists, since they
    // run after this call has returned.
    const auto open = [=, this] {
        PrepareOpenMaltiImage(afterImgSrc, 1, afterCount);
        OpenMultiImage(1, afterCount, callback, 0, TurnSeconds);
    };
    const auto turnOver = [=, this] {
        Reset();
        ChangeImage(afterImgSrc[0], open, 0, TurnSeconds);
    };
    OpenMultiImage(beforeCount, 1, turnOver, delay, time);
}

void ItemBox::LineMultiImage(const Images& imgSrc, int num) {
    Reset();
    for (size_t i = 0; i < MAX_IMAGE_NUM; ++i) {
        // Centres the row around 0: three pictures stand at -15, 0 and 15, two at -7.5 and 7.5.
        const float x = LINE_DIFF * (static_cast<float>(i) - static_cast<float>(num - 1) / 2);
        if (static_cast<int>(i) < num) {
            TransformExtension::SetLocalPositionX(*m_MutiOrigins[i], x);
        }
        ShowImage(i, imgSrc, num);
    }
}

}  // namespace game
