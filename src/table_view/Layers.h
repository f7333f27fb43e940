#pragma once

// What cameras tell apart.
enum eLayer : int {
    LAYER_DEFAULT = 0,
    LAYER_PLAYER = 1,
    LAYER_MAINPLAYER = 2, // the own avatar
    LAYER_EMOTICON = 3,
    LAYER_MYEMOTICON = 4, // what is aimed at the own avatar
    LAYER_LOBBYPLAYER = 5, // avatars in windows
};
