#pragma once
#include "app/tour/Tour.h"

// Has the practice server do what its console runs as "lobby COMMAND", or as "social COMMAND" if it begins so.
void CommandServer(Tour& tour, const std::string& command);
