/*
 * Passes the debug calls on to the current DebugView and writes formatted texts to the log. While
 * there is no view, the calls that need one do nothing and the console counts as hidden.
 */
#include "foundation/logging/Debug.h"

// A faulty format text is logged as it stands: a log line is no reason for the game to stumble.
void Debug::WriteFormat(LogLevel level, const SceneObject* context, std::string_view format,
    std::initializer_list<Orvo::FormatArgument> arguments)
{
    std::string text;
    try {
        text = Orvo::FormatList(format, {arguments.begin(), arguments.size()});
    } catch (const Orvo::FormatError&) {
        // The placeholders stay visible in the line, and the arguments are left out.
        text = format;
    }
    ::Log::Write(level, text, context);
}

void Debug::Break()
{
    if (DebugView::current)
        DebugView::current->Pause();
}

void Debug::DebugBreak()
{
    if (DebugView::current)
        DebugView::current->BreakIntoDebugger();
}

void Debug::ClearDeveloperConsole()
{
    if (DebugView::current)
        DebugView::current->ClearConsole();
}

bool Debug::developerConsoleVisible() { return DebugView::current && DebugView::current->consoleVisible; }

// Without a view the wish is not remembered, so a view that appears later is unaffected by it.
void Debug::SetDeveloperConsoleVisible(bool visible)
{
    if (DebugView::current)
        DebugView::current->consoleVisible = visible;
}

void Debug::DrawLine(Vec3 start, Vec3 end, Colour colour, float duration, bool depthTest)
{
    if (DebugView::current)
        DebugView::current->DrawLine(start, end, colour, duration, depthTest);
}
