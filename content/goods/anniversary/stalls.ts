/** Games in the park that pay festival tickets: the column of `anniversary_config_db` with the pay, and the option that begins the game. */
export const stalls = { rewardDoudizhu: 529_021_040, rewardGobang: 529_021_050, rewardChess: 529_021_060 } as const;
