import { beforeEach, expect, it } from 'vitest';
import type { Node } from '@/engine/node';
import { newGame, type Play } from '@/headless';

const [CLAM, CRAB, BLOWFISH, SHELL] = [126_003_001, 10_003_301, 126_003_009, 126_003_005];
let play: Play;
const sea = () => play.game.mgrGoSea;
const role = () => play.world.role!;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 12, hour: 9 });
  sea().tryGoSea();
  await play.live({ seconds: 1 });
  play.closeAll();
});
/** Turns a creature on the beach into one of this kind. */
function meet(creatureId: number): number {
  const one = Object.values(sea().curGoSeaCreatures).find(({ areaId }) => areaId !== 5)!;
  one.creatureId = creatureId;
  return one.uid;
}

it('the player picks up creatures at low tide, and brings them home when the water returns', async () => {
  const clam = Object.values(sea().curGoSeaCreatures).find(({ creatureId }) => creatureId === CLAM)!;
  role().setPosition(clam.initX, clam.initY);
  await play.live({ seconds: 1 });
  const before = sea().getCatchedCreatureAmount();
  await play.tap('vHudGoSea/buttonCatch');
  await play.until('a catch', () => sea().getCatchedCreatureAmount() > before || play.shows('vGoSeaCreatureDetailDialog'), 3);
  play.closeAll();
  sea().catchedCreatures = { [CLAM]: 3 };
  await play.pass({ hours: 2 });
  await play.live({ seconds: 1 });
  expect({
    started: sea().isStartedGoSea(),
    creatures: Object.keys(sea().curGoSeaCreatures).length,
    clam: has(CLAM),
    skin: play.game.mgrGame.getCurRoleSkin(),
  }).toEqual({ started: false, creatures: 0, clam: 3, skin: 'normal' });
  sea().tryGoSea();
  expect(sea().isStartedGoSea()).toBe(false);
});

it.each<[string, () => unknown]>([
  ['night', () => play.pass({ hours: 12 })],
  ['a ride elsewhere', () => play.world.transmitToPos(0, 0)],
  ['being elsewhere', () => role().setPosition(2302, -1950)],
  ['the title screen', () => play.game.mgrDirector.enterScene('vHubScene')],
])('%s ends an outing, and the catch is kept', async (_how, leave) => {
  sea().catchedCreatures = { [CRAB]: 2, [CLAM]: 5 };
  sea().bRoleInHide = true;
  await play.open('vGoSeaCreatureDetailDialog', { creatureId: meet(SHELL) });
  play.closeAll();
  await leave();
  await play.live({ seconds: 2 });
  expect({
    started: sea().isStartedGoSea(),
    hiding: sea().bRoleInHide,
    creatures: Object.keys(sea().curGoSeaCreatures).length,
    crab: has(CRAB),
    clam: has(CLAM),
  }).toEqual({ started: false, hiding: false, creatures: 0, crab: 2, clam: 5 });
});

it.each(['w', 's'])("going too far up or down the beach doesn't end the only outing of the day: %s", async (key) => {
  await play.key(key, 8);
  expect(sea().isStartedGoSea()).toBe(true);
});

it('an outing goes on after the page was closed, with its bucket and the time that was left', async () => {
  const clams = () => Object.values(sea().curGoSeaCreatures).filter(({ creatureId }) => creatureId === CLAM);
  for (const { uid } of clams().slice(0, 2)) sea().catchCreature(uid);
  await play.pass({ minutes: 50 });
  await play.live({ seconds: 3 });
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHudGoSea', 60);
  expect([sea().catchedCreatures[CLAM], sea().getGoSeaCount(), sea().getRestTime() <= 70 * 60]).toEqual([2, 1, true]);
  await play.tap('vHudGoSea/buttonBack');
  await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 1 });
  expect([has(CLAM), sea().isWentToday()]).toEqual([2, true]);
});

it('the catch is put into the bag if the water came back while the page was closed', async () => {
  sea().catchedCreatures = { [CRAB]: 2 };
  sea().settleShift({ bucket: { [CRAB]: 2 }, startedAt: 0 });
  expect(has(CRAB)).toBe(2);
});

it.each([
  [7, false, 5],
  [7, true, 7],
  [2, false, 2],
  [0, false, 0],
])('of %i creatures in the bucket a big wave (player hidden: %s) leaves %i', async (amount, bHide, left) => {
  sea().catchedCreatures = { [CRAB]: Math.ceil(amount / 2), [CLAM]: Math.floor(amount / 2) };
  sea().bWaitingBigLang = true;
  sea().restBigLangTime = 2;
  await play.live({ seconds: 1 });
  if (bHide) await play.tap('vHudGoSea/buttonHide');
  await play.live({ seconds: 5 });
  expect({ caught: sea().getCatchedCreatureAmount(), hiding: sea().bRoleInHide, busy: role().parts.beach.bInGoSeaAnim }).toEqual({
    caught: left,
    hiding: false,
    busy: false,
  });
});

it('a small wave replaces the creatures on the strip that it washes, including its edge', async () => {
  const [low] = sea().creatureYRange;
  sea().clearSeaCreature(undefined, [low, -2500]);
  expect(Object.values(sea().curGoSeaCreatures).filter(({ initY }) => initY < -2500)).toEqual([]);
  sea().tryGenerateGoSeaCreature([low, -2500]);
  const fresh = Object.values(sea().curGoSeaCreatures).filter(({ initY }) => initY < -2500);
  expect(fresh.length).toBeGreaterThan(3);
});

it('a crab is caught by two taps, and a puffer fish poisons a player who touches it again too soon', async () => {
  const view = () => play.view('vGoSeaCreatureDetailDialog');
  const touch = async () => {
    const look: Node = Reflect.get(view(), 'look');
    await play.tap(view().nodeMoveArea.toWorld({ x: look.x, y: look.y + 40 }));
  };
  await play.open('vGoSeaCreatureDetailDialog', { creatureId: meet(CRAB) });
  await play.live({ seconds: 0.5 });
  await touch();
  await touch();
  await play.live({ seconds: 0.5 });
  expect([sea().catchedCreatures[CRAB], play.dialogs()]).toEqual([1, []]);
  await play.open('vGoSeaCreatureDetailDialog', { creatureId: meet(BLOWFISH) });
  await play.live({ seconds: 0.5 });
  await touch();
  await touch();
  expect([sea().catchedCreatures[BLOWFISH], sea().getCurAbnormalState()]).toEqual([undefined, 'poison']);
  await play.live({ seconds: 6 });
  expect(sea().getCurAbnormalState()).toBe(null);
});
