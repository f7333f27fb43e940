/*
 * Gives game code one front for logging and debug drawing. The logging calls turn their arguments
 * into text and end in Log::Write with a level; the check for a developers' build sits in the
 * individual calls, not in Write, so each new call has to decide for itself. View-related calls
 * are only declared here, apart from DrawRay, which builds on DrawLine.
 */
#pragma once
#include "engine/DebugView.h"
#include "engine/Log.h"
#include "foundation/Format.h"
#include <exception>

// The log that the game writes to. Log, LogError and LogFormat are for developers and print in their builds only; all
// others print always. A context is the object that a line is about.
class Debug {
public:
    static bool isDebugBuild() { return ::Log::isDevelopment; }

    static void Log(const auto& message, const SceneObject* context = nullptr)
    {
        // Tested before the message is turned into text, so other builds skip that work.
        if (isDebugBuild())
            LogInfo(message, context);
    }
    static void LogError(const auto& message, const SceneObject* context = nullptr)
    {
        if (isDebugBuild())
            Write(LogLevel::Error, message, context);
    }
    // Has no build check of its own; Log adds one, while LogCat relies on there being none.
    static void LogInfo(const auto& message, const SceneObject* context = nullptr)
    {
        Write(LogLevel::Message, message, context);
    }
    static void LogWarning(const auto& message, const SceneObject* context = nullptr)
    {
        Write(LogLevel::Warning, message, context);
    }
    // Records only the text of what, not the exception's type.
    static void LogException(const std::exception& exception, const SceneObject* context = nullptr)
    {
        Write(LogLevel::Exception, exception.what(), context);
    }

    static void LogFormat(const SceneObject* context, std::string_view format, const auto&... arguments)
    {
        if (isDebugBuild())
            WriteFormat(LogLevel::Message, context, format, {arguments...});
    }
    static void LogWarningFormat(const SceneObject* context, std::string_view format, const auto&... arguments)
    {
        WriteFormat(LogLevel::Warning, context, format, {arguments...});
    }
    // Unlike LogError, this prints in players' builds too.
    static void LogErrorFormat(const SceneObject* context, std::string_view format, const auto&... arguments)
    {
        WriteFormat(LogLevel::Error, context, format, {arguments...});
    }
    // The type of the first argument selects the overload: a text lands here, an object pointer in
    // the one with a context.
    static void LogFormat(std::string_view format, const auto&... arguments)
    {
        if (isDebugBuild())
            WriteFormat(LogLevel::Message, nullptr, format, {arguments...});
    }
    static void LogWarningFormat(std::string_view format, const auto&... arguments)
    {
        WriteFormat(LogLevel::Warning, nullptr, format, {arguments...});
    }
    static void LogErrorFormat(std::string_view format, const auto&... arguments)
    {
        WriteFormat(LogLevel::Error, nullptr, format, {arguments...});
    }

    // The parts are joined without separators, so "Chips " and 5 give "Chips 5". Starting from an
    // empty string lets a call with no parts compile and log an empty line.
    static void LogCat(const auto&... parts) { LogInfo((std::string{} + ... + Orvo::ToText(parts))); }
    static void LogInfoCat(const auto&... parts) { LogCat(parts...); }
    static void LogWarningCat(const auto&... parts) { LogWarning((std::string{} + ... + Orvo::ToText(parts))); }
    // Goes straight to Write, because LogError would drop the line outside developers' builds.
    static void LogErrorCat(const auto&... parts)
    {
        Write(LogLevel::Error, (std::string{} + ... + Orvo::ToText(parts)), nullptr);
    }

    // The caller still evaluates the arguments, so their side effects remain.
    static void Assert(bool, const auto&...) { } // prints and stops nothing, in every build

    static void Break();
    static void DebugBreak();
    static void ClearDeveloperConsole();
    static bool developerConsoleVisible();
    static void SetDeveloperConsoleVisible(bool visible);
    static void DrawLine(Vec3 start, Vec3 end, Colour colour = {}, float duration = 0, bool depthTest = true);
    // The direction also carries the length: from (1,0,0) along (0,2,0) the line ends at (1,2,0).
    static void DrawRay(Vec3 start, Vec3 direction, Colour colour = {}, float duration = 0, bool depthTest = true)
    {
        DrawLine(start, start + direction, colour, duration, depthTest);
    }

private:
    static void Write(LogLevel level, const auto& message, const SceneObject* context)
    {
        ::Log::Write(level, Orvo::ToText(message), context);
    }
    // The list refers to temporaries that last only for the call, so it must not be kept.
    static void WriteFormat(LogLevel level, const SceneObject* context, std::string_view format,
        std::initializer_list<Orvo::FormatArgument> arguments);
};
