import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** Whether something lies over a game that runs in real time: a question, a page, a video. It stands still meanwhile. */
export const isInterrupted = (view: object): boolean => game.mgrAd.bInVideo || DialogBase.opened.at(-1) !== view;
