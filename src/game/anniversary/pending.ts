/** Until balloons are shot at: nobody has a slingshot in the hand. */
export const mgrAnniversary2024 = { isInShoot: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrAnniversary2024: typeof mgrAnniversary2024;
  }
}
