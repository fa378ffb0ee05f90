#pragma once

#include <string>

#include "game/app/SingletonComponent.h"

namespace game {

class Advice;
class BattingController;
class HomerunEffectText;
class PlayBall;

/// The play scene's own widgets, beside the screens of the modes. Each may be absent.
class GuiTop : public SingletonComponent<GuiTop> {
public:
    Ref<Node> Center, CenterTop, LeftBottom, RightBottom, CenterBottom;
    Ref<game::Advice> Advice;
    Ref<game::PlayBall> PlayBall;
    Ref<HomerunEffectText> HomerunText;
    Ref<Component> CardGetSimple;  // a popup that understands "Reset"

    // Virtual: what a scene's root does with them.

    void Initialize() override {}
    virtual void Init();  // throws, unless a root has it
    virtual void Init(BattingController& controller);
    virtual void OnStartFlying() = 0;
    virtual void OnFinishFlying() = 0;
    virtual void ResetAll();  // hides all of them

    // The parent's child of that name; else a new one from "Prefabs/Batting/Gui/", from the folder
    // named like the parent. None, and an error dialog, without such a template.

    static Ref<Node> InstantiateGUI(const Ref<Node>& parent, const std::string& name);
    static Ref<Node> InstantiateUI(const Ref<Node>& parent, const std::string& name);

    FIELDS(Center, CenterTop, LeftBottom, RightBottom, CenterBottom, Advice, PlayBall, HomerunText,
           CardGetSimple)
};

class GuiLoaderBattle : public GuiTop {
public:
    void Init(BattingController&) override {}
    void OnStartFlying() override {}
    void OnFinishFlying() override {}
};

/// For scenes whose mode shows all else by itself.
class DummyGUITop : public GuiTop {
public:
    void Init(BattingController&) override { ResetAll(); }
    void OnStartFlying() override {}
    void OnFinishFlying() override {}
};

}  // namespace game
