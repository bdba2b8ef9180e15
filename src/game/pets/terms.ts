import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import type { PetId } from './rows';

export const terms: Terms = {
  /** 1 when the player has the given pet; without an id, the number of pets. */
  HAVEPET: (petId) => (petId ? Number(game.mgrNewPet.isHavePet(Number(petId) as PetId)) : game.mgrNewPet.getAllPet(true).length),
  /** Id of the pet that follows, or 0. */
  FOLLOWPET: () => game.mgrNewPet.getFollowPetId(),
};
