import { platform } from '@/engine/platform/platform';
import { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { roleWays } from '@/world/role/roleWays';
import { nearest } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';

/** Map units within which somebody goes to a bench rather than sit on the ground. */
const NEAR = 300;

/** Until when the player sits, unless he goes on. */
const seat = slot.memory(() => ({ until: 0 }));
/** Sits down in the street for so many seconds, on a bench if there is one. */
export function sitDown(seconds: number): void {
  const role = GameController.ins?.role;
  if (!role) return;
  const bench = nearest(Object.values(MapData.decorateDatas[MapData.mapId]?.Bench ?? {}));
  // Just before it, so that it stands behind him.
  if (bench && pDistance(bench, role) < NEAR) role.setPosition(bench.x, bench.y - 1);
  seat.until = platform.ticks() + 1000 * seconds;
}
roleWays.add({ name: 'seat', isOn: () => platform.ticks() < seat.until, idle: 'sit' });
