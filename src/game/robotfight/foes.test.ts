import { beforeAll, expect, it } from 'vitest';
import { propRows } from '#content/goods/robotProps';
import { robotBag } from '#content/town/robotBags';
import { newGame, type Play } from '@/headless';

const PAN = 133_002_001;

let play: Play;
const soundFoe = (data: unknown) => play.game.mgrHappyFight.soundFoe(data);
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60 });
});

it.each([
  ['nobody', null],
  ['a list', []],
  ['an unknown robot', { robotId: 7, robotLevel: 1, props: [] }],
  ['a level that nobody reaches', { robotId: 1, robotLevel: 9999, props: [] }],
  ['half a level', { robotId: 1, robotLevel: 1.5, props: [] }],
  ['the dummy', { robotId: 9999, robotLevel: 1, props: [] }],
  ['words that every object knows', { robotId: 'constructor', robotLevel: 'name', props: [] }],
])('does not fight %s', (_, data) => {
  expect(soundFoe(data)).toBeNull();
});

it('leaves out unknown props and shortens a long name', () => {
  const known = { propId: PAN, level: 2 };
  const props = [known, { propId: PAN, level: 6 }, { propId: 5, level: 1 }, null, 'x', ...Array(50).fill(known)];
  const foe = soundFoe({ base64Name: '很长很长很长很长很长的名字', robotId: '3', robotLevel: '4', props })!;
  expect({ base64Name: foe.base64Name.length, robotId: foe.robotId, robotLevel: foe.robotLevel, props: foe.props.length }).toEqual({
    base64Name: 12,
    robotId: 3,
    robotLevel: 4,
    props: 32,
  });
});

it("gives neighbours no more props than fit into their robots' bags", () => {
  const cells = (ids: readonly number[]) => ids.reduce((sum, id) => sum + propRows.find((row) => row.id === id)!.grids.length, 0);
  for (let i = 0; i < 60; i++) {
    const rank = 1 + Math.floor(i / 2);
    const bag = robotBag(i, rank);
    const foe = soundFoe({ base64Name: '', robotId: 1 + (i % 5), robotLevel: 1 + Math.floor(rank / 3), props: bag })!;
    expect(foe.props).toEqual(bag);
    expect(cells(bag.map(({ propId }) => propId))).toBeLessThanOrEqual(9 + Math.floor(rank / 3));
  }
});
