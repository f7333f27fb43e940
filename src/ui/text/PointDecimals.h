#pragma once

// How points are stored and shown, as the game settings say.
struct PointDecimals {
    int viewCount = 5; // decimals on the screen
    int unitCount = 5; // decimals of a stored QP amount
    int sqpCount = 0; // decimals of a stored SQP amount
};

inline PointDecimals& Decimals()
{
    static PointDecimals decimals;
    return decimals;
}
