import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

/** A strong arm: a finger of the tests is slow. */
async function hammer(play: Play, blows: number): Promise<void> {
  play.game.mgrCop.setRemoteValue('click_speed', '0.3');
  await play.open('vInertialClickDialog');
  for (let i = 0; i < blows && play.shows('vInertialClickDialog/buttonOpen'); i++) await play.tap('vInertialClickDialog/buttonOpen');
}

it('opens a box for a quick thumb, and pays at once', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const got: unknown[][] = [];
  const { addItemAmount } = play.game.mgrBag;
  play.game.mgrBag.addItemAmount = (...item) => {
    got.push(item);
    return addItemAmount.apply(play.game.mgrBag, item);
  };
  await hammer(play, 40);
  await play.appears('vInertialRewardDialog');
  expect(got).toEqual([[expect.any(Number), expect.any(Number), '52320']]);
  await play.tap('vInertialRewardDialog/buttonSure');
  await play.step(1);
  expect([play.dialogs(), got.length]).toEqual([[], 1]);
});

it('lets nobody hammer for ever: when the bar has run empty one may go', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  await hammer(play, 3);
  expect(play.shows('vInertialClickDialog/buttonClose')).toBe(false);
  await play.step(2);
  await play.tap('vInertialClickDialog/buttonClose');
  await play.step(1);
  expect(play.dialogs()).toEqual([]);
});
