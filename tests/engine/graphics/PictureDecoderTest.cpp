/*
 * Feeds the decoder a whole PNG and one cut in half under different keys, and checks that the cut
 * one comes back empty and with a reason.
 */
#include "engine/graphics/PictureDecoder.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(PictureDecoderTest, BrokenPicturesAreEmptyAndReported) {
    const std::string whole = Picture(64, 48, Colour::White).EncodePng();
    const std::string half = whole.substr(0, whole.size() / 2);
    std::string reason;
    testing::internal::CaptureStderr();  // the decoder's own line
    PictureDecoder::Start(-1, whole);
    PictureDecoder::Start(-2, half);
    // `reason` is captured by reference and has to be filled by the time Take returns the empty
    // picture.
    PictureDecoder::WhenBroken(-2, [&](const std::string& error) { reason = error; });
    PictureDecoder::Start(-2, half, 1);  // it shows larger meanwhile
    PictureDecoder::Start(-3, whole);
    PictureDecoder::Forget(-3);
    EXPECT_EQ(PictureDecoder::Take(-1, whole).width, 64);
    EXPECT_EQ(PictureDecoder::Take(-1, whole).width, 64) << "the graphics card may lose it";
    EXPECT_EQ(PictureDecoder::Take(-2, half).width, 0);
    EXPECT_NE(reason, "");
    testing::internal::GetCapturedStderr();
}
