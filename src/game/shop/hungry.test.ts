import { expect, it } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { newGame, type Play } from '@/headless';

const NOWHERE = 'nowhere';
/** Returns the place to which the player is walking. */
function goalOf({ game, table, world }: Play): string {
  const { target } = world.role!;
  const places = Object.values(table('fix_NPC_feedback_db')).map(({ npcTag }) => npcTag);
  const isThere = (name: string) => target && Math.hypot(game.mgrGame.getWayTo(name)!.x - target.x, game.mgrGame.getWayTo(name)!.y - target.y) < 1;
  return places.find(isThere) ?? NOWHERE;
}

function eatUp({ game: { mgrBag, mgrItems } }: Play): void {
  for (let id = mgrItems.findMeal(); id; id = mgrItems.findMeal()) mgrBag.addItemAmount(id, -mgrBag.getItemAmount(id), ITEM_REASON_DB_ID.eaten);
}

it.each([
  { has: 'food in his bag', gold: 50, bCarries: true, leads: 'vBagDialog' },
  { has: 'money', gold: 50, bCarries: false, leads: 'NPCBaozi' },
  { has: 'nothing', gold: 0, bCarries: false, leads: NOWHERE },
])('a tap on the hunger sign leads a player who has $has to $leads', async ({ gold, bCarries, leads }) => {
  const play = await newGame({ slot: 1, day: 3, hour: 11, gold });
  play.closeAll();
  eatUp(play);
  const { id } = Object.values(play.table('food_db')).find(({ fullNum }) => fullNum > 5)!;
  if (bCarries) play.game.mgrBag.addItemAmount(id, 1, ITEM_REASON_DB_ID.eaten);
  await play.standBeside('BuildingTalentMarket');
  play.body.full = 12;
  await play.step(3);
  const { role, camera } = play.world;
  await play.tap(camera.toScreen({ x: role!.x + 30, y: role!.y + 84 }));
  await play.step(0.5);
  expect(play.dialogs()[0] ?? goalOf(play)).toBe(leads);
});

const BRICKS = 1052;
it.each([
  { lacks: 'nothing', state: {}, leads: ['BuildingTalentMarket', 'NPCGongtou'] },
  { lacks: 'food', state: { full: 14 }, leads: ['NPCBaozi', 'NPCBaozi'] },
  { lacks: 'food by the time he is there', state: { full: 14.01 }, leads: ['NPCBaozi', 'NPCBaozi'] },
  { lacks: 'joy', state: { feel: 9 }, leads: ['NPCTangRen', 'NPCTangRen'] },
  { lacks: 'health', state: { healthy: 14 }, leads: ['Buildinglinic', 'Buildinglinic'] },
  { lacks: 'joy', state: { feel: 9 }, holds: '糖人', leads: ['vBagDialog', 'vBagDialog'] },
  { lacks: 'health', state: { healthy: 1 }, holds: '咳嗽糖', leads: ['vBagDialog', 'vBagDialog'] },
  // This helps, but not enough for work.
  { lacks: 'health', state: { healthy: 1 }, holds: '创可贴', leads: ['Buildinglinic', 'Buildinglinic'] },
])('the task card leads a player who lacks $lacks and has $holds to $leads before work', async ({ state, holds, leads }) => {
  const play = await newGame({ slot: 1, day: 2, hour: 10, gold: 50 });
  await play.closeAll();
  const { mgrPlot } = play.game;
  eatUp(play);
  const held = Object.values(play.table('item_template_db')).find(({ name }) => name === holds);
  if (held) play.game.mgrBag.addItemAmount(held.id, 1, ITEM_REASON_DB_ID.purchase);
  mgrPlot.unlockNewTaskId(BRICKS);
  await play.standBeside('BuildingHotel');
  Object.assign(play.body, state);
  const led: string[] = [];
  for (const set of [() => mgrPlot.leadToWork('work'), () => mgrPlot.leadToTask(BRICKS)]) {
    set();
    await play.step(0.2);
    led.push(play.dialogs()[0] ?? goalOf(play));
    play.closeAll();
  }
  expect(led).toEqual(leads);
});
