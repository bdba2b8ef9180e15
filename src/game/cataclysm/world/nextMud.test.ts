import { expect, it } from 'vitest';
import { contains, type Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { pDistance } from '@/zvframework/tools/geometry';
import type { WaterGun } from './WaterGun';

const UI = 'vGameCleanStreetUi';
/** Distance at which the water reaches mud. */
const REACH = 290;
/** Seconds between two looks at the screen, and from a look to the hand. */
const [BLINK, LATE] = [0.25, 0.5] as const;
/** Nobody drives for longer without anything to wash. */
const PATIENCE = 8;

const seconds = (play: Play): number => play.game.mgrGameTimer.getRealWorldTime() / 1000;
/** Mud on the screen, the nearest to the nozzle first. */
function seen({ world }: Play): Point[] {
  const { from } = (world.waterGun as WaterGun).getWaterEffArea();
  const muds = [...world.staticActors.values()].filter(({ name, extraActive }) => name.startsWith('CleanItemType') && extraActive);
  return muds.filter((mud) => contains(world.visibleRect, mud)).sort((a, b) => pDistance(a, from) - pDistance(b, from));
}
/** The first mark that lies on the road before the truck. */
const mark = ({ world }: Play): Point | undefined => {
  const way = world.node.children.find(({ name }) => name === 'toMud')!;
  return way.active ? way.children.find(({ active }) => active) : undefined;
};

it.each([
  ['at the hospital, in a town where nothing stands yet', 0, { x: 600, y: 280 }],
  ['behind houses that stand again', 12, { x: -1600, y: 700 }],
])(
  'whoever follows the marks on the road has something to wash until his shift is over: %s',
  async (_, rebuilt, start) => {
    const play = await newGame({ slot: 1, day: 103, hour: 9 });
    const { mgrAd, mgrCataclysm, mgrCataclysm2, mgrPlot } = play.game;
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    mgrPlot.isSeriesTaskCanStart = () => false;
    mgrCataclysm._debugEnterStage(3);
    for (const { id, sludgeNum, needSubmitCount } of Object.values(play.table('rebuilding_buildings_db')).slice(0, rebuilt))
      Object.assign(mgrCataclysm2.getRebuildingInfo(id)!, { cleanedSludgeNum: sludgeNum, submitCount: needSubmitCount });
    play.closeAll();
    const role = play.world.role!;
    role.setPosition(start.x, start.y);
    mgrCataclysm2.enterClean();
    await play.live({ seconds: 2 });

    const meant: { at: number; touch: () => Promise<void> }[] = [];
    let [washedAt, longest] = [seconds(play), 0];
    while (mgrCataclysm2.isInClean()) {
      const now = seconds(play);
      const { from } = (play.world.waterGun as WaterGun).getWaterEffArea();
      const [near] = seen(play);
      const towards = (control: string, at: Point, to: Point) => () =>
        play.drag(control, { x: (60 * (to.x - at.x)) / pDistance(to, at), y: (60 * (to.y - at.y)) / pDistance(to, at) }, BLINK);
      if (near && pDistance(near, from) < REACH) {
        longest = Math.max(longest, now - washedAt);
        washedAt = now;
        meant.push({ at: now, touch: towards(`${UI}/nodeAim`, from, near) });
      } else {
        const to = mark(play) ?? near;
        if (to) meant.push({ at: now, touch: towards('noderockeClickRange', role.position, to) });
      }
      await (meant.findLast(({ at }) => at <= now - LATE)?.touch() ?? play.live({ seconds: BLINK }));
    }
    expect(Math.max(longest, seconds(play) - washedAt)).toBeLessThan(PATIENCE);
  },
  120_000,
);
