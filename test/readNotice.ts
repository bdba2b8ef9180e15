import type { Play } from '@/headless';

/** Returns the texts on the board of the job agency, beginning with the notice named `title`. */
export async function readBoard(play: Play, title: string): Promise<string[]> {
  play.closeAll();
  await play.open('vRecruitDialog');
  const board = play.view('vRecruitDialog');
  while (board.buttonLeft.node.active) board.onTouchButtonLeft();
  while (!play.texts().includes(title) && board.buttonRight.node.active) board.onTouchButtonRight();
  const texts = play.texts();
  return texts.slice(texts.indexOf(title));
}
/** Returns the least and the most 元 an hour that the notice of a job promises. */
export async function readNotice(play: Play, title: string): Promise<[least: number, most: number]> {
  const [, least, most] = (await readBoard(play, title)).join().match(/(\d+)到(\d+)元/)!;
  return [Number(least), Number(most)];
}
