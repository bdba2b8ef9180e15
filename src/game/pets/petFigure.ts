import { cfg } from '@/cfg';
import type { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type { PetId, PetSkillRow } from './rows';

/** Shows a pet on a screen with the given motion, or with a random one. */
export function showPet(figure: Figure, petId: PetId, motion = randomOne(cfg.get_pet_db(petId)!.animations)!): void {
  figure.show(cfg.get_pet_db(petId)!.spine, motion, game.mgrNewPet.getPetSkin(petId));
}

/** Text of a skill; its number gets the given colour. */
export function skillText(skill: PetSkillRow | undefined, color?: string): string {
  if (!skill) return '暂无';
  return skill.skillDesc.replace('%value', color ? `<color=${color}>${skill.descValue}</color>` : String(skill.descValue));
}
export const skillAt = (petId: PetId, level: number): PetSkillRow | undefined =>
  cfg.get_pet_skill_db(game.mgrNewPet.getPetLevelConfig(petId, level)?.skillId ?? 0);

/** A short amount for a slot: 9999, 1.0万, 123万. */
export function amountOf(amount: number): string {
  if (amount >= 1_000_000) return `${Math.floor(amount / 10_000)}万`;
  return amount >= 10_000 ? `${(amount / 10_000).toFixed(1)}万` : String(Math.floor(amount));
}
