/*
 * Runs the dugout's card list on gallery data, with buttons told apart by their node names.
 * Opening starts loading the atlas, reads the saved sort and asks for the cards. The reply goes
 * into the static state of DugoutData, from which ShowAll fills the list a frame later, and
 * OnDestroy releases it. ShowCount writes the line that tells the sort or the number of marked
 * cards.
 */
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/lists/CardMarking.h"
#include "game/dugout/lists/DugoutListManager.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/gallery/GalleryBundles.h"
#include "game/net/NetworkManager.h"
#include "game/resources/AtlasManager.h"

namespace game {

/// 600 cards in a list, to sort, to filter and to mark, in both sizes.
class DugoutGallery : public CardMarking {
public:
    void OnBegin() override {
        LoadBundles({AssetBundleId::DUGOUT2016}, Bind(this, [this] { m_Atlases.LoadAtlas(); }));
        // Set before the request, since ShowAll takes the name of the sort from it.
        Dugout::DugoutData::sortData = DugoutSortUtil::LoadSortData();
        NetworkManager::order().request<DBRequest>().run(
            "/ajax/gallery/dugout", {},
            Bind(this,
                 [this](const std::string& reply) {
                     UtilDugout::SetupTopDataJsonCallBack(JSONElement(reply), true);
                     // Reading them has taken this frame.
                     DelayFrameAction(1, [this] { ShowAll(); });
                 }),
            nullptr);
    }
    // The data is static and would otherwise outlive this screen.
    void OnDestroy() override { Dugout::DugoutData::ReleaseDataAll(); }

    void OnClickMisc(const Ref<Node>& obj) override {
        const std::string& name = obj->Name();
        if (name == "SortButton") {
            DoSort(Bind(this, [this](const std::string& sortName) { ShowCount(sortName); }));
        } else if (name == "DisplayButton") {
            DugoutListManager::I()->IncrimentMiddleCharaView();
        } else if (name == "MarkButton") {
            Mark();
        }
    }

    void OnClickCharaDataList(const Row& row) override {
        // The text is left alone when ToggleMark returns false.
        if (ToggleMark(row)) ShowCount(fmt::format("{} marked", Marked().size()));
    }

    FIELDS_OF(DugoutCharaListBase, m_Atlases, m_Count)

private:
    void ShowAll() {
        SetupCharaDataList(Dugout::DugoutData::topData->memberData.lstMember);
        UpdateList();
        // Comes last because the count is asked of the list, which has to be filled by then.
        ShowCount(Dugout::SortData::GetSortName(Dugout::DugoutData::sortData.sort1()));
    }
    void ShowCount(const std::string& what) {
        m_Count->SetText(fmt::format("{}  {}", GetListCount(), what));
    }
    void Mark() {
        constexpr int SELL = 1;
        // The same button ends the marking when one is under way.
        if (IsMarking()) return EndMarking();
        BeginMarking({.most = 3, .mayMark = &Dugout::CharaData::IsSell, .mode = SELL});
    }

    Baseball::AtlasManager m_Atlases;
    Need<Label> m_Count;
};
COMPONENT(DugoutGallery)

}  // namespace game
