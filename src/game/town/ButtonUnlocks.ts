import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { hasView } from '@/zvframework/view/registry';
import { PlayerLook } from './PlayerLook';

/** Buttons that come while one plays, by their rows in `main_function_unloack_db`. */
export const HAVE_CONDITION_BTNS = { SIGIN: 1, FORECAST: 2, GAME_VIP: 3, WAR_ORDER: 4, LOYALTY: 5, RADIO_STATION: 6, ACHIEVE: 7 } as const;
export type ConditionButton = (typeof HAVE_CONDITION_BTNS)[keyof typeof HAVE_CONDITION_BTNS];

/** Lets the screen fill up little by little: each button is announced before it is there. */
export abstract class ButtonUnlocks extends PlayerLook {
  static readonly HAVE_CONDITION_BTNS = HAVE_CONDITION_BTNS;

  static isShowButton(id: ConditionButton): boolean {
    return PlayerLook.record.buttonAnimationState[id] ?? false;
  }

  /** Activities that are on offer now. */
  static getAciveAmount(): number {
    return game.mgrNewActivity.getActivityAmount();
  }

  /** Asked now and then while nothing else asks for the player's attention. */
  static tryUnlockButtons(): void {
    for (const id of Object.keys(cfg.get_main_function_unloack_db_map()).map(Number)) ButtonUnlocks.tryUnlcokButton(id);
    const buttonId = PlayerLook.record.unlockButtonDialog[0];
    if (buttonId && !DialogBase.CUR_VIEWS.vUnlockButtonDialog) game.mgrDirector.openDialog('vUnlockButtonDialog', { buttonId });
  }
  /** `bAtOnce`: somebody gives it to the player, whatever it else waits for. */
  static tryUnlcokButton(id: number, bAtOnce = false): void {
    const { buttonAnimationState: states, unlockButtonDialog: waiting } = PlayerLook.record;
    const row = cfg.get_main_function_unloack_db(id);
    if (states[id] || waiting.includes(id) || !row || !hasView(row.view)) return;
    if (bAtOnce || Condition.holds(row.Condition, `main_function_unloack_db ${id}`)) {
      states[id] = false;
      waiting.push(id);
      PlayerLook.saveRecord();
    }
  }

  /** Its icon has flown to its place. */
  static setLockButtonssTate(id: number): void {
    const { record } = PlayerLook;
    record.buttonAnimationState[id] = true;
    record.unlockButtonDialog = record.unlockButtonDialog.filter((other) => other !== id);
    PlayerLook.saveRecord();
  }
}
