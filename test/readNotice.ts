import type { Play } from '@/headless';

/** 元 that the notice of a job promises for a day. */
export async function readNotice(play: Play, title: string): Promise<[least: number, most: number]> {
  play.closeAll();
  await play.open('vRecruitDialog');
  const board = play.view('vRecruitDialog');
  while (!play.texts().includes(title) && board.buttonRight.node.active) board.onTouchButtonRight();
  const texts = play.texts();
  const [, least, most] = texts
    .slice(texts.indexOf(title))
    .join()
    .match(/(\d+)到(\d+)块/)!;
  return [Number(least), Number(most)];
}
