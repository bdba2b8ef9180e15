import { expect, it } from 'vitest';
import type { Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import type { WaterGun } from './WaterGun';

const UI = 'vGameCleanStreetUi';
/** Distance at which the water reaches mud. */
const REACH = 230;
/** Seconds between two looks at the screen. */
const BLINK = 0.25;

const showing = (play: Play) =>
  [...play.world.staticActors.values()].filter(({ name, extraActive }) => name.startsWith('CleanItemType') && extraActive);
const nearest = (from: Point, muds: readonly Point[]) => [...muds].sort((a, b) => pDistance(a, from) - pDistance(b, from))[0];

/** The way in which the arrow beside the truck points, while it is to be seen. */
function arrow(play: Play): Point | undefined {
  const place = play.world.overlay.children.find(({ name }) => name === 'toMud')!;
  const [hand] = place.children;
  const angle = ((hand!.angle + 90) * Math.PI) / 180;
  return place.active && hand!.active ? { x: Math.cos(angle), y: Math.sin(angle) } : undefined;
}

it.each([0, 1])(
  'whoever follows the arrow %i s late drives hardly farther than the streets are long',
  async (late) => {
    const play = await newGame({ slot: 1, day: 103, hour: 9 });
    const { mgrAd, mgrCataclysm, mgrCataclysm2, mgrGame, mgrPlot } = play.game;
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    mgrPlot.isSeriesTaskCanStart = () => false;
    mgrCataclysm._debugEnterStage(3);
    play.closeAll();
    mgrCataclysm2.enterClean();
    await play.live({ seconds: 5 });
    // Others have washed before him: what is left lies at the doors of single houses, on both sides of the rows.
    for (const id of Object.keys(play.table('clean_street_sludge_pos_db')).map(Number)) if (id % 4 > 0) mgrCataclysm2.cleanSludge(id, 1000);
    const role = play.world.role!;
    role.setPosition(1600, -420);
    await play.live({ seconds: 5 });

    const wayTo = (mud: Point) => lengthOf(mgrGame.findPath(role.position, mgrGame.nearestFree(mud) ?? mud));
    let left = showing(play);
    let [driven, washed, shortest] = [0, 0, Math.min(...left.map(wayTo))];
    const seen: (Point | undefined)[] = [];
    while (mgrCataclysm2.isInClean() && left.length > 0) {
      const { from } = (play.world.waterGun as WaterGun).getWaterEffArea();
      const mud = nearest(from, left)!;
      if (pDistance(mud, from) < REACH) await play.drag(`${UI}/nodeAim`, { x: mud.x - from.x, y: mud.y - from.y }, BLINK);
      else {
        seen.push(arrow(play) ?? { x: (mud.x - role.x) / pDistance(mud, role), y: (mud.y - role.y) / pDistance(mud, role) });
        const { x, y } = seen.at(-1 - late / BLINK) ?? seen[0]!;
        const before = { ...role.position };
        await play.drag('noderockeClickRange', { x: 60 * x, y: 60 * y }, BLINK);
        driven += pDistance(before, role);
      }
      const now = showing(play);
      const gone = left.filter((lump) => !now.includes(lump)).length;
      left = now;
      if (gone === 0) continue;
      washed += gone;
      seen.length = 0;
      if (left.length > 0) shortest += Math.min(...left.map(wayTo));
    }
    expect(washed).toBeGreaterThan(7);
    expect(driven).toBeLessThan(shortest);
  },
  60_000,
);
