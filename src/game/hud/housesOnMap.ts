import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';

/** A finger on the map is wider than most houses: map units beyond the walls. */
const FINGER = 90;
/** When nothing else is said. */
const DAY = [7, 21] as const;

/** The house, or the cart, that is meant by a tap. */
export function houseAt({ x, y }: Point): Actor | undefined {
  const way = ({ rect }: Actor) => Math.hypot(rect.x + rect.width / 2 - x, rect.y + rect.height / 2 - y);
  return [...(GameController.ins?.staticActors.values() ?? [])]
    .filter(({ rect, interactiveName }) => {
      const isNear = x > rect.x - FINGER && x < rect.x + rect.width + FINGER && y > rect.y - FINGER && y < rect.y + rect.height + FINGER;
      return isNear && game.mgrGame.getNpcFeedbackConfig(interactiveName) && game.mgrGame.getPathPointData(interactiveName);
    })
    .sort((a, b) => way(a) - way(b))[0];
}

const hours = ([from, to]: readonly [number, number]): string => `${from}:00-${to}:00`;

/** When it is open, and what one can earn there. Nobody is sent for work that he would not be given yet. */
export function aboutHouse(npcTag: string): string[] {
  const { mgrGame, mgrOptions, GameProxy } = game;
  const work = mgrOptions.workOf(npcTag).flatMap((row) => {
    if (mgrOptions.isUsed(row)) return `${row.name} 今天干过了`;
    return GameProxy.isOffered(row) ? `${row.name} ${hours([row.work.from, row.work.to])}` : [];
  });
  return [`开门 ${hours(mgrGame.getNpcFeedbackConfig(npcTag)?.open ?? DAY)}`, ...work];
}
