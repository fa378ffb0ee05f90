/*
 * Declares the parts of a machine's panel, which show or hide themselves to suit the machine.
 * Update is the way in: it asks ShouldBeShowed, switches the node on or off, and calls Show only
 * for a part that stays. NotBuyMachineInfoDisplayer passes Update on to the parts it holds, so the
 * conditions for release are chosen in the same way one step further down.
 */
#pragma once

#include <vector>

#include "game/events/battingcenter/BattingCenterSelectData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// A part of a machine's panel that decides by itself whether it belongs there.
class MachineInfoDisplayerBase : public Component {
public:
    using Machine = BattingCenter::BattingMachineData;
    using Event = BattingCenter::BattingCenterSelectData;

    // The node is active before Show fills it. A hidden part isn't filled and keeps its old
    // contents until it is shown again.
    void Update(const Machine& machine, const Event& event) {
        const bool isShown = ShouldBeShowed(machine);
        Owner().SetActive(isShown);
        if (isShown) Show(machine, event);
    }

protected:
    // Depends on the machine alone; the player's points, for one, can't hide a part, only change
    // what Show puts in it.
    virtual bool ShouldBeShowed(const Machine& machine) const = 0;
    virtual void Show(const Machine& machine, const Event& event) = 0;
};

/// Of a machine that can be played.
class NormalMachineInfoDisplayer : public MachineInfoDisplayerBase {
public:
    FIELDS(m_Discription, m_BackGround, m_LimitIcon)

protected:
    bool ShouldBeShowed(const Machine& machine) const override { return machine.released; }
    void Show(const Machine& machine, const Event& event) override;

private:
    Need<Label> m_Discription;
    Need<SpriteView> m_BackGround;
    Need<Node> m_LimitIcon;
};

/// Of one that is still locked: what releases it.
class NotBuyMachineInfoDisplayer : public MachineInfoDisplayerBase {
public:
    FIELDS(m_ReleaseInfos)

protected:
    bool ShouldBeShowed(const Machine& machine) const override { return !machine.released; }
    void Show(const Machine& machine, const Event& event) override;

private:
    // Updated only while the machine is locked, since this part's Show isn't called otherwise.
    std::vector<Ref<MachineInfoDisplayerBase>> m_ReleaseInfos;
};

// The points that release a machine, beside those the player has.
class PointReleaseInfoDisplayer : public MachineInfoDisplayerBase {
public:
    FIELDS(NeedPoint, CurrentPoint, m_ReleaseButton)

protected:
    bool ShouldBeShowed(const Machine& machine) const override {
        return machine.releasePt != Machine::NOT_VALID_VALUE;
    }
    void Show(const Machine& machine, const Event& event) override;

private:
    Need<Label> NeedPoint, CurrentPoint;
    Need<Node> m_ReleaseButton;  // when the player has the points
};

// The rarity that a card must reach to release the machine.
class RarityReleaseInfoDisplayer : public MachineInfoDisplayerBase {
public:
    FIELDS(m_Discription)

protected:
    bool ShouldBeShowed(const Machine& machine) const override {
        return machine.releaseRarityRank != Machine::NOT_VALID_VALUE;
    }
    void Show(const Machine& machine, const Event& event) override;

private:
    Need<Label> m_Discription;
};

}  // namespace game
