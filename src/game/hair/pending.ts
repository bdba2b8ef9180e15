/** Until the barber cuts hair: nobody has had any cut. */
export const mgrHaircut = { isTakedHairStyleId: (_hairStyleId: number): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrHaircut: typeof mgrHaircut;
  }
}
