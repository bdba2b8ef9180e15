import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const FULL = 2;

it('sends a doctor once in a life, and the hospital from then on', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 9, gold: 30 });
  const { mgrPlayerState: body } = play.game;
  body.setStateByType(FULL, 0);
  await play.until('the doctor', () => !body.bInEmergency, 25);
  expect([body.getStateNumByType(FULL) >= 59, play.game.mgrBag.getItemAmount(2)]).toEqual([true, 30]);
  body.setStateByType(FULL, 0);
  await play.appears('vCureDialog', 40);
});
