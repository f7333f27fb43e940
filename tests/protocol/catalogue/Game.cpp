#include "tests/protocol/Catalogue.h"

std::vector<MessageKind> GameMessages() { return Kinds<>(); }
