import { expect, it } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { newGame } from '@/headless';

const NOWHERE = 'nowhere';
it.each([
  { has: 'food in his bag', gold: 50, bCarries: true, leads: 'vBagDialog' },
  { has: 'money', gold: 50, bCarries: false, leads: 'NPCBaozi' },
  { has: 'nothing', gold: 0, bCarries: false, leads: NOWHERE },
])('a tap on the bowl beside the head of who is hungry, and has $has, leads to the next meal', async ({ gold, bCarries, leads }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 11, gold });
  play.closeAll();
  const { mgrBag, mgrItems, mgrGame } = play.game;
  const add = (id: number, amount: number) => mgrBag.addItemAmount(id, amount, ITEM_REASON_DB_ID.eaten);
  for (let id = mgrItems.findMeal(); id; id = mgrItems.findMeal()) add(id, -mgrBag.getItemAmount(id));
  if (bCarries) add(Object.values(play.table('food_db')).find(({ fullNum }) => fullNum > 5)!.id, 1);
  await play.standBeside('BuildingTalentMarket');
  play.body.full = 12;
  await play.step(3);
  const { role, camera } = play.world;
  await play.tap(camera.toScreen({ x: role!.x + 30, y: role!.y + 84 }));
  await play.step(0.5);
  const goal = role!.target;
  const places = Object.values(play.table('fix_NPC_feedback_db')).map(({ npcTag }) => npcTag);
  const place = places.find((name) => goal && Math.hypot(mgrGame.getWayTo(name)!.x - goal.x, mgrGame.getWayTo(name)!.y - goal.y) < 1);
  expect(play.dialogs()[0] ?? place ?? NOWHERE).toBe(leads);
});
