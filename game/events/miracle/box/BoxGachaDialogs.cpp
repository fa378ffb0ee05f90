/*
 * Runs the dialogs around a draw from the medal boxes: the opening capsule, the prizes won, and
 * the list of what a box still holds. The capsule plays once and closes itself, while the other
 * two wait for a button, and their close handlers set m_nSelectNo to NONE. The list sorts its
 * prizes and puts a heading before each rank; its rows then set themselves up as one or the other.
 */
#include "game/events/miracle/box/BoxGachaDialogs.h"

#include <algorithm>
#include <array>
#include <tuple>

#include "game/app/SoundCalls.h"
#include "game/data/NumberText.h"
#include "game/events/miracle/Pictures.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::MiracleSlot {

COMPONENT(BoxGachaAnimation)
COMPONENT(BoxGachaIncentiveDialog)
COMPONENT(GradeUpDialog)
COMPONENT(BoxGachaIncentiveListDialog)
COMPONENT(IncentiveListItem)

// The capsule

void BoxGachaAnimation::Show(int rank, CloseCallback callback) {
    // Ranks count from 1, so index 0 is a filler: rank 2 gives ball_gold, and a rank outside 1 to
    // 4 leaves the colour empty.
    constexpr std::array colours{"", "rainbow", "gold", "red", "blue"};
    const bool isKnown = rank > 0 && rank < static_cast<int>(colours.size());
    const std::string colour = isKnown ? colours[static_cast<size_t>(rank)] : "";
    m_nRank = rank;
    SetCloseCallback(std::move(callback));
    const auto show = [](PictureView& view, const std::string& name) {
        Pictures::ShowInItsSize(view, AssetBundleId::SLOT_BOXGACHA, name);
    };
    show(*m_BallBottom, "ball_" + colour);
    show(*m_BallTop, "ball_white");
    show(*m_Ticket, "card" + std::to_string(rank));
    Pictures::Show(*m_Effect, AssetBundleId::SLOT_BOXGACHA, "ef_ball_" + colour);
    ShowParts(false);
    PlayInAnimation([this] { StartRoutine(Open()); });
}

// Needs no tap: once the clip has ended, the dialog goes out by itself.
Routine BoxGachaAnimation::Open() {
    SoundCalls::PlaySE("slotRatate", 1);
    m_Animation->Play("GachaBox_Capsule");
    co_await m_Animation->Ended();
    ShowParts(false);
    PlayOutAnimation(nullptr);
}

void BoxGachaAnimation::PlaySE() {
    constexpr std::array sounds{"", "getDiamond", "getPineapple", "getApple", "getMuscat"};
    // A rank outside the table stays silent.
    const bool isKnown = m_nRank > 0 && m_nRank < static_cast<int>(sounds.size());
    if (isKnown) SoundCalls::PlaySE(sounds[static_cast<size_t>(m_nRank)], 1);
}

void BoxGachaAnimation::ShowParts(bool show) {
    m_Ball->SetActive(show);
    m_Ticket->Owner().SetActive(show);
    m_Effect->Owner().SetActive(show);
}

void BoxGachaAnimation::OnDisable() {
    UtilUIDialogBase::OnDisable();
    for (auto* view : {m_BallTop.Get(), m_BallBottom.Get(), m_Ticket.Get(), m_Effect.Get()}) {
        // Each Show sets these pictures anew, so none has to be held while the dialog is off.
        view->SetTexture(nullptr);
    }
}

// The prizes

