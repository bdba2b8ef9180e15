/** The heroines, by their rows among the people of the stories. */
export const LOVER_NPC_ID = { QiaoQiYue: 4, TingEr: 11, GuDaVuz: 18 } as const;
