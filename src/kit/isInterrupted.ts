import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

/**
 * Whether something covers a game that runs in real time: a dialog, a page of the phone, a video. The game stands still meanwhile.
 * @piece work
 */
export const isInterrupted = (view: object): boolean => game.mgrAd.bInVideo || DialogBase.opened.at(-1) !== view;
