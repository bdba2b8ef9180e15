import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { town } from './townRecord';

/* The buttons of the HUD come one by one during the first weeks. Each is announced before it appears. */

/** Buttons that come during the game, by their rows in `main_function_unloack_db`. */
export const HAVE_CONDITION_BTNS = { SIGIN: 1, FORECAST: 2, GAME_VIP: 3, WAR_ORDER: 4, LOYALTY: 5, RADIO_STATION: 6, ACHIEVE: 7 } as const;
export type ConditionButton = (typeof HAVE_CONDITION_BTNS)[keyof typeof HAVE_CONDITION_BTNS];

/** Days in which new buttons are announced. Afterwards all of them are shown. */
const FIRST_WEEKS = 21;
const isInFirstWeeks = (): boolean => game.mgrGameTimer.getCurDayIndex() <= FIRST_WEEKS;

export const isShowButton = (id: ConditionButton): boolean => !isInFirstWeeks() || (town.record.buttonAnimationState[id] ?? false);

/** Number of activities on offer now. */
export const getAciveAmount = (): number => game.mgrNewActivity.getActivityAmount();

/** Announces the next button. Called now and then, while nothing else asks for the player's attention. */
export function tryUnlockButtons(): void {
  if (!isInFirstWeeks()) return;
  for (const id of Object.keys(cfg.get_main_function_unloack_db_map()).map(Number)) tryUnlcokButton(id);
  const buttonId = town.record.unlockButtonDialog[0];
  if (buttonId && !DialogBase.CUR_VIEWS.vUnlockButtonDialog) game.mgrDirector.openDialog('vUnlockButtonDialog', { buttonId });
}
/** Adds a button to those that will be announced, if its condition holds. `bAtOnce`: also without, because the player has been given it. */
export function tryUnlcokButton(id: number, bAtOnce = false): void {
  const { buttonAnimationState: states, unlockButtonDialog: waiting } = town.record;
  const row = cfg.get_main_function_unloack_db(id);
  if (states[id] || waiting.includes(id) || !row) return;
  if (bAtOnce || Condition.holds(row.Condition, `main_function_unloack_db ${id}`)) {
    states[id] = false;
    waiting.push(id);
    game.mgrGame.saveRecord();
  }
}

/** Called when the icon of a new button has flown to its place. */
export function setLockButtonssTate(id: number): void {
  const { record } = town;
  record.buttonAnimationState[id] = true;
  record.unlockButtonDialog = record.unlockButtonDialog.filter((other) => other !== id);
  game.mgrGame.saveRecord();
}
