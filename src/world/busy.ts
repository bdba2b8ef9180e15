import { scene } from '@/world/scene';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { standsStill } from './clock/standstill';
import { trips } from './trips';

/** The player is in the middle of something, and has no ear for anybody who wants to speak to him. */
export const isBusy = (): boolean =>
  DialogBase.hasDialogExists() || standsStill() || scene.cast !== null || trips.busyTip !== undefined || trips.bHoldClock || trips.bQuiet;
