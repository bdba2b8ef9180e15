import type { Play } from '@/headless';

/** Returns all texts on the board of the job agency, from the notice of a job on. */
export async function readBoard(play: Play, title: string): Promise<string[]> {
  play.closeAll();
  await play.open('vRecruitDialog');
  const board = play.view('vRecruitDialog');
  while (board.buttonLeft.node.active) board.onTouchButtonLeft();
  while (!play.texts().includes(title) && board.buttonRight.node.active) board.onTouchButtonRight();
  const texts = play.texts();
  return texts.slice(texts.indexOf(title));
}
/** Returns the 元 an hour that the notice of a job promises. */
export async function readNotice(play: Play, title: string): Promise<[least: number, most: number]> {
  const [, least, most] = (await readBoard(play, title)).join().match(/(\d+)到(\d+)元/)!;
  return [Number(least), Number(most)];
}
