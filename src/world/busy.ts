import { scene } from '@/world/scene';
import { isOnErrand } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { standsStill } from './clock/standstill';
import { GameController } from './control/GameController';
import { trips } from './trips';

/** The player is in the middle of something, and has no ear for anybody who wants to speak to him. */
export const isBusy = (): boolean =>
  DialogBase.hasDialogExists() || standsStill() || scene.cast !== null || trips.busyTip !== undefined || trips.bHoldClock || trips.bQuiet;
/**
 * Or he is after something: on his way, or where he has been sent to see to it. What comes up by itself, such as an invitation or a call, waits
 * until he stands about.
 * @piece street
 */
export const isAfterSomething = (): boolean => isBusy() || isOnErrand() || Boolean(GameController.ins?.role?.target);
