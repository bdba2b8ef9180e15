import type { Play } from '@/headless';

/** A life that begins on a later day is asked something that day. Afterwards nothing comes in between any more, also not in the evening. */
export async function hearInvitation(play: Play): Promise<void> {
  await play.appears('vSeriesTaskReceiveDialog', 10);
  play.closeAll();
  const { mgrPlot, mgrGameTimer } = play.game;
  Reflect.get(mgrPlot, 'record').askedOn[0] = mgrGameTimer.getCurDayIndex() + 0.5;
}

/** At most one question a day: waits until it is this one's turn, and leaves it open. */
export async function waitForInvitation(play: Play, title: string): Promise<void> {
  const { mgrGameTimer } = play.game;
  for (let days = 0; days < 20; days++) {
    await play.live({ seconds: 3 });
    if (play.texts().includes(title)) return;
    if (play.shows('vSeriesTaskReceiveDialog')) await play.tap('vSeriesTaskReceiveDialog/改天吧');
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, mgrGameTimer.getTodayTime());
  }
  throw new Error(`nobody asks: ${title}`);
}
