import type { Play } from '@/headless';

/** A life that begins on a later day is asked something that day. Afterwards nothing comes in between any more. */
export async function hearInvitation(play: Play): Promise<void> {
  await play.appears('vSeriesTaskReceiveDialog', 10);
  play.closeAll();
}
