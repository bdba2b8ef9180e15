import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const COIN = 133_000_001;

it('a draw shakes the capsules, and a player who leaves before it ends still sees the prize', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 9 });
  await play.closeAll();
  play.game.mgrHappyFight.receiveRobot(1);
  play.game.mgrBag.addItemAmount(COIN, 20, '', true);
  await play.open('vHappyFightLotteryDialog');
  await play.live({ seconds: 1 });
  const { balls } = play.view('vHappyFightLotteryDialog');
  const far = () => Math.max(...balls.map(({ node: { x, y } }) => Math.hypot(x / 147, y / 139)));
  const draw = async () => {
    await play.tap('vHappyFightLotteryDialog/buttonOne');
    await play.tap('vHappyFightLotteryDialog/buttonOne');
    await play.live({ seconds: 1 });
  };
  await draw();
  expect(Math.max(...balls.map(({ linearVelocity: { x, y } }) => Math.hypot(x, y)))).toBeGreaterThan(400);
  expect(far()).toBeLessThan(1);
  // The second tap came during the draw and cost nothing.
  expect(play.game.mgrBag.getItemAmount(COIN)).toBe(10);
  await play.appears('vHappyFightLotteryGotTipDialog/buttonClose', 10);
  await play.live({ seconds: 1 });
  await play.tap('vHappyFightLotteryGotTipDialog/buttonClose');
  await play.live({ seconds: 1 });

  await draw();
  await play.tap('vHappyFightLotteryDialog/buttonClose');
  await play.appears('vGotItemDialog', 5);
}, 60_000);
