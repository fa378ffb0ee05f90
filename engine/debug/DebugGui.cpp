/*
 * Draws controls through ImGui and shows its output with the engine's own quads. The first control
 * of a frame opens an ImGui frame with one window as large as the screen; each control then sets
 * its place, font and colour there. In Phase::Effects, Finish closes the frame and turns each draw
 * command into a Quads, which a component draws for the last camera only. These quads stay until
 * the next Finish, which empties the picture if no control was drawn since.
 */
#include "engine/debug/DebugGui.h"

#include <imgui.h>
#include <imgui_stdlib.h>

#include <algorithm>

#include "engine/core/Time.h"
#include "engine/core/World.h"
#include "engine/debug/DebugFonts.h"
#include "engine/graphics/Painter.h"
#include "engine/graphics/Screen.h"
#include "engine/graphics/View.h"
#include "engine/input/Input.h"
#include "engine/text/Utf8.h"

namespace engine {

namespace {

constexpr ImGuiWindowFlags Plain = ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoBackground |
                                   ImGuiWindowFlags_NoMove | ImGuiWindowFlags_NoSavedSettings;
constexpr float ScrollBarWidth = 1 / 24.f;  // of the screen's width: for fingers

ImU32 Pack(Colour colour) {
    return PackColour(colour);  // ImGui's layout is the same
}

/// Brings the controls into the picture.
class DebugGuiLayer : public Component {
public:
    void OnDraw(View& view) override;
};
COMPONENT(DebugGuiLayer)

/// ImGui keeps one context, with a frame that is open while components draw. Its triangles become
/// quads, which the camera that draws last shows just before its lens.
class DebugGuiFrame : public Service {
public:
    DebugGuiFrame()
        : m_context(ImGui::CreateContext()),
          m_fonts(*ImGui::GetIO().Fonts),
          m_material(Resources::Keep(std::make_unique<Material>("Interface", "DebugGui"))) {
        ImGuiIO& io = ImGui::GetIO();
        // Without a file name ImGui saves no window settings.
        io.IniFilename = nullptr;
#if IMGUI_VERSION_NUM >= 18700
        io.ConfigInputTrickleEventQueue = false;  // all that came in a frame counts in it
#else
        for (const auto& [key, code] : KeyCodes) io.KeyMap[code] = static_cast<int>(key);
#endif
        ImGuiStyle& style = ImGui::GetStyle();
        style.AntiAliasedLines = style.AntiAliasedFill = false;
        style.WindowPadding = {0, 0};
        style.WindowBorderSize = style.ChildBorderSize = 0;
        World::At(Phase::Effects, [this] { Finish(); });
    }
    // The context goes before the members, while m_fonts still holds the font bytes that its atlas
    // borrows.
    ~DebugGuiFrame() override { ImGui::DestroyContext(m_context); }

    /// The first control of a frame opens it.
    void Open() {
        if (std::exchange(m_open, true)) return;
        ImGuiIO& io = ImGui::GetIO();
        const auto width = static_cast<float>(Screen::Width());
        io.DisplaySize = {width, static_cast<float>(Screen::Height())};
        // ImGui demands a time step above zero, so a frame without one gets a tiny one.
        io.DeltaTime = std::max(Time::RealDelta(), 1e-4f);
        ImGui::GetStyle().ScrollbarSize = width * ScrollBarWidth;
        TakeInput(io);
        // Fonts may only change between frames, and NewFrame needs a finished atlas, so this has
        // to stand before it.
        m_fonts.Update();
        ImGui::NewFrame();
        ImGui::SetNextWindowPos({0, 0});
        ImGui::SetNextWindowSize(io.DisplaySize);
        ImGui::Begin("Screen", nullptr, Plain);
    }

    DebugFonts& Fonts() { return m_fonts; }

    void Draw(View& view) {
        if (m_used == 0 || &view.Eye() != LastCamera()) return;
        const Mat4 place = Lens(view.Eye());
        for (size_t i = 0; i < m_used; ++i) {
            // Clip rectangles are in pixels like the corners, so they go through the same matrix.
            for (ClipWindow& clip : m_quads[i]->clips) clip.place = place;
            view.Draw(*m_quads[i], place);
        }
    }

private:
    static constexpr std::pair<Key, ImGuiKey> KeyCodes[] = {
        {Key::Return, ImGuiKey_Enter},     {Key::Backspace, ImGuiKey_Backspace},
        {Key::Delete, ImGuiKey_Delete},    {Key::Left, ImGuiKey_LeftArrow},
        {Key::Right, ImGuiKey_RightArrow}, {Key::Home, ImGuiKey_Home},
        {Key::End, ImGuiKey_End},          {Key::Escape, ImGuiKey_Escape}};

