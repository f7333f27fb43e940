/*
 * Sends each line to the sink, or to stderr where none is set, and then to the reader if there is
 * one. One lock covers both writing and the change of either.
 */
#include "engine/ReadLog.h"
#include "engine/SceneObject.h"
#include <cstdio>
#include <mutex>

#ifdef DEVELOPER_BUILD
bool Log::isDevelopment = true;
#else
bool Log::isDevelopment = false;
#endif

// Recursive, so that a sink or reader may call the log on its own thread without a deadlock.
static std::recursive_mutex door;
static Log::Sink sink, reader;

static void WriteToConsole(LogLevel level, std::string_view text, std::string_view about)
{
    // In the order of LogLevel, whose value is the index.
    static const char* const names[] = {"", "warning: ", "error: ", "exception: "};
    std::fprintf(stderr, "%s%.*s%s%.*s\n", names[static_cast<int>(level)], static_cast<int>(text.size()), text.data(),
        about.empty() ? "" : " | ", static_cast<int>(about.size()), about.data());
}

void Log::Write(LogLevel level, std::string_view text, const SceneObject* about)
{
    std::scoped_lock const lock{door};
    std::string_view const name = about ? std::string_view{about->name} : std::string_view{};
    sink ? sink(level, text, name) : WriteToConsole(level, text, name);
    if (reader)
        reader(level, text, name);
}

void Log::SetSink(Sink next)
{
    std::scoped_lock const lock{door};
    sink = std::move(next);
}

void ReadLog(Log::Sink next)
{
    std::scoped_lock const lock{door};
    reader = std::move(next);
}
