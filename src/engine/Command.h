#pragma once
#include "engine/Application.h"

// What the program can be told to do instead of opening its window: `client --gallery DIR` runs the command "gallery"
// with DIR. It gives the exit code.
using Command = int (*)(const ApplicationSettings& settings, const std::vector<std::string>& arguments);

struct RegisteredCommand {
    RegisteredCommand(const char* name, Command run);
};
Command FindCommand(const std::string& name); // none if there is none
