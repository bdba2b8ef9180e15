import { platform } from '@/engine/platform/platform';
import { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { roleWays } from '@/world/role/roleWays';
import { nearest } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';

/** Map units within which the player goes to a bench and doesn't sit on the ground. */
const BENCH_RANGE = 300;

/** Milliseconds of the clock until which the player sits. */
const seat = slot.memory(() => ({ until: 0 }));
/** Lets the player sit down in the street for some seconds, on a bench if one is near. */
export function sitDown(seconds: number): void {
  const role = GameController.ins?.role;
  if (!role) return;
  const bench = nearest(Object.values(MapData.decorateDatas[MapData.mapId]?.Bench ?? {}));
  // A little in front of the bench, so that it is drawn behind the player.
  if (bench && pDistance(bench, role) < BENCH_RANGE) role.setPosition(bench.x, bench.y - 1);
  seat.until = platform.ticks() + 1000 * seconds;
}
roleWays.add({ name: 'seat', isOn: () => platform.ticks() < seat.until, idle: 'sit' });
