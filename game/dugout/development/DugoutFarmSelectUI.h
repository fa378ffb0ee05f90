#pragma once

#include "game/dugout/data/DugoutData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

namespace game {

class DugoutFarmScene;

/// The rooms of the farm. The player opens one, gives it another name, or says where cards shall
/// go.
class DugoutFarmSelectUI : public UtilUIBase {
public:
    /// Where they shall go; an empty room when he has thought better of it.
    using BackCallback = std::function<void(const Dugout::FarmData& room)>;

    void SetFramScene(const Ref<DugoutFarmScene>& scene) { m_FarmScene = scene; }
    void Show(BackCallback backCallback);
    void Hide() { Owner().SetActive(false); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_TitleLabel, m_List)

private:
    void ShowRooms();
    void ChooseDestination(int place);
    Routine ChangeName(size_t place);

    Need<Label> m_TitleLabel;
    Need<RowList> m_List;
    BackCallback m_BackCallback;
    Ref<DugoutFarmScene> m_FarmScene;
};

}  // namespace game
