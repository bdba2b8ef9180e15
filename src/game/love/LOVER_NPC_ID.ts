/** The three heroines, by their ids in `plot_npc_db`. */
export const LOVER_NPC_ID = { QiaoQiYue: 4, TingEr: 11, GuDaVuz: 18 } as const;
