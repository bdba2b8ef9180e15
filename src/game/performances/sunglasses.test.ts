import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const TASK = 206_001_210;
const SUNGLASSES = 10_056;

it('the sunglasses lie in the sand only after a neighbour has missed them', async () => {
  const play = await newGame({ slot: 1 });
  await play.scene('townBeach');
  const { mgrPlot, mgrBag } = play.game;
  await new Townsman(onNoScreen(play)).walkTo('sunglasses');
  expect(play.texts()).not.toContain('土豪的墨镜');
  mgrPlot.unlockNewTaskId(TASK);
  await play.until('something in the sand', () => play.texts().includes('土豪的墨镜'));
  await play.tap('vHud/buttonAction');
  await play.until('the find', () => mgrBag.getItemAmount(SUNGLASSES) === 1);
  await play.until('what that means', () => mgrPlot.isTaskFinished(TASK));
}, 60_000);
