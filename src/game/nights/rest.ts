import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { column, icon, row, say, text } from '@/kit/words';
import { game } from '@/zvframework/game';
import { spanText } from '@/zvframework/tools/texts';
import { fittingRows, rowsOf } from './drawRow';
import type { RoomLook } from './RoomNight';

/** Kinds of nights. The row with the text at the end of a night has the type 10 × (grade − 1) plus this number. */
export const PEACEFUL = 5;
export const SLEEPLESS = 6;
export const DREAMS = 7;

/**
 * Percent of nights without sleep, or of nights with dreams: `type` says which. A hotel room and a rented room of the same grade have the same
 * chances.
 */
const chance = (type: number): number => Number.parseFloat(fittingRows(cfg.get_light_event_rent_db_map(), type).at(-1)?.value ?? '0') || 0;
export const sleeplessChance = (grade: number): number => chance(10 * grade + 2);
const NUMERALS = '一两三四五六七八九十';
/** Returns how often the player lies awake, in nights: "五六晚失眠一回". */
export function tellSleepless(grade: number): string {
  const percent = sleeplessChance(grade);
  if (percent === 0) return '一觉睡到天亮';
  const nights = 100 / percent;
  if (nights <= 1) return '今晚睡不着';
  if (nights > NUMERALS.length) return '几乎晚晚睡得香';
  const near = [...new Set([Math.floor(nights), Math.ceil(nights)])];
  return `${near.map((n) => NUMERALS[n - 1]).join('')}晚失眠一回`;
}
export const dreamChance = (grade: number): number => chance(10 * grade + 3);

type Rest = readonly [feel: number, full: number, health: number];
/** Mood, fullness and health gained in a night of this kind. */
function gainsOf(look: RoomLook, grade: number, kind: number): Rest {
  return game.mgrGameVip.rested(rowsOf(look.rows(), 10 * (grade - 1) + kind)[0]?.stateChange ?? []);
}
/** The gains of all possible nights, the lowest first. */
export function nightsOf(look: RoomLook, grade: number): Rest[] {
  const awake = sleeplessChance(grade);
  const kinds = [awake > 0 && SLEEPLESS, awake < 100 && PEACEFUL, awake < 100 && dreamChance(grade) > 0 && DREAMS];
  return kinds.flatMap((kind) => (kind ? [gainsOf(look, grade, kind)] : []));
}
/** Texts for the mood, fullness and health that a bed gives, from the worst night to the best. */
export const spansOf = (nights: readonly (readonly number[])[]): string[] =>
  [0, 1, 2].map((state) => spanText(nights.map((gains) => Math.round(gains[state] ?? 0))));

const gain = <const N extends string>(sign: string, label: N) => row([icon(sign, 18), text(label, 'number', { size: 15 })], { gap: 2 });
const gains = [gain('mood', 'labelFeel'), gain('food', 'labelFull'), gain('health', 'labelHealth')] as const;

/** The label before the gains. They are those of the night alone, without the hours before it. */
const A_NIGHT = '睡一觉';
const night = say(A_NIGHT, 'note');
/** Texts about a room: what its nights give, and the chance of a sleepless one. */
export const restPiece = column([row([night, ...gains], { gap: 12 }), text('labelSleepless', 'note')], { gap: 2 });
/** `restPiece` for a narrow card. */
export const slimRestPiece = column([night, ...gains, text('labelSleepless', 'note', { width: 160, textAlign: 'center', overflow: 'shrink' })], {
  gap: 0,
});
export function showRest(at: Record<'labelFeel' | 'labelFull' | 'labelHealth' | 'labelSleepless', Label>, look: RoomLook, grade: number): void {
  [at.labelFeel.string, at.labelFull.string, at.labelHealth.string] = spansOf(nightsOf(look, grade)) as [string, string, string];
  at.labelSleepless.string = tellSleepless(grade);
}
