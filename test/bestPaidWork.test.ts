/*
 * Starts a life at a given day and hour, and follows the line about the best paid work from the
 * HUD to the place of that work. The line's first part must name the expected work. A tap on the
 * line gives the role a target, the role is put there, and the action of the HUD opens the offer.
 * A leader of workers gets the contractor's dialog, while the others get a story with one option
 * for the work.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const SITE_EXAM = 1;

it.each([
  { who: 'a leader of three men', day: 45, hour: 9, bLeads: true, says: '带队搬砖', window: 'vContractorStartDialog' },
  { who: 'his sister, who leads them', slot: 2, day: 70, hour: 7, bLeads: true, says: '带队搬砖', window: 'vContractorStartDialog' },
  { who: 'somebody at dawn', day: 16, hour: 7, says: '摆早餐摊', offer: '摆早餐摊' },
  { who: 'somebody at noon', day: 16, hour: 11, says: '在飞鸟驿站收发快递', offer: '开工' },
  { who: 'somebody in later weeks', slot: 2, day: 45, hour: 9, says: '建材厂车间', offer: '进车间' },
  { who: 'somebody in the evening', day: 70, hour: 18, says: '在老街夜市摆烧烤', offer: '摆烧烤摊' },
] as const)('a tap on the line about the best pay leads $who to that work: $says', async (life) => {
  // The row is spread over the defaults, so a row without a window takes the path through the
  // story, and a row without a slot plays life 1.
  const { slot = 1, day, hour, says, bLeads, window, offer } = { bLeads: false, window: '', offer: '', ...life };
  const play = await newGame({ slot, day, hour, gold: 3000, fps: 20 });
  const { mgrPlot, mgrContracter, mgrHud } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  if (bLeads) {
    mgrContracter.finishTest(SITE_EXAM);
    for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  }
  play.closeAll();
  await play.live({ seconds: 3 });
  play.closeAll();
  await play.live({ seconds: 2 });
  const line = play.view('vHud').labelEarn.string;
  expect(line.split('，')[0]).toBe(says);
  // One shift doesn't fill the day, so the line names a second job.
  expect(play.game.mgrOptions.tellBestPaid().endsWith('，再去建材厂车间')).toBe(bLeads);
  await play.tap(play.view('vHud').labelEarn.string);
  const role = play.world.role!;
  expect(role.target).toBeTruthy();
  // The role jumps to its target instead of walking there, which keeps the hour of the row nearly
  // unchanged.
  role.setPosition(role.target!.x, role.target!.y);
  role.stopWalk();
  await play.live({ seconds: 0.7 });
  mgrHud.action?.run();
  if (window) {
    await play.appears(`${window}/buttonStart`, 10);
    // The dialog has opened without a tap, so a finger that is still tapping must not hire workers.
    await play.tap(play.view('vContractorStartDialog').buttonStart.node.toWorld());
    // Unchanged gold and a window that is still open show that the tap on the start button did
    // nothing.
    expect([play.gold, play.shows(window)]).toEqual([3000, true]);
    expect(play.texts().some((text) => text.includes(line.split('，')[1]!))).toBe(true);
    return;
  }
  await play.appears('vStoryDialog/下次再说', 20);
  await play.live({ seconds: 1 });
  const rows = play.texts().filter((text) => text === offer);
  expect([rows.length, play.shows('vStoryOption/tanhao')]).toEqual([1, true]);
});
