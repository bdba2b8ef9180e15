import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const SHOP = 'BuildingSuperMarket';
const TICKET = 116_000_004;
const FIRST_STEP = 216_112_010;

it('after the river has risen, 阮姐 gives the player a ticket, sells more, and opens the sale', async () => {
  const play = await newGame({ slot: 1, day: 82, hour: 9, gold: 100 });
  const { mgrBag, mgrCataclysm, mgrGame } = play.game;
  const somebody = new Townsman(onNoScreen(play));
  mgrCataclysm._debugEnterStage(2);
  await waitForInvitation(play, '有票的人不挤');
  await play.tap('现在就去');
  const { x, y } = mgrGame.getPathPointData(SHOP)!;
  play.world.role!.setPosition(x + 60, y - 20);
  await somebody.ask(SHOP, '这是排什么？');
  await somebody.readStory();
  await play.live({ seconds: 2 });
  // The player collects the reward of a finished step on the task card.
  play.game.mgrPlot.obtainTaskReward(FIRST_STEP);
  play.closeAll();
  expect(mgrBag.getItemAmount(TICKET)).toBe(1);
  await somebody.ask(SHOP, '买张抢购门票[40块]');
  await play.live({ seconds: 2 });
  play.closeAll();
  expect([mgrBag.getItemAmount(TICKET), Math.round(play.gold)]).toEqual([2, 60]);
  await somebody.ask(SHOP, '大抢购');
  await play.appears('vBigFlashSalePreDialog/buttonEnter', 10);
}, 60_000);
