/** Until something happens in the new district: nobody stays away because of it, and nobody quarrels. */
export const mgrMapEvent = {
  /** What acts on the street now. */
  getAllEffectEvent: (): { name: string }[] => [],
  /** Percent more guests and money for shops of a theme; −1: for all of them. */
  getMapEventAllAdd: (_theme: number, _events: readonly unknown[]): [flow: number, income: number] => [0, 0],
  /** Two rows of `pedestrain_new_map_db`, or nobody. */
  fightNpcIds: [] as number[],
};
declare module '@/zvframework/game' {
  interface Game {
    mgrMapEvent: typeof mgrMapEvent;
  }
}
