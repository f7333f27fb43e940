#pragma once

namespace Brenvik::Dalmora {

// The player has seen how an exchange of points ended: the next step's lock opens now.
struct ExchangeSeen { };

}
