import type { Node } from '@/engine/node';

const WIDTH = 276;
const LEAST = 40;
const ROOM = 10;

/** Makes a message as high as its text, with the face beside the first line. */
export function fitMessage(item: Node, body: Node, head: Node): void {
  const height = Math.max(LEAST, body.height) + ROOM;
  if (item.height === height && item.width === WIDTH) return;
  item.setContentSize(WIDTH, height);
  head.y = height / 2 - ROOM / 2 - head.height / 2;
}
