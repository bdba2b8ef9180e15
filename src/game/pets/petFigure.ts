import { cfg } from '@/cfg';
import type { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type { PetId, PetSkillRow } from './rows';

/** An animal on a screen, at one of the things that it does; without a motion at any of them. */
export function showPet(figure: Figure, petId: PetId, motion = randomOne(cfg.get_pet_db(petId)!.animations)!): void {
  figure.show(cfg.get_pet_db(petId)!.spine, motion, game.mgrNewPet.getPetSkin(petId));
}

/** What a skill does, with its number in a colour of its own where one is given. */
export function skillText(skill: PetSkillRow | undefined, color?: string): string {
  if (!skill) return '暂无';
  return skill.skillDesc.replace('%value', color ? `<color=${color}>${skill.descValue}</color>` : String(skill.descValue));
}
export const skillAt = (petId: PetId, level: number): PetSkillRow | undefined =>
  cfg.get_pet_skill_db(game.mgrNewPet.getPetLevelConfig(petId, level)?.skillId ?? 0);

/** 9999, 1.0万, 123万: short enough for a slot. */
export function amountOf(amount: number): string {
  if (amount >= 1_000_000) return `${Math.floor(amount / 10_000)}万`;
  return amount >= 10_000 ? `${(amount / 10_000).toFixed(1)}万` : String(Math.floor(amount));
}
