#pragma once
#include <functional>
#include <string>
#include <string_view>

class SceneObject;

enum class LogLevel { Message, Warning, Error, Exception };

// The console under every log of the client. May be called from any thread.
class Log {
public:
    // Takes each line with the name of the object that it is about, if any. An empty one brings the console back.
    using Sink = std::function<void(LogLevel level, std::string_view text, std::string_view about)>;

    static void Write(LogLevel level, std::string_view text, const SceneObject* about = nullptr);
    static void SetSink(Sink sink);

    // Whether lines meant for developers are wanted: from the build, and tests may change it.
    static bool isDevelopment;
};
