import { describe, expect, it } from 'vitest';
import { cropOf } from '#content/goods/crops';
import { newGame, type Play } from '@/headless';

const [BOTTLE, ROD, MAGNET] = [101, 126_001_001, 123_000_001] as const;
const WEDDING = 2;
const PLANTED = { seedStage: 3, state: 2 } as const;

interface Deed {
  what: string;
  /** Gives the player what the action needs, and returns the place for it. */
  prepare(play: Play): { x: number; y: number };
  /** Begins the action by taps. */
  begin(play: Play): Promise<void>;
  isDone(play: Play): boolean;
}
const deeds: Deed[] = [
  {
    what: 'pulls a cabbage',
    prepare: ({ game: { mgrFarm } }) => {
      mgrFarm.unlockGrid(1, 1, false, true);
      Object.assign(mgrFarm.getGridInfo(1, 1)!, { seedId: cropOf('白菜').seedId, ...PLANTED });
      return mgrFarm.getGridPos(1, 1)!.pos;
    },
    begin: (play) => play.tap('vHudFarm/收获'),
    isDone: ({ game }) => game.mgrBag.getItemAmount(cropOf('白菜').itemId) > 0,
  },
  {
    what: 'throws the magnet',
    prepare: ({ game, world }) => {
      game.mgrBag.addItemAmount(MAGNET, 1, '');
      return world.allBuildings.SalvagePos![3]!;
    },
    // Called directly, because a throw would be over before the button takes another tap.
    begin: async (play) => play.view('vHudSalvage')!.onTouchButtonBeginSalvage(),
    isDone: ({ world }) => world.role!.parts.river.weightProgress > 0,
  },
  {
    what: 'casts the rod',
    prepare: ({ game }) => {
      game.mgrBag.addItemAmount(ROD, 1, '', true);
      return { x: 2300, y: -260 };
    },
    begin: async (play) => {
      const { fishing } = play.world.role!.parts;
      await play.tap('buttonAction');
      await play.tap('vStoryDialog/开始钓鱼[100块]');
      await play.until('he sits at the water', () => fishing.canTossRod(), 10);
      await play.tap('buttonTossRod');
    },
    isDone: ({ world }) => world.role!.parts.fishing.canRetractRod(),
  },
];

/** Begins an action, and returns in the middle of it. */
async function atWork(slot: 1 | 2, { prepare, begin }: Deed) {
  const play = await newGame({ slot, day: 9, hour: 9, gold: 200 });
  const role = play.world.role!;
  const { x, y } = prepare(play);
  play.world.transmitToPos(x, y);
  await play.live({ seconds: 4 });
  play.closeAll();
  await begin(play);
  await play.until('his hands are full', () => role.bBusyFigure, 5);
  const walksOn = async () => {
    play.closeAll();
    const from = { ...role.position };
    await play.key('a', 0.5);
    expect(role.position).not.toEqual(from);
  };
  return { play, role, walksOn };
}

describe.each([1, 2] as const)('in life %i', (slot) => {
  it.each(deeds)('a player who $what can pick something up only afterwards, and then walks on', async (deed) => {
    const { play, role, walksOn } = await atWork(slot, deed);
    const { mgrBag, mgrGarbage } = play.game;
    mgrGarbage.addGarbage(role.x, role.y, BOTTLE, 1);
    const [button, sign] = ['塑料瓶 0.5块', () => play.world.node.children.find(({ name }) => name.startsWith('title '))];
    await play.until('its sign', () => sign() !== undefined, 1);
    // If the action needs the large button, the player can still tap the sign.
    const pickUp = () => play.tap(play.shows(button) ? button : sign()!.toWorld());
    await pickUp();
    expect([role.bBusyFigure, mgrBag.getItemAmount(BOTTLE)]).toEqual([true, 0]);
    await play.until('he has done it', () => deed.isDone(play) && !role.bBusyFigure, 5);
    play.closeAll();
    expect(mgrBag.getItemAmount(BOTTLE)).toBe(0);
    await pickUp();
    await play.live({ seconds: 2 });
    expect(mgrBag.getItemAmount(BOTTLE)).toBe(1);
    await walksOn();
  });
});

it.each(deeds)('a player who $what when a scene begins has finished at once, and walks on after the scene', async (deed) => {
  const { play, role, walksOn } = await atWork(1, deed);
  const { mgrPerform } = play.game;
  mgrPerform.playScript(WEDDING);
  expect([mgrPerform.isPerforming('role'), role.bBusyFigure]).toEqual([true, false]);
  await play.until('the scene is over', () => !mgrPerform.isPerforming(), 60);
  await play.live({ seconds: 1 });
  expect(deed.isDone(play)).toBe(true);
  await walksOn();
});
