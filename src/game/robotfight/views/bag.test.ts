import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const [PAN, PAPER, BANANA] = [133_002_001, 133_002_011, 133_002_012];

it('a prop is dragged out of the bag, and back onto cells where it fits', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 9 });
  await play.closeAll();
  const hall = play.game.mgrHappyFight;
  hall.receiveRobot(1);
  await play.open('vHappyFightBagDialog');
  await play.live({ seconds: 1 });
  const bag = play.view('vHappyFightBagDialog');
  const at = (x: number, y: number) => {
    const { x: left, y: low } = bag.nodeBagRoot.worldBounds;
    return { x: left + 53 * (x - 1) + 25, y: low + 53 * (y - 1) + 25 };
  };
  const lying = () => Object.keys(hall.getAllPropPutBagInfo()).map(Number);
  expect(lying()).toEqual([PAN, PAPER, BANANA]);

  const { gridX, gridY } = hall.getPropPutBagInfo(PAPER)!;
  await play.drag(at(gridX, gridY), { x: 500, y: 0 });
  expect(lying()).toEqual([PAN, BANANA]);

  const { x, y, width, height } = bag.nodeOwnPropRoot.children.find((slot) => Reflect.get(slot, 'propId') === PAPER)!.worldBounds;
  const from = { x: x + width / 2, y: y + height / 2 };
  // It slides back from a locked cell and stays on a free one.
  for (const [cell, bStays] of [
    [at(1, 1), false],
    [at(2, 5), true],
  ] as const) {
    await play.drag(from, { x: cell.x - from.x, y: cell.y - from.y });
    expect(lying().includes(PAPER)).toBe(bStays);
  }
  expect(hall.getPropPutBagInfo(PAPER)).toEqual({ gridX: 2, gridY: 5 });
}, 60_000);
