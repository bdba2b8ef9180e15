/** Until balloons are shot at: nobody has a slingshot in the hand. */
export const mgrAnniversary2024 = {
  isInShoot: (): boolean => false,
  /** Which balloon a gift has hung on, by the gift's item. */
  balloonGift2Type: {} as Record<number, number>,
  /** How often there was no scrap of the festive clothes in a gift, and whether that is often enough. */
  addNoFragmentCount: (): void => {},
  cleanNoFragmentCount: (): void => {},
  tryTriggerGuaranteed: (): boolean => false,
};
declare module '@/zvframework/game' {
  interface Game {
    mgrAnniversary2024: typeof mgrAnniversary2024;
  }
}