    void TakeInput(ImGuiIO& io) {
        Input& input = World::Get<Input>();
        const bool touches = input.PointerHeld() || input.PointerUp();
        const Vec2 finger = input.PointerPosition();
        // ImGui counts y from the top: at a height of 1920 a finger at 1900 gives 20. The place is
        // kept in the frame of the release, or a button wouldn't notice that the finger went up on
        // it. Without a finger the mouse is nowhere.
        io.MousePos =
            touches ? ImVec2(finger.x, io.DisplaySize.y - finger.y) : ImVec2(-FLT_MAX, -FLT_MAX);
        io.MouseDown[0] = input.PointerHeld();
        for (const auto& [key, code] : KeyCodes) {
            const bool down = std::ranges::count(input.Keys(), key) > 0;
#if IMGUI_VERSION_NUM >= 18700
            io.AddKeyEvent(code, down);
#else
            io.KeysDown[static_cast<int>(key)] = down;
#endif
        }
        io.AddInputCharactersUTF8(input.Text().c_str());
        // ImGui's wish stems from an earlier frame, as NewFrame comes after this. Only a change is
        // passed on to the keyboard.
        if (io.WantTextInput != m_typing) input.WantKeyboard(m_typing = io.WantTextInput);
    }

    void Finish() {
        m_used = 0;
        if (!std::exchange(m_open, false)) return;
        ImGui::End();
        ImGui::Render();
        const ImDrawData& data = *ImGui::GetDrawData();
        for (int i = 0; i < data.CmdListsCount; ++i) {
            const ImDrawList& list = *data.CmdLists[i];
            for (const ImDrawCmd& command : list.CmdBuffer) Take(list, command);
        }
        if (m_used > 0 && !m_layer) {
            Node& node = World::Create("DebugGui");
            World::KeepAcrossLoads(node);
            m_layer = &node.Add<DebugGuiLayer>();
        }
    }

    void Take(const ImDrawList& list, const ImDrawCmd& command) {
        // The Quads of earlier frames are used again; m_used tells how many of them belong to the
        // present picture.
        if (m_used == m_quads.size()) m_quads.push_back(std::make_unique<Quads>());
        Quads& quads = *m_quads[m_used++];
        quads.Clear();
        quads.queue = Queue::Overlay;
        quads.sortingOrder = 32767;
        const Vec2 low(command.ClipRect.x, command.ClipRect.y);
        const Vec2 high(command.ClipRect.z, command.ClipRect.w);
        // ClipRect holds left, top, right and bottom: 10, 20, 110, 60 become the centre 60, 40 and
        // the size 100, 40. An inverted one gets the size 0.
        quads.clips = {{.centre = (low + high) * 0.5f, .size = glm::max(high - low, Vec2(0))}};

        // This is what ImGui was given as a texture: the font page from DebugFonts::Update or the
        // picture of a Box.
        const Ref<Texture> texture = static_cast<Texture*>(command.GetTexID());
        const ImDrawIdx* index = list.IdxBuffer.Data + command.IdxOffset;
        const ImDrawIdx* end = index + command.ElemCount;
        auto corner = [&](ImDrawIdx number) {
            const ImDrawVert& vertex = list.VtxBuffer[static_cast<int>(command.VtxOffset) + number];
            return Quads::Corner{
                {vertex.pos.x, vertex.pos.y, 0}, {vertex.uv.x, 1 - vertex.uv.y}, vertex.col};
        };
        while (index < end) {
            // ImGui writes a rectangle as two triangles that share a diagonal: 0, 1, 2, 0, 2, 3
            // become one quad with the corners 0, 1, 2, 3. A triangle that has no such partner
            // repeats its last corner, 0, 1, 2, 2, so that the second half of its quad has no
            // area.
            const bool rectangle = end - index >= 6 && index[3] == index[0] && index[4] == index[2];
            const std::array corners{corner(index[0]), corner(index[1]), corner(index[2]),
                                     corner(rectangle ? index[5] : index[2])};
            quads.Add(m_material, texture, corners);
            index += rectangle ? 6 : 3;
        }
    }

    static const Camera* LastCamera() {
        const Camera* last = nullptr;
        for (const Camera* camera : World::Get<Painter>().Cameras()) {
            // Cameras with a target don't count. Among equal orders the later one in the list
            // wins; without a camera the result is null, and Draw shows nothing.
            if (!camera->target && (!last || camera->order >= last->order)) last = camera;
        }
        return last;
    }

