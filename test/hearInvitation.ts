import type { Play } from '@/headless';

const QUESTION = 'vSeriesTaskReceiveDialog';

/**
 * Waits for the invitation that comes at the start of a life on a later day, declines it, and prevents others on this day: a player who stands still
 * for long would get another one.
 */
export async function hearInvitation(play: Play): Promise<void> {
  const isAsked = () => {
    if (!play.shows(QUESTION)) play.closeAll();
    return play.shows(QUESTION);
  };
  await play.until('an invitation', isAsked, 30);
  play.view(QUESTION).onTouchButtonLater();
  play.closeAll();
  const { mgrPlot, mgrGameTimer } = play.game;
  Reflect.get(mgrPlot, 'record').askedOn[0] = mgrGameTimer.getCurDayIndex() + 0.5;
}

/** Waits day by day until a certain invitation is open, because there is at most one a day. Declines all others. */
export async function waitForInvitation(play: Play, title: string): Promise<void> {
  const { mgrGameTimer } = play.game;
  for (let days = 0; days < 20; days++) {
    await play.live({ seconds: 3 });
    if (play.texts().includes(title)) return;
    if (play.shows(QUESTION)) await play.tap(`${QUESTION}/改天吧`);
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, mgrGameTimer.getTodayTime());
  }
  throw new Error(`nobody asks: ${title}`);
}
