/*
 * Runs the request functions of UtilDugout against a scripted server and checks three things: what
 * they send, what they change in DugoutData, and what the player is told. The fixture loads a team
 * of three cards, then answers requests from the replies map and writes them down in asked.
 * Sending and answering need frames, so a test calls a request, lets frames pass through Asked or
 * Frames, and reads the results after that. Where a notice opens, ReadNotice has to close it
 * before a waiting routine goes on.
 */
#include "game/app/SceneManager.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/SubAbility.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"
#include "tests/game/HostTest.h"
#include "toolkit/Label.h"

using namespace game;
using namespace game::Dugout;

namespace {

// Card 11 stands in the lineup with card 13 as its second servant; 12 and 13 have no slot. Card 12
// has a price of 0 of its own, so a sale has to fall back on the 200 in its chara.
constexpr const char* Team = R"({"teamAbCnt":2,"lsEvents":[
    {"id":"My","data":{"team":3,"maxAtk":100,"money":1000,"leaderUserCharaId":"11"}},
    {"id":"UserChara","data":[
        {"id":"11","lineup":1,"pos":3,"p1":5,"servants":[{"type":1},{"ucId":"13","type":2,"addP1":7}],
         "chara":{"name":"一郎","cost":90,"mainPos":3,"role":1}},
        {"id":"12","price":0,"chara":{"name":"二郎","cost":5,"price":200,"mainPos":4}},
        {"id":"13","isServant":true,"chara":{"name":"三郎","cost":5,"price":300,"mainPos":4}}]},
    {"id":"totalCapa","data":1200}]})";

class UtilDugoutRequestsTest : public HostTest {
protected:
    UtilDugoutRequestsTest() {
        SceneManager::LoadRootScene();
        Frames(4);
        DugoutData::DeserializeTopData(std::string(Team));
        // An action without an entry in replies gets an empty object, which counts as success. A
        // test therefore sets a reply just where the content matters, and it has to do so before
        // the frames in which the request is answered.
        AnswerRequests([this](const std::string& path, const std::string& arguments) {
            const std::string action = path.substr(std::string("/ajax/").size());
            asked += action + " " + arguments + "\n";
            const auto reply = replies.find(action);
            return reply == replies.end() ? "{}" : reply->second;
        });
    }
    ~UtilDugoutRequestsTest() override {
        DugoutData::ReleaseDataAll();
        DugoutData::bSOC = false;
    }

    static TopData& Top() { return *DugoutData::topData; }
    static Chara Card(const char* id) { return Top().memberData.GetCharaData(id); }
    std::string Asked() {
        Frames(3);
        // Reading empties the log, so the next check sees new requests only.
        return std::exchange(asked, {});
    }
    /// What the open notice says; closes it.
    std::string ReadNotice() {
        const auto dialog = GUIOverlayManager::I()->GetDialog<InfomationDialog>();
        Seconds(1);
        if (!dialog->bAcicve()) return "";
        const auto text = [&](const char* label) {
            return dialog->Owner().Find(label)->GetBelow<toolkit::Label>()->Text();
        };
        const std::string read = text("Top/Title") + ": " + text("Text");
        dialog->OnClickClose(nullptr);
        Seconds(1);
        return read;
    }
    Routine Arrange() {
        co_await UtilDugout::DBRequestAutoOrder(1);
        told += "arranged";
    }
    std::function<void()> Tell(const char* what) {
        return [this, what] { told += what; };
    }

    /// Notes the end of that question, as a screen would hear of it.
    void Await(ServerAnswer answer) {
        answer.OrElse(Tell("failed"));
        // The routine holds its own copy of the answer, but told by reference. That works because
        // told is a member of the fixture and outlives the routine.
        GUIOverlayManager::I()->StartRoutine(Hear(answer, told));
    }
    static Routine Hear(ServerAnswer answer, std::string& told) {
        co_await answer;
        told += "answered";
    }

    std::map<std::string, std::string> replies;  // by "dugout/top"
    std::string asked, told;
};

}  // namespace