    /// Turns pixels from the top left into places right before the camera.
    static Mat4 Lens(const Camera& camera) {
        const auto width = static_cast<float>(camera.Width());
        const auto height = static_cast<float>(camera.Height());
        // A ten-thousandth of the depth range beyond the near plane, so that the controls aren't
        // cut off by it: 0.3 and 1000.3 give 0.4.
        const float near = camera.nearClip + (camera.farClip - camera.nearClip) * 1e-4f;
        const Vec3 corner = camera.ScreenToWorld({0, height, near});
        const Vec3 right = (camera.ScreenToWorld({width, height, near}) - corner) / width;
        const Vec3 down = (camera.ScreenToWorld({0, 0, near}) - corner) / height;
        // A point x, y becomes corner + x * right + y * down: 0, 0 is the top left of the picture,
        // and width, height the bottom right.
        return {Vec4(right, 0), Vec4(down, 0), Vec4(camera.Owner().Forward(), 0), Vec4(corner, 1)};
    }

    ImGuiContext* m_context;
    DebugFonts m_fonts;
    Ref<Material> m_material;
    std::vector<std::unique_ptr<Quads>> m_quads;
    size_t m_used = 0;
    bool m_open = false;
    bool m_typing = false;
    Ref<DebugGuiLayer> m_layer;
};

void DebugGuiLayer::OnDraw(View& view) {
    World::Get<DebugGuiFrame>().Draw(view);
}

DebugGuiFrame& Frame() {
    auto& frame = World::Get<DebugGuiFrame>();
    frame.Open();
    return frame;
}

/// One control: its place, its name for ImGui, and its font.
class Control {
public:
    Control(DebugGui::Rect place, const DebugStyle& style, std::string_view text = {})
        : m_text(text) {
        DebugGuiFrame& frame = Frame();
        frame.Fonts().Need(text);
        ImGui::PushFont(frame.Fonts().Get(DebugGui::LineHeight(style)));
        // The controls carry no name but "##", so their place, cut to whole pixels, tells them
        // apart. Two with the same corner in one area would share their state, and one that moves
        // while it is used loses it.
        ImGui::PushID(static_cast<int>(place.x));
        ImGui::PushID(static_cast<int>(place.y));
        ImGui::PushStyleColor(ImGuiCol_Text, Pack(style.colour));
        ImGui::SetCursorPos({place.x, place.y});
        // SetCursorPos counts from the window and its scrolling, but draw lists count from the
        // screen, so the corner is read back.
        m_corner = ImGui::GetCursorScreenPos();
        m_size = {place.width, place.height};
    }
    ~Control() {
        ImGui::PopStyleColor();
        ImGui::PopID();
        ImGui::PopID();
        ImGui::PopFont();
    }
    Control(const Control&) = delete;

    ImVec2 Corner() const { return m_corner; }
    ImVec2 End() const { return {m_corner.x + m_size.x, m_corner.y + m_size.y}; }
    ImVec2 Size() const { return m_size; }

