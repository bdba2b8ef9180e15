/*
 * Plays a purchase from a neighbour in a headless game, first with too little gold and then with
 * enough, and uses it on two days.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const BOWL = 106_004_410;
let play: Play;
let hand: Townsman;
beforeEach(async () => {
  play = await newGame({ slot: 2, day: 50, hour: 10, gold: 2600 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  hand = new Townsman(onNoScreen(play));
  const { x, y } = play.game.mgrGame.getWayTo('NPCNoodles')!;
  play.world.transmitToPos(x, y - 20);
});
const full = () => play.body.full;

it('a gift for a neighbour is paid once, and brings the player something each day', async () => {
  const { mgrBag, mgrPlayerState, mgrGameTimer } = play.game;
  // 1500 is 400 short of the price of 1900, so the prompt names the gap and nothing is bought.
  play.gold = 1500;
  await hand.ask('NPCNoodles', '换口大锅[1900块]');
  expect(play.view('vPromptDialog').labelContent.string).toMatch(/饱腹\+45，心态\+5。\n还差400块$/);
  await play.tap('vPromptDialog/先攒着');
  expect([play.gold, mgrBag.getItemAmount(BOWL)]).toEqual([1500, 0]);
  play.gold = 2600;
  await hand.ask('NPCNoodles', '换口大锅[1900块]');
  play.closeAll();
  expect([play.gold, mgrBag.getItemAmount(BOWL)]).toEqual([700, 1]);
  // The date moves on at the end of a pass, so the meals fall on days 50 and 51.
  for (const day of [51, 52]) {
    // Starting from 20, the promised 45 must lift it past 60.
    mgrPlayerState.addStateByType(2, 20 - full());
    await hand.ask('NPCNoodles', '端我的碗');
    expect(full()).toBeGreaterThan(60);
    await expect(hand.ask('NPCNoodles', '端我的碗')).rejects.toThrow();
    mgrGameTimer.setDayAndTime(day, 10 * 3600);
    play.closeAll();
  }
  // Still 2600 - 1900, so the meals cost nothing.
  expect(play.gold).toBe(700);
}, 60_000);
