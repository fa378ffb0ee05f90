#include "host/Check.h"

#include <gmock/gmock.h>

#include "engine/core/Resources.h"
#include "engine/files/BundleCache.h"
#include "engine/graphics/Picture.h"
#include "tests/TestFolder.h"

using namespace engine;
using testing::HasSubstr;

namespace {

class CheckTest : public testing::Test {
protected:
    CheckTest() {
        Resources::SetFolder(m_folder.Path() / "content");
        m_folder.Write("content/layers.xml", "<layers><layer number='5' name='UI'/></layers>");
        m_folder.Write("samples/host.xml", "<HostSettings/>");
    }
    ~CheckTest() override { Resources::SetFolder("content"); }

    std::string Check() {
        testing::internal::CaptureStdout();
        host::CheckFiles(m_folder.Path() / "samples");
        return testing::internal::GetCapturedStdout();
    }

    TestFolder m_folder;
};

}  // namespace

TEST_F(CheckTest, FilesOfOtherProgramsAreReadAndFound) {
    using namespace std::string_literals;
    const std::string sound =
        "RIFF\x26\0\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1F\0\0\x80\x3E\0\0\2\0\x10\0"
        "data\2\0\0\0\0\0"s;
    const std::string picture = Picture(20, 10, Colour::White).EncodePng();
    for (const auto& [name, text] : std::initializer_list<std::pair<const char*, std::string>>{
             {"content/resources/Images/card.png", picture},
             {"content/resources/Images/card.wav", sound},
             {"content/resources/.DS_Store", ""},
             {"content/bundles/music/list.txt", "any"},
             {"samples/images/img/item/1.jpg", picture},
             {"samples/images/img/item/1.png", picture}}) {
        m_folder.Write(name, text);
    }
    EXPECT_THAT(Check(), HasSubstr(" 0 mistakes"));

    const std::tuple<const char*, std::string, const char*> mistakes[] = {
        {"content/resources/Images/mine.PNG", picture, "mine.PNG: nobody reads it"},
        {"content/resources/Images/card.jpg", picture, "card.jpg has the same name"},
        {"content/resources/Images/cut.png", picture.substr(0, 50), "cut.png: "},
        {"content/bundles/music/tune.mp3", sound, "tune.mp3: nobody reads it"},
        {"content/bundles/music/tune.ogg", "none", "tune.ogg: not a sound"},
        {"samples/images/img/item/2.jpeg", picture, "2.jpeg: nobody asks for it"},
        {"samples/cards/hat.svg", "<g/>\n<g", "hat.svg:2: "},
        {"samples/boot.json", "{\n\"param\" {}}", "boot.json:2: "},
    };
    for (const auto& [name, text, message] : mistakes) m_folder.Write(name, text);
    const std::string found = Check();
    for (const auto& [name, text, message] : mistakes) EXPECT_THAT(found, HasSubstr(message));
    EXPECT_THAT(found, HasSubstr(fmt::format(" {} mistakes", std::size(mistakes))));
}

TEST_F(CheckTest, BundleThatKeepsAllScreensClosedIsNamed) {
    const auto film = m_folder.Write("content/bundles/film/.film", "");  // which nobody reads here
    std::filesystem::resize_file(film, BundleCache::LargestBundle);
    EXPECT_THAT(Check(), HasSubstr(" 0 mistakes"));
    m_folder.Write("content/packed/bundles/film/atlas.txt", "any");
    EXPECT_THAT(Check(), HasSubstr("bundles/film: has 257 MB, and a bundle 256 at most"));
}

TEST_F(CheckTest, ColourIsNamedWhereItIsWrittenAndNotInEachScene) {
    m_folder.Write("content/colours.xml",
                   "<colours>\n<colour name='ink' value='black'/></colours>");
    m_folder.Write("content/scenes/Top.xml", "<scene><node><Label colour='ink'/></node></scene>");
    const std::string found = Check();
    EXPECT_THAT(found, HasSubstr("colours.xml:2: \"black\" isn't a colour"));
    EXPECT_THAT(found, testing::Not(HasSubstr("Top.xml")));
}