TEST_F(UtilDugoutRequestsTest, RequestsSayWhatTheServerExpects) {
    const Chara base = Card("11"), other = Card("12");
    using enum Dugout::ServantType;

    UtilDugout::DBRequestSetServant(base, other, HERO_INTERVIEW);
    EXPECT_EQ(Asked(), R"(dugout/setservant {"_type":25,"masterUCId":"11","slot":-1,"ucId":"12"})"
                       "\n");
    // The slot is the index of the servant of that kind: card 13 is at index 1, so it is named as
    // the old one. The interview above matched none, which gives -1 and no oldServantId.
    UtilDugout::DBRequestSetServant(base, other, PLAYER);
    EXPECT_EQ(Asked(), R"(dugout/setservant {"_type":25,"masterUCId":"11","oldServantId":"13",)"
                       R"("slot":1,"ucId":"12"})"
                       "\n");
    UtilDugout::DBRequestStrengthen(base, {other, base}, {}, StrengthenType::SP, 0);
    EXPECT_EQ(Asked(), R"(dugout/compo {"_type":25,"baseId":"11","from":2,"mateIds":"12,11",)"
                       R"("slots":""})"
                       "\n");
    DugoutData::bSOC = true;
    // An evolution sends neither from nor slots, and bSOC moves it to the subdugout path.
    UtilDugout::DBRequestStrengthen(base, {other}, {}, StrengthenType::EVOLUTION, 0);
    EXPECT_EQ(Asked(), R"(subdugout/evolution {"_type":25,"baseId":"11","mateIds":"12"})"
                       "\n");
    UtilDugout::DBRequestSubAbilityList(base, 4);
    EXPECT_EQ(Asked(), R"(dugout/subability {"_type":25,"star":4,"ucId":"11"})"
                       "\n")
        << "the cup has no path of its own for it";
    UtilDugout::DBRequestChangePositionBefour(base, other);
    EXPECT_EQ(Asked(), R"(subdugout/abilitydiff {"_type":25,"ucid1":11,"ucid2":12})"
                       "\n");
}

TEST_F(UtilDugoutRequestsTest, ASupportCardIsMarkedAlsoWhenTheReplyLeavesItOut) {
    const Chara before = Card("12");
    // The reply names the master only. The client has to mark card 12 itself, and on a new record,
    // since the old one may still be compared with by the rows.
    replies["dugout/setservant"] = R"({"userCharas":[{"id":"11","lineup":1,"pos":3}]})";
    UtilDugout::DBRequestSetServant(Card("11"), before, Dugout::ServantType::PLAYER);
    Asked();
    EXPECT_TRUE(Card("12")->isServant);
    EXPECT_NE(Card("12"), before) << "rows show a new record only";
    ReadNotice();
}

TEST_F(UtilDugoutRequestsTest, ASaleBringsMoneyAndTakesTheCards) {
    replies["dugout/sellmulti"] = R"({"msg":"売却しました"})";
    Await(UtilDugout::DBRequestSell({Card("12"), Card("13")}, false));
    EXPECT_EQ(Asked(), R"(dugout/sellmulti {"_type":25,"fromFarm":"0","ucIds":"12,13"})"
                       "\n");
    EXPECT_EQ(told, "") << "the player reads first";
    EXPECT_EQ(ReadNotice(), "売却: 売却しました");
    EXPECT_EQ(told, "answered");
    // 1000 + 200 + 300 = 1500, added on the client, as the reply carries just a message.
    EXPECT_EQ(Top().myData.money, 1500);
    EXPECT_EQ(Top().memberData.lstMember.size(), 1u);

    told.clear();
    replies["dugout/sellmulti"] = R"({"errorMsg":"だめです"})";
    Await(UtilDugout::DBRequestSell({Card("11")}, false));
    Frames(3);
    EXPECT_EQ(ReadNotice(), "エラー: だめです");
    // After a failure the OrElse handler runs and the line behind co_await isn't reached, so told
    // lacks "answered".
    EXPECT_EQ(told, "failed");
    EXPECT_EQ(Top().myData.money, 1500);
    EXPECT_TRUE(Card("11"));
}