    void Write(bool centred, bool wrap) const {
        const char *begin = m_text.data(), *end = begin + m_text.size();
        const float wrapWidth = wrap ? m_size.x : 0;
        ImVec2 pen = m_corner;
        if (centred) {
            // For no wrapping CalcTextSize takes -1, but AddText takes 0. A text 80 pixels wide in
            // a place of 200 moves 60 to the right; one that is too wide starts at the left edge.
            const ImVec2 size = ImGui::CalcTextSize(begin, end, false, wrap ? wrapWidth : -1);
            pen.x += std::max((m_size.x - size.x) / 2, 0.0f);
            pen.y += std::max((m_size.y - size.y) / 2, 0.0f);
        }
        ImGui::GetWindowDrawList()->AddText(ImGui::GetFont(), ImGui::GetFontSize(), pen,
                                            ImGui::GetColorU32(ImGuiCol_Text), begin, end,
                                            wrapWidth);
    }

private:
    std::string_view m_text;
    ImVec2 m_corner, m_size;
};

/// While the text is edited ImGui keeps its own copy, so the limit holds there.
int CutText(ImGuiInputTextCallbackData* edited) {
    const int most = *static_cast<const int*>(edited->UserData);
    std::string_view rest(edited->Buf, static_cast<size_t>(edited->BufTextLen));
    // What is left after `most` characters is too much, counted in bytes: with a limit of 2, three
    // kana of 3 bytes each leave 3, which are deleted from byte 6 on. With 0 the loop doesn't run
    // and nothing is deleted.
    for (int i = 0; i < most && !rest.empty(); ++i) TakeCharacter(rest);
    const int extra = most > 0 ? static_cast<int>(rest.size()) : 0;
    if (extra > 0) edited->DeleteChars(edited->BufTextLen - extra, extra);
    return 0;
}

/// A part of the screen that ends also when what draws in it throws.
class Part {
public:
    Part(DebugGui::Rect place, ImGuiWindowFlags flags) {
        Frame();
        ImGui::SetCursorPos({place.x, place.y});
        const ImGuiID name = ImGui::GetID(fmt::format("{},{}", place.x, place.y).c_str());
        // ImGui takes a size of 0 or less as relative to the room left in the window, hence at
        // least 1.
        ImGui::BeginChild(name, {std::max(place.width, 1.0f), std::max(place.height, 1.0f)}, false,
                          flags);
    }
    ~Part() { ImGui::EndChild(); }
    Part(const Part&) = delete;
};

}  // namespace

void DebugGui::Box(Rect place, const DebugStyle& style) {
    const Control control(place, style);
    ImDrawList& list = *ImGui::GetWindowDrawList();
    if (style.picture) {
        list.AddImage(style.picture.Get(), control.Corner(), control.End());
    } else {
        // Clear is the style's default, so for a box it stands for black at 60 percent.
        const Colour back =
            style.background == Colour::Clear ? Colour{0, 0, 0, 0.6f} : style.background;
        list.AddRectFilled(control.Corner(), control.End(), Pack(back));
    }
    // What a draw list gets doesn't count as contents. The Dummy claims the place, so that a
    // surrounding ScrollView knows how far it can scroll.
    ImGui::Dummy(control.Size());
}

void DebugGui::Label(Rect place, std::string_view text, const DebugStyle& style) {
    const Control control(place, style, text);
    ImGui::GetWindowDrawList()->AddRectFilled(control.Corner(), control.End(),
                                              Pack(style.background));
    control.Write(style.centred, style.wrap);
    ImGui::Dummy(control.Size());
}

bool DebugGui::Button(Rect place, std::string_view text, const DebugStyle& style) {
    const Control control(place, style, text);
    const bool pressed = ImGui::Button("##", control.Size());
    // Written after the button, so that the text lies above its background.
    control.Write(true, false);
    return pressed;
}

bool DebugGui::TextField(Rect place, std::string& text, int most, const DebugStyle& style) {
    const Control control(place, style, text);
    ImGui::SetNextItemWidth(place.width);
    // A field is as high as its font plus twice the padding: a place of 60 with a font of 20 needs
    // 20.
    ImGui::PushStyleVar(ImGuiStyleVar_FramePadding,
                        {4, std::max((place.height - ImGui::GetFontSize()) / 2, 0.0f)});
    const std::string before = text;
    ImGui::InputText("##", &text, ImGuiInputTextFlags_CallbackEdit, CutText, &most);
    ImGui::PopStyleVar();
    return text != before;
}

int DebugGui::Slider(Rect place, int value, int low, int high) {
    const Control control(place, {}, "");
    ImGui::SetNextItemWidth(place.width);
    ImGui::SliderInt("##", &value, low, high, "%d", ImGuiSliderFlags_AlwaysClamp);
    return value;
}

void DebugGui::Area(Rect place, const std::function<void()>& contents) {
    const Part part(place, Plain);
    contents();
}

void DebugGui::ScrollView(Rect place, Vec2& position, const std::function<void()>& contents) {
    const Part part(place, ImGuiWindowFlags_HorizontalScrollbar | ImGuiWindowFlags_NoBackground);
    ImGuiStorage& memory = *ImGui::GetStateStorage();
    const ImGuiID x = ImGui::GetID("x"), y = ImGui::GetID("y");
    // The child window remembers the position given back last. If the caller still passes that
    // one, any difference comes from the user's scrolling and is handed out: 120 remembered and
    // passed, 150 scrolled, gives 150. Any other value is the caller's wish and is set instead. A
    // new view remembers 0, 0.
    if (position == Vec2(memory.GetFloat(x), memory.GetFloat(y))) {
        position = {ImGui::GetScrollX(), ImGui::GetScrollY()};
    } else {  // the caller moved it
        ImGui::SetScrollX(position.x);
        ImGui::SetScrollY(position.y);
    }
    memory.SetFloat(x, position.x);
    memory.SetFloat(y, position.y);
    contents();
}

float DebugGui::LineHeight(const DebugStyle& style) {
    // A screen height of 1920 gives 38.4, which DebugFonts::Get rounds to 38.
    return style.fontSize > 0 ? style.fontSize : static_cast<float>(Screen::Height()) / 50;
}

}  // namespace engine
