import { MemoryStorage, newGame, type Play } from '@/headless';

const GOLD = 2;

/** Returns an open view, with its private fields. */
// biome-ignore lint/suspicious/noExplicitAny: tests end a shift by the view's own calls, whichever view it is
export const view = (name: string): any => Reflect.get(globalThis, name);

/** Starts a life on day 26 with no job begun, and without videos and invitations. */
export async function atWork(hour = 9): Promise<Play> {
  const play = await newGame({ slot: 1, day: 26, hour, gold: 100 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
  return play;
}

/** Saves the game, and returns what the device holds if the page closes now. */
export function closePage(play: Play): MemoryStorage {
  play.game.mgrRecord.forceRecord();
  const left = new MemoryStorage();
  for (const [key, text] of play.storage) left.set(key, text);
  return left;
}
export async function reopen(storage: MemoryStorage, now?: number): Promise<Play> {
  const play = await newGame({ storage, now });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  return play;
}

/** Closes invitations and notices that have opened, and then the bill of a shift, if `bill` names its button. */
export async function putAway(play: Play, bill = ''): Promise<void> {
  for (let i = 0; i < 4; i++) {
    await play.live({ seconds: 1 });
    for (const caller of ['vSeriesTaskReceiveDialog', 'vUnlockButtonDialog', 'vPromptDialog']) if (play.shows(caller)) view(caller).closeDialog(true);
  }
  if (!bill || !play.shows(bill)) return;
  await play.tap(bill);
  await play.live({ seconds: 1 });
}

/** Returns gold, hour and fullness. */
export const state = ({ game }: Play) => ({
  gold: Math.round(game.mgrBag.getItemAmount(GOLD)),
  hour: game.mgrGameTimer.getHour(),
  full: game.mgrPlayerState.getStateNumByType(2),
});
