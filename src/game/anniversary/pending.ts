import { cfg } from '@/cfg';
import type { PetId } from '@/game/pets/rows';

/** Until the town celebrates its newcomers: the book holds everybody who has a page, and all that is told about him. */
export const mgrAnniversary2023 = {
  getCharacterIds: (_all: boolean): number[] => Object.values(cfg.get_character_book_db_map()).map(({ id }) => id),
  getCharacterStoryIds: (characterId: number): number[] => cfg.get_character_book_db(characterId)?.storyIds ?? [],
  /** From whom one may choose where a festival gives a pet away. */
  getAnniversaryPetIds: (): PetId[] => [3, 5, 7],
  config: {
    /** Tickets for a won game at its stalls. */
    rewardChess: 0,
    rewardGobang: 0,
    rewardDoudizhu: 0,
    /** The task during which litter lies in the park, what there is for a piece of it, and how much of that: least and most. */
    parkGarbageReplyTaksId: 0,
    garbageItems: [] as readonly number[],
    garbageCount: [0, 0] as readonly [number, number],
  },
  /** It celebrates just now, with music in the park. */
  isStageHappyIng: (): boolean => false,
  isStageOver: (): boolean => false,
};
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
    mgrAnniversary2023: typeof mgrAnniversary2023;
    mgrAnniversary2024: typeof mgrAnniversary2024;
  }
}
