/*
 * Gives a scene's root of widgets its fallback behaviour and builds further widgets by name below
 * a parent node. Both Init overloads throw here until a subclass overrides them, while ResetAll
 * passes the reset on to whichever widgets are set. The two static makers share one helper and
 * differ only in the call that copies the template.
 */
#include "game/play/GuiTop.h"

#include "engine/core/SceneFile.h"
#include "game/app/ErrorManager.h"
#include "game/play/Advice.h"
#include "game/play/HomerunEffectText.h"
#include "game/play/PlayBall.h"
#include "toolkit/AddChild.h"

namespace game {

COMPONENT(GuiLoaderBattle)
COMPONENT(DummyGUITop)

namespace {

/// Makes a copy with `make`, and gives it the template's place.
template <class Make>
Ref<Node> Instantiate(const Ref<Node>& parent, const std::string& name, Make make) {
    // An existing child is handed back as it is, so repeating a call makes no duplicate.
    if (const Ref<Node> known = parent->Find(name)) return known;
    // The parent's name is part of the path: below a node Center the template X is
    // Prefabs/Batting/Gui/Center/X, so renaming the node changes what is found.
    const Ref<Node> original = Template::Load("Prefabs/Batting/Gui/" + parent->Name() + "/" + name);
    if (!original) {
        ErrorManager::ShowDialog();
        return nullptr;
    }
    Node& made = make(*original);
    // Set after the copying, so the local values equal the template's, whatever `make` did to
    // them.
    made.SetLocalPosition(original->LocalPosition());
    made.SetLocalRotation(original->LocalRotation());
    made.SetLocalScale(original->LocalScale());
    return &made;
}

}  // namespace

void GuiTop::Init() {
    throw std::logic_error(Owner().Path() + ": this root of widgets has no Init()");
}

void GuiTop::Init(BattingController&) {
    throw std::logic_error(Owner().Path() + ": this root of widgets has no Init(controller)");
}

void GuiTop::ResetAll() {
    if (HomerunText) HomerunText->Reset();
    if (Advice) Advice->Reset();
    if (PlayBall) PlayBall->Reset();
    // Held as a plain Component, so it gets its reset as a message by name.
    if (CardGetSimple) CardGetSimple->Owner().Send("Reset");
}

Ref<Node> GuiTop::InstantiateGUI(const Ref<Node>& parent, const std::string& name) {
    return Instantiate(parent, name, [&](const Node& original) -> Node& {
        return World::Copy(original, parent.Get());
    });
}

Ref<Node> GuiTop::InstantiateUI(const Ref<Node>& parent, const std::string& name) {
    return Instantiate(parent, name,
                       [&](const Node& original) -> Node& { return AddChild(*parent, original); });
}

}  // namespace game