void BoxGachaIncentiveDialog::Show(int rank, bool bShowMedalCount, int64_t afterMedal,
                                   int lotteryCount,
                                   const std::vector<BoxData::GachaIncentive>& incentives,
                                   CloseCallback callback) {
    // All prizes go into the text, but only those of the given rank supply pictures, three at most
    // for rank 1 and one for the others.
    const size_t mostPictures = rank == 1 ? 3 : 1;
    std::string text = fmt::format("{}回ガチャを回して\n", lotteryCount);
    std::vector<std::string> pictures;
    for (const auto& prize : incentives) {
        const Incentive item = prize.GetIncentive();
        // A prize of rank 2 becomes [ffff00][2等] and its text, yellow up to the closing [-]; rank
        // 1 is red.
        text += fmt::format("[{}][{}等] {}[-]\n", prize.rank == 1 ? "ff0000" : "ffff00", prize.rank,
                            item.text);
        if (prize.rank == rank && pictures.size() < mostPictures) {
            pictures.push_back(item.GetImageURL());
        }
    }
    text += "を獲得しました！";
    if (bShowMedalCount) {
        text += "\n\n現在の所持トッボメダル:" + NumberText::Grouped(afterMedal);
    }
    ItemGetDialogUI::Show(fmt::format("{}等獲得！", rank), text, pictures, std::move(callback),
                          true);
}

void BoxGachaIncentiveDialog::OnClickSelect(const Ref<Node>& obj, int) {
    // Qualified, so the call goes past the override below.
    ItemGetDialogUI::OnClickClose(obj);
}

void BoxGachaIncentiveDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void BoxGachaIncentiveListDialog::Show(int nGrade,
                                       std::vector<BoxData::GachaIncentive> lstIncentives,
                                       CloseCallback callback) {
    // The letter comes from the distance to LOOP_A, so the loop grades have to be consecutive:
    // LOOP_A + 1 gives Loop B.
    const std::string box = nGrade >= BoxData::LOOP_A && nGrade <= BoxData::LOOP_C
                                ? std::string("Loop ") + "ABC"[nGrade - BoxData::LOOP_A]
                                : fmt::format("GRADE{}", nGrade);
    m_Title->SetText(box + "の報酬リスト");
    SetCloseCallback(std::move(callback));
    // The headings below rely on equal ranks standing together; the id settles the order within a
    // rank.
    std::ranges::sort(lstIncentives, {}, [](const BoxData::GachaIncentive& prize) {
        return std::tuple(prize.rank, prize.lotIncentiveId);
    });

    struct Row {
        int heading = 0;  // 0: a prize
        BoxData::GachaIncentive prize;
    };
    std::vector<Row> rows;
    int rank = 0;
    for (auto& prize : lstIncentives) {
        // A heading goes in where the rank changes: ranks 1, 1, 3 make five rows, namely heading,
        // prize, prize, heading, prize. Ranks have to be above 0, as a heading of 0 marks a prize.
        if (prize.rank != rank) rows.push_back({rank = prize.rank, {}});
        rows.push_back({0, std::move(prize)});
    }
    m_List->Show(std::move(rows), [](Node& node, const Row& row) {
        const auto item = node.Get<IncentiveListItem>();
        if (row.heading != 0) {
            item->SetupHeading(row.heading);
        } else {
            item->Setup(row.prize);
        }
    });
    PlayInAnimation(nullptr);
}

void BoxGachaIncentiveListDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void BoxGachaIncentiveListDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void IncentiveListItem::Setup(const BoxData::GachaIncentive& data) {
    const Incentive item = data.GetIncentive();
    // Both kinds of row switch heading and prize explicitly, so a node can change from one to the
    // other.
    m_Heading->Owner().SetActive(false);
    m_Prize->SetActive(true);
    ShowRowPicture(m_IncentiveThumbnail, item.imgPath);
    m_IncentiveName->SetText(item.text);
    // Shows what is left: a count of 10 with 3 acquired reads あと7個.
    m_IncentiveCount->SetText(fmt::format("あと{}個", data.count - data.acquired));
}

void IncentiveListItem::SetupHeading(int rank) {
    m_Heading->Owner().SetActive(true);
    m_Heading->SetText(fmt::format("{}等", rank));
    m_Prize->SetActive(false);
}

}  // namespace game::MiracleSlot
