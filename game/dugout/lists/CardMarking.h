#pragma once

#include <functional>

#include "game/dugout/lists/DugoutCharaListBase.h"

namespace game {

/// Base of lists in which the player marks cards, for a sale, say:
///
///     BeginMarking({.most = 10, .mayMark = &CharaData::IsSell, .mode = COMMAND_SELL});
///     OnClickCharaDataList(row):  if (ToggleMark(row)) m_Count->SetText(...Marked().size()...);
///     "OK":                       co_await UtilDugout::DBRequestSell(Marked(), false);
///                                 EndMarking();
///
/// Marks belong to the cards: they stay while the list is sorted, filtered or scrolled, and while
/// its rows are dealt out anew.
class CardMarking : public DugoutCharaListBase {
protected:
    struct Marking {
        int most = 1;
        bool replaces = false;  // the next one takes the place of the one before
        /// None: every card. The others are covered, with a reason.
        std::function<bool(const Dugout::CharaData&)> mayMark;
        int mode = 0;  // the reason, see DugoutCharaDataListUI::SetUnselectable
        bool fromFarm = false;
    };

    /// Without marks. Call it before the list is filled or after, as you like.
    void BeginMarking(Marking marking);
    void EndMarking();
    bool IsMarking() const { return m_isMarking; }

    /// Marks the card or takes the mark away, with the sound for it. False when nothing happened:
    /// it may not be marked, or there are as many already.
    bool ToggleMark(const Row& row);
    void ClearMarks() { SetMarks({}); }
    void SetMarks(const CharaList& marked);

    bool MayMark(const Dugout::CharaData& card) const {
        return !m_marking.mayMark || m_marking.mayMark(card);
    }
    bool IsMarked(const Chara& card) const;
    const CharaList& Marked() const { return m_marked; }  // in the order of the taps
    int MostMarked() const { return m_marking.most; }
    int MarkedPrice() const;
    /// Of the cards in the list.
    int CountMarkable() const;

    void OnPlaceRow(const Row& row) override { ShowMarks(row); }

private:
    void ShowMarks(const Row& row) const;
    void ShowAllMarks() const;

    Marking m_marking;
    bool m_isMarking = false;
    CharaList m_marked;
};

}  // namespace game
