/** Until a dog has run away: nobody chases it. */
export const mgrPet = { isChaseDog: (): boolean => false };
declare module '@/zvframework/game' {
  interface Game {
    mgrPet: typeof mgrPet;
  }
}
