import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import type { PetId } from './rows';

export const terms: Terms = {
  /** 1 when that animal belongs to the player; without one: how many do. */
  HAVEPET: (petId) => (petId ? Number(game.mgrNewPet.isHavePet(Number(petId) as PetId)) : game.mgrNewPet.getAllPet(true).length),
  /** Which animal comes along, or 0. */
  FOLLOWPET: () => game.mgrNewPet.getFollowPetId(),
};
