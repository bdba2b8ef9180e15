/** The tables of the game and their rows. A feature adds its tables where it declares their rows: `declare module '@/cfg' { interface Tables { … } }`. */
export interface Tables {}

export type Cfg = { [K in keyof Tables as `get_${K}`]: (id: number | string) => Tables[K] | undefined } & {
  [K in keyof Tables as `forDb_${K}`]: (visit: (id: string, row: Tables[K]) => unknown) => void;
} & { [K in keyof Tables as `get_${K}_map`]: () => Record<string, Tables[K]> };
