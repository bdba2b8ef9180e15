import { contains, type Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { smallTalk } from '@/world/actors/smallTalk';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { hoursText } from '@/zvframework/tools/texts';

/** Tolerance of a touch beyond the walls of a house, in map units. */
const FINGER = 90;
/** Default opening hours. */
const DAY = [7, 21] as const;
const LOOK = '走过去看看';
const HOME = '你住在这儿，随时能进';

/** Returns the place under a tap: first a written name, then the house there, then the nearest house or cart. */
export function placeAt(point: Point): string | undefined {
  const { mgrGame } = game;
  const written = mgrGame.placeNames.find((place) => contains(place, point));
  const isNamed = (name: string) => mgrGame.placeNames.some((place) => place.name === name);
  if (written) return written.name;
  const way = ({ rect }: Actor) =>
    Math.hypot(rect.x + rect.width / 2 - point.x, rect.y + rect.height / 2 - point.y) + (contains(rect, point) ? 0 : rect.width + rect.height);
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

/** Name of the place's keeper, or without one the name on the map. */
export const nameOfPlace = (name: string): string =>
  game.mgrGame.getNpcFeedbackConfig(name)?.npcName ?? game.mgrGame.placeNames.find((place) => place.name === name)!.sign;

/**
 * Opening hours of a place, and its jobs with limited hours. For a place with nothing to do, the text that the player would read at its door. Jobs
 * that the player can't get yet are left out.
 */
export function aboutPlace(name: string): string[] {
  const { mgrGame, mgrOptions, GameProxy } = game;
  const keeper = mgrGame.getNpcFeedbackConfig(name);
  if (!keeper) return [smallTalk(name) ?? LOOK];
  const work = mgrOptions.timedOf(name).flatMap((row) => {
    if (row.work && mgrOptions.isUsed(row)) return `${row.name} 今天干过了`;
    const { from, to } = row.work ?? row.hours!;
    if (GameProxy.isWorkOfTomorrow(row)) return `${row.name} 明天${hoursText(from, to)}`;
    return GameProxy.isOfferedToday(row) ? `${row.name} ${hoursText(from, to)}` : [];
  });
  const when = game.mgrNight.isHome(name) ? HOME : keeper.bThing ? LOOK : `开门 ${hoursText(...(keeper.open ?? DAY))}`;
  return [when, ...(keeper.note ? [keeper.note] : []), ...work];
}
