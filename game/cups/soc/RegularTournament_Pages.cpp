/*
 * Builds the text pages of the cup's opening and ending. Each Show gathers a list of messages, the
 * opening from its tutorial data and the ending from fixed texts filled with the cup's results,
 * and hands it to Tell. Tell sees to the pictures, cuts the messages into lines and starts the
 * pages.
 */
#include "game/cups/soc/RegularTournament_Pages.h"

#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(RegularTournament_OP)
COMPONENT(RegularTournament_ED)

namespace {

// Each entry becomes one page. ChangeMessage looks for the names in braces letter by letter, so a
// key renamed here has to be renamed there too. Rankers count from 1.
const std::vector<std::string> messageList{
    "{startDate}〜{endDate}開催のSOC\n「{cupName}」\nチャンピオン発表のお時間です。\n"
    "まずはプロ級とメジャー級から!",
    "プロ級チャンピオンは…\n[ffff00]{ProTopRanker_1}[-]\n[ffff00]{ProTopRanker_2}[-]\n"
    "[ffff00]{ProTopRanker_3}[-]\nおめでとうございます!!",
    "メジャー級チャンピオンは…\n[ffff00]{MajorTopRanker_1}[-]\n[ffff00]{MajorTopRanker_2}[-]\n"
    "おめでとうございます!!",
    "そしてSOCの頂点である\nワールド級のチャンピオンに\n輝いたのはどのチームでしょうか？\n"
    "その前に準優勝からベスト8まで発表します!",
    "＜準優勝＞\n[ffff00]{worldRanker_2}[-]\n＜ベスト4＞\n[ffff00]{worldRanker_3}[-]\n"
    "[ffff00]{worldRanker_4}[-]\n＜ベスト8＞\n[ffff00]{worldRanker_5}[-]\n"
    "[ffff00]{worldRanker_6}[-]\n[ffff00]{worldRanker_7}[-]\n[ffff00]{worldRanker_8}[-]\n"
    "おめでとうございます!!",
    "ワールド級チャンピオンは…\n[ffff00]{worldRanker_1}[-]\nおめでとうございます!!",
    "なおワールド級決勝戦のもようは\nSOC大会結果画面から\nご覧いただけます。\n"
    "ご自身の試合結果の詳細は\n日程と結果画面から\nご確認ください。",
    "また、決勝トーナメントの報酬は\nプレゼントBOXから\nお受け取りください。\n"
    "次回大会のご活躍を\n期待しております!"};

// Empty lines are kept, and an empty text gives one empty line. A text that ends in a line break
// gives an empty last line.
std::vector<std::string> SplitLines(const std::string& text) {
    std::vector<std::string> lines;
    size_t start = 0;
    for (size_t end = 0; end != text.npos; start = end + 1) {
        end = text.find('\n', start);
        lines.push_back(text.substr(start, end == text.npos ? end : end - start));
    }
    return lines;
}

// Replaces the first occurrence only, and leaves the text alone if there is none.
void Replace(std::string& text, const std::string& what, const std::string& with) {
    const size_t place = text.find(what);
    if (place != text.npos) text.replace(place, what.size(), with);
}

}  // namespace

void RegularTournament_Pages::Tell(const std::vector<std::string>& messages, Action callback) {
    m_AtlasManager.LoadAtlas();
    // A background that already has its texture isn't loaded again.
    if (!m_BG->GetTexture()) {
        AssetBundleManager::order()->LoadTexture(m_BG, AssetBundleId::SOC, "ZOK_oped_BG", nullptr);
    }
    Pages pages;
    for (const std::string& message : messages) pages.push_back(SplitLines(message));
    Start(std::move(pages), std::move(callback));
}

void RegularTournament_OP::Show(const TutorialData& tutorialData, Action callback) {
    std::vector<std::string> messages;
    if (tutorialData.TutorialMessageDatas) {
        for (const auto& message : *tutorialData.TutorialMessageDatas) {
            messages.push_back(message.TutorialText);
        }
    }
    Tell(messages, std::move(callback));
}

void RegularTournament_ED::Show(const SOCTop_Data::EndingInfo& endingInfo, Action callback) {
    std::vector<std::string> messages;
    for (const std::string& text : messageList) {
        messages.push_back(ChangeMessage(text, endingInfo));
    }
    Tell(messages, std::move(callback));
}

std::string RegularTournament_ED::ChangeMessage(const std::string& text,
                                                const SOCTop_Data::EndingInfo& endingInfo) {
    std::string filled;
    // Goes line by line, so that a missing name costs its own line and not the whole page.
    for (std::string line : SplitLines(text)) {
        const auto name = [&line](const char* key, const std::vector<std::string>& rankers) {
            for (size_t i = 0; i < rankers.size(); ++i) {
                // Doubled braces stand for single ones: worldRanker with i = 0 looks for
                // {worldRanker_1}. The closing brace keeps number 1 from matching 10.
                Replace(line, fmt::format("{{{}_{}}}", key, i + 1), PlayerName(rankers[i]));
            }
        };
        name("worldRanker", endingInfo.worldRankers);
        name("MajorTopRanker", endingInfo.majorRankers);
        name("ProTopRanker", endingInfo.proRankers);
        Replace(line, "{cupName}", endingInfo.cupName);
        Replace(line, "{startDate}", endingInfo.startDate);
        Replace(line, "{endDate}", endingInfo.endDate);
        // Has to come after the replacing, as only a key without a ranker is still there. With two
        // proRankers the line of {ProTopRanker_3} is dropped and the rest of the page stays.
        if (line.find("Ranker_") != line.npos && line.find('{') != line.npos) continue;
        filled += (filled.empty() ? "" : "\n") + line;
    }
    return filled;
}

}  // namespace game
