/*
 * Maps the `handleFunc` of a trial's row to the code that begins the trial and then opens what is
 * played in it.
 */
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import type { ZevedurovadidoTimeRow } from './rows';

const open =
  (view: ViewName) =>
  (timeId: number): void =>
    game.mgrZevEduRovAdido.begin(timeId, () => game.mgrDirector.openDialog(view));

/** The beginning of each kind of trial, once the player may enter. */
export const entries: Record<ZevedurovadidoTimeRow['handleFunc'], (timeId: number) => void> = {
  handleFunc1: open('vBuyStoneInShopDialog'),
  // Here the trial begins only when the prepare dialog calls `openCb`. `mayEnter` is asked again
  // at that point, because the answer may have changed while the dialog was open.
  handleFunc2: (timeId) => {
    const { mgrZevEduRovAdido, mgrOutdoorLive, mgrDirector } = game;
    const openCb = (contentId: number): void => {
      if (mgrZevEduRovAdido.mayEnter()) mgrZevEduRovAdido.begin(timeId, () => mgrOutdoorLive.startOutdoorLive(contentId));
    };
    mgrDirector.openDialog('vOutdoorLivePrepareDialog', { openCb });
  },
  handleFunc3: open('vJinrenLaneDialog'),
};
