import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { HOUR } from '@/zvframework/tools/time';
import type { BulletRow, VoteRow } from './rows';

export const STAGES = [1, 2, 3, 4] as const;
export type Stage = (typeof STAGES)[number];
const HOURS = 24;
/** The host's setting without a date: the launch then begins when the player gets the licence. */
const NO_DATE = '0';
const SLOTS = 1000;

const hoursOf = (stage: Stage): number => cfg.get_car_publicize_activity_db(stage)?.duration ?? 0;
const before = (stage: Stage): number => STAGES.filter((one) => one < stage).reduce((sum, one) => sum + hoursOf(one), 0);
/** Seconds since 1970, by the device's clock. */
const now = (): number => game.mgrGameTimer.getRealWorldTime() / 1000;

function startTime(): number {
  const text = String(game.mgrCop.get(COP_DB_ID.kcar_publicize_start_time) ?? NO_DATE);
  if (text === NO_DATE && game.mgrCar.launchedAt > now()) game.mgrCar.launch();
  // Some browsers only read a date with a T before the time.
  return text === NO_DATE ? game.mgrCar.launchedAt || Number.NaN : (Date.parse(text) || Date.parse(text.replace(' ', 'T'))) / 1000;
}

/** Returns the current stage of the launch, and the share of the first three stages that is over. The fourth never ends. */
export function getPublicizeProgress(): { stage: Stage; progress: number } {
  const elapsed = now() - startTime();
  let rest = elapsed;
  const stage = STAGES.find((one) => (rest -= HOUR * hoursOf(one)) <= 0) ?? 4;
  return { stage, progress: clamp(elapsed / (HOUR * before(4)) || 0, 0, 1) };
}
/** Hours until the next stage. */
export const getStageRestHours = (): number => {
  const { stage } = getPublicizeProgress();
  return before(stage) + hoursOf(stage) - (now() - startTime()) / HOUR;
};
/** Hours since the sale of the cars began. */
export const getSaleHours = (): number => Math.max(0, (now() - startTime()) / HOUR - before(4)) || 0;

/** For testers: moves the launch to the middle of a stage. */
export function debugPublicizeProgress(stage: Stage): void {
  const date = new Date(1000 * (now() - HOUR * (before(stage) + hoursOf(stage) / 2)));
  const two = (value: number) => String(value).padStart(2, '0');
  const day = `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':');
  game.mgrCop.setRemoteValue(COP_DB_ID.kcar_publicize_start_time, `${day} ${time}`);
  game.mgrTip.showMsgTip(`阶段${stage}`);
}

/** Returns the percent of the town that has chosen an answer. It changes during the launch. */
export function getAllPlayerSelectPercent(carId: number, question: number, answer: number): number {
  const row = Object.values(cfg.get_car_vote_prgress_db_map()).find((one) => one.carId === carId && one.optionIndex === question);
  if (!row) return 0;
  const hours = Math.max(0, (now() - startTime()) / HOUR || 0);
  const hour = Math.min(HOURS - 2, Math.floor(hours));
  const part = hours % 1;
  const at = (index: number) => row[`hour${index + 1}` as keyof VoteRow & `hour${number}`];
  const share = at(hour) * (1 - part) + at(hour + 1) * part;
  return answer === 0 ? share : 100 - share;
}

/** Returns the comments that can be heard in the hall now. */
export function getBulletPool(): BulletRow[] {
  const { stage, progress } = getPublicizeProgress();
  let hours = hoursOf(stage) * progress;
  const rows = Object.values(cfg.get_car_publicize_bullet_screen_db_map()).filter(({ stageId }) => stageId === stage);
  for (let index = 1; index <= SLOTS; index++) {
    const slot = rows.filter((row) => row.index === index);
    if (!slot[0]) return [];
    hours -= slot[0].duration;
    if (hours < 0) return slot;
  }
  return [];
}
