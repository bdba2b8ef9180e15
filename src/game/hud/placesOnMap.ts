import { contains, type Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';

/** A finger on the map is wider than most houses: map units beyond the walls. */
const FINGER = 90;
/** When nothing else is said. */
const DAY = [7, 21] as const;
const LOOK = '走过去看看';
const HOME = '你住在这儿，随时能进';

/** Name of the place that is meant by a tap: the one whose written name lies under the finger, or else the nearest house or cart. */
export function placeAt(point: Point): string | undefined {
  const { mgrGame } = game;
  const written = mgrGame.placeNames.find((place) => contains(place, point));
  const isNamed = (name: string) => mgrGame.placeNames.some((place) => place.name === name);
  if (written) return written.name;
  const way = ({ rect }: Actor) => Math.hypot(rect.x + rect.width / 2 - point.x, rect.y + rect.height / 2 - point.y);
  return [...(GameController.ins?.staticActors.values() ?? [])]
    .filter(({ rect: { x, y, width, height }, interactiveName }) => {
      const reach = { x: x - FINGER, y: y - FINGER, width: width + 2 * FINGER, height: height + 2 * FINGER };
      return (
        contains(reach, point) &&
        (isNamed(interactiveName) || (mgrGame.getNpcFeedbackConfig(interactiveName) && mgrGame.getPathPointData(interactiveName)))
      );
    })
    .sort((a, b) => way(a) - way(b))[0]?.interactiveName;
}

/** As its keeper is called, or as it is written on the map where nobody keeps it. */
export const nameOfPlace = (name: string): string =>
  game.mgrGame.getNpcFeedbackConfig(name)?.npcName ?? game.mgrGame.placeNames.find((place) => place.name === name)!.sign;

/** When it is open, and what is done there only at some hours. Nobody is sent for work that he would not be given yet. */
export function aboutPlace(name: string): string[] {
  const { mgrGame, mgrOptions, GameProxy } = game;
  const keeper = mgrGame.getNpcFeedbackConfig(name);
  if (!keeper) return [LOOK];
  const work = mgrOptions.timedOf(name).flatMap((row) => {
    if (row.work && mgrOptions.isUsed(row)) return `${row.name} 今天干过了`;
    const { from, to } = row.work ?? row.hours!;
    return GameProxy.isOfferedToday(row) ? `${row.name} ${hoursText(from, to)}` : [];
  });
  const when = game.mgrNight.isHome(name) ? HOME : keeper.bThing ? LOOK : `开门 ${hoursText(...(keeper.open ?? DAY))}`;
  return [when, ...(keeper.note ? [keeper.note] : []), ...work];
}
