import type { Figure } from '@/kit/figure';
import { clamp } from '@/zvframework/tools/data';
import { daysText } from '@/zvframework/tools/texts';
import { DAY, HOUR, MINUTE } from '@/zvframework/tools/time';
import { RANCH_ANIM_TYPE, RANCH_GROWTH_STAGE, type RanchAnimType } from './codes';
import { getCattleDbData, isCattleDie, isCattleHunger, isCattleNoMood, isFemale, restOfLife } from './herd';
import type { Cattle } from './record';
import type { RanchCattleRow } from './rows';

type Stages = readonly [child: string, grown: string];
/** Figures of young and grown animals by type. Their coat comes from their kind. */
export const figures: Record<RanchAnimType, Stages> = { 1: ['calf', 'cow'], 2: ['lamb', 'sheep'], 3: ['chick', 'chicken'] };
/** What an animal wears by its level, from the worst to the best. */
const finery = ['', '', 'rosette', 'wreath', 'crown'] as const;

export const figureOf = (row: RanchCattleRow, stage: number): string => figures[row.animType][stage === RANCH_GROWTH_STAGE.child ? 0 : 1];

/** Returns what the animal wears by slot: bow or horns, face and hat. */
export const wearsOf = (row: RanchCattleRow, stage: number): Record<string, string> => ({
  mark: isFemale(row) ? 'bow' : figureOf(row, stage) === 'sheep' ? 'horns' : '',
  face: row.bPoorQuality ? 'silly' : '',
  hat: finery[row.geneLv - 1] ?? '',
});
/** Shows an animal on a screen as it looks on the meadow. */
export function showAnimal(figure: Figure, row: RanchCattleRow, stage: number, motion: string): void {
  figure.show(figureOf(row, stage), motion, row.prefab, wearsOf(row, stage));
}
export const pictureOf = (row: RanchCattleRow, stage: number): string => (stage === RANCH_GROWTH_STAGE.child ? row.icon : row.iconAdult);

export const genderName = (row: RanchCattleRow): string => (isFemale(row) ? '母' : '公');
export const stageName = (stage: number): string => ['幼年', '青春期', '成年'][stage] ?? '';
export const partOf = (value: number, scale: number): number => clamp(value / scale, 0.01, 1);
export const readingOf = (value: number, scale: number): string => `${clamp(value, 0, scale).toFixed(1)}/${scale}`;

const feeling = (uid: number): string => (isCattleHunger(uid) ? '饥饿' : isCattleNoMood(uid) ? '沮丧' : '');
export const stateOfLiving = (uid: number): string => feeling(uid) || (isCattleDie(uid) ? '死亡' : '健康');
export const stateOf = (uid: number): string => (isCattleDie(uid) ? '死亡' : stateOfLiving(uid));

/** Returns the time that the animal has left to live, as on its card. */
export const lifeText = (cattle: Cattle): string => daysText(Math.max(0, restOfLife(cattle)), '小时');
/** Returns the time that an animal has left to live, as in the register. */
export function longLifeText(rest: number): string {
  const [days, hours, minutes, seconds] = [rest / DAY, (rest / HOUR) % 24, (rest / MINUTE) % 60, rest % 60].map(Math.floor);
  if (rest <= 0) return '无阳寿';
  if (rest < MINUTE) return `${seconds}秒`;
  if (rest < HOUR) return `${minutes}分:${seconds}秒`;
  return rest < DAY ? `${hours}时:${minutes}分:${seconds}秒` : `${days}天:${hours}时:${minutes}分`;
}
export const rowOf = (cattle: Cattle | undefined): RanchCattleRow | undefined => getCattleDbData(cattle?.cattleId ?? 0);
/** Returns the motion for what the animal feels. Chickens show only whether they are alive. */
export function moodOf({ uid, bEstrusIng, bDead }: Cattle, { animType }: RanchCattleRow, usual = 'idle'): string {
  if (animType === RANCH_ANIM_TYPE.chicken) return bDead ? 'wo' : usual;
  if (bDead) return 'sleep';
  return isCattleHunger(uid) ? 'hungry' : isCattleNoMood(uid) ? 'sad' : bEstrusIng ? 'love' : usual;
}
