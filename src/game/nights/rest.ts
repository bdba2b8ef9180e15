import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { column, icon, row, text } from '@/kit/words';
import { game } from '@/zvframework/game';
import { rowsOf } from './drawRow';
import type { RoomLook } from './RoomNight';

/** How a night can go: 10 × (grade − 1) + this is the type of its closing. */
export const PEACEFUL = 5;
export const SLEEPLESS = 6;
export const DREAMS = 7;

/** Percent of nights without sleep, and with dreams: the hotel's guests sleep as well as those of a rented room of the same grade. */
const chance = (type: number): number => Number.parseFloat(rowsOf(cfg.get_light_event_rent_db_map(), type).at(-1)?.value ?? '0') || 0;
export const sleeplessChance = (grade: number): number => chance(10 * grade + 2);
export const dreamChance = (grade: number): number => chance(10 * grade + 3);

type Rest = readonly [feel: number, full: number, health: number];
/** Mood, fullness and health that a night of that kind gives. */
function gainsOf(look: RoomLook, grade: number, kind: number): Rest {
  return game.mgrGameVip.rested(rowsOf(look.rows(), 10 * (grade - 1) + kind)[0]?.stateChange ?? []);
}
/** The same of every night that he can have there, the poorest first. */
export function nightsOf(look: RoomLook, grade: number): Rest[] {
  const kinds = [sleeplessChance(grade) > 0 && SLEEPLESS, PEACEFUL, dreamChance(grade) > 0 && DREAMS];
  return kinds.flatMap((kind) => (kind ? [gainsOf(look, grade, kind)] : []));
}
/** After a good night, in whole numbers. */
export function restOf(look: RoomLook, grade: number): Rest {
  const [feel, full, health] = gainsOf(look, grade, PEACEFUL);
  return [feel, Math.round(full), health];
}

const gain = <const N extends string>(sign: string, label: N) => row([icon(sign, 18), text(label, 'number', { size: 15 })], { gap: 2 });

/** What a guest gets for his money: a good night, and how seldom it is a bad one. */
export const restPiece = column(
  [row([gain('mood', 'labelFeel'), gain('food', 'labelFull'), gain('health', 'labelHealth')], { gap: 6 }), text('labelSleepless', 'note')],
  { gap: 2 },
);
export function showRest(at: Record<'labelFeel' | 'labelFull' | 'labelHealth' | 'labelSleepless', Label>, look: RoomLook, grade: number): void {
  const [feel, full, health] = restOf(look, grade);
  at.labelFeel.string = `+${feel}`;
  at.labelFull.string = `+${full}`;
  at.labelHealth.string = `+${health}`;
  at.labelSleepless.string = `睡不着 ${sleeplessChance(grade)}%`;
}
