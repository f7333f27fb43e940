#include "engine/Command.h"
#include <map>

static auto& Commands()
{
    static std::map<std::string, Command> commands;
    return commands;
}

RegisteredCommand::RegisteredCommand(const char* name, Command run) { Commands()[name] = run; }

Command FindCommand(const std::string& name)
{
    auto const found = Commands().find(name);
    return found == Commands().end() ? nullptr : found->second;
}