TEST_F(UtilDugoutRequestsTest, AFarmRoomIsUpToDateAlsoWhenNobodyWaits) {
    const auto make = [](const char* id) {
        return CharaData::Create(JSONElement(fmt::format(R"({{"id":"{}","chara":{{}}}})", id)));
    };
    DugoutData::DeserializeFarmList(JSONElement(
        R"({"rooms":[{"id":3,"numberOfUserChara":2},{"id":4,"numberOfUserChara":48}]})"));
    CharaList& room = DugoutData::dicFarmMember[3] = {make("21"), make("22")};
    replies["dugout/convertheadcoach"] = R"({"coachList":[{"id":"22","chara":{"name":"監督"}}]})";
    // Both requests go out while the room still holds two cards. The sale then drops 21 and the
    // conversion replaces 22 by id, although no routine awaits either answer.
    UtilDugout::DBRequestSell({room[0]}, true);
    UtilDugout::DBRequestConvertToCoach({room[1]}, true);
    Frames(4);
    ASSERT_EQ(room.size(), 1u);
    EXPECT_EQ(room[0]->name, "監督");
    EXPECT_EQ(Top().memberData.lstMember.size(), 3u);

    // The request gets a copy of the list, as it empties the room that the reference stands for.
    // Room 4 starts at 48 and receives one card from room 3 and one from the roster, which makes
    // 50 and fills it.
    UtilDugout::DBRequestFarmToFarm(DugoutData::lstFarm[1], CharaList(room));
    UtilDugout::DBRequestToFarm(DugoutData::lstFarm[1], {Card("13")});
    Frames(4);
    EXPECT_EQ(DugoutData::lstFarm[0].numberOfUserChara, 0);
    EXPECT_TRUE(DugoutData::lstFarm[1].IsMax());
}

TEST_F(UtilDugoutRequestsTest, APreviewChangesNothingAndACommitTellsWhatHasChanged) {
    const MemberData before = Top().memberData;
    const auto send = [&](bool finish) { UtilDugout::DBRequestLineup(before.GetOrder(), finish); };
    replies["dugout/position2"] =
        R"({"totalCapa":1250,"upAbilities":[{"id":1,"name":"機動力"}],"downAbilities":[]})";
    send(false);
    const std::string request = Asked();
    EXPECT_EQ(std::ranges::count(request, ','), 2 * (26 + 8) + 7);
    EXPECT_NE(request.find(R"("finish":"0")"), request.npos);
    // Card 11 has pos 3, so its id is the third entry and empty positions are sent as 0.
    EXPECT_NE(request.find(R"("pos":"0,0,11,0,)"), request.npos);
    // A preview puts its total into changeAfterTotalCapa and leaves the current one at 1200, which
    // the commit needs for its comparison.
    EXPECT_EQ(Top().totalCapa, 1200);
    EXPECT_EQ(Top().changeAfterTotalCapa, 1250);
    EXPECT_EQ(DugoutData::upAbilities.size(), 1u);

    replies["dugout/position2"] = R"({"teamAbCnt":3,"lsEvents":[{"id":"totalCapa","data":1250}]})";
    send(true);
    Frames(3);
    EXPECT_TRUE(DugoutData::upAbilities.empty());
    // The cost is 90 on both sides, because cards 12 and 13 have no slot and don't count.
    EXPECT_EQ(
        ReadNotice(),
        "オーダーを変更しました: 総コスト: 90→90\n総戦力: 1200→1250\nチームアビリティ数: 2→3");
}

TEST_F(UtilDugoutRequestsTest, AnAutomaticOrderIsToldWithTheNewTeam) {
    replies["dugout/autoorder"] = R"({"msg":"組みました"})";
    // The order is followed by a request for the whole team; the default empty object would leave
    // no cards.
    replies["dugout/top"] = Team;
    GUIOverlayManager::I()->StartRoutine(Arrange());
    Frames(6);
    EXPECT_EQ(ReadNotice(), "自動オーダー: 組みました");
    EXPECT_EQ(told, "arranged");
}

TEST_F(UtilDugoutRequestsTest, ForgettingASubAbilityChangesTheCardThatIsShown) {
    replies["dugout/forgetsubability"] = R"({"ucSubAbility":{"lv":0,"maxLv":5}})";
    const Chara card = Card("11");
    card->SubabilityIds[0] = 7;
    SubAbility known;
    known.id = 7;
    UtilDugout::DBRequestForgetSubAbility_FromCardDetailUI(card, known);
    Frames(3);
    // The shown record itself is changed here, unlike with a support card, so the pointer held by
    // the test sees it. The reply has no id, which leaves 0.
    EXPECT_EQ(card->SubabilityIds[0], 0);
}

TEST_F(UtilDugoutRequestsTest, GainsAreNamedByTheCardsRole) {
    const std::array<std::string, 2> labels = {"A", "B"};
    // The getter is called with numbers from 1, not 0: 3 + 2 × 1 = 5 and 3 + 2 × 2 = 7.
    EXPECT_EQ(UtilDugout::CreateParamText(labels, [](int i) { return 3 + 2 * i; }),
              "A 5   B 7 アップしました");
    // Without labels the getter isn't called, so it may be null.
    EXPECT_EQ(UtilDugout::CreateParamText({}, nullptr), "アップしました");
}
