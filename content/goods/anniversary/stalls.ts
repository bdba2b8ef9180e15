/** The games in the park for festival tickets: what each pays, by its column of the festival, and the answer with which it begins. */
export const stalls = { rewardDoudizhu: 529_021_040, rewardGobang: 529_021_050, rewardChess: 529_021_060 } as const;
