import { cfg, rowsBy } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import type { PlotMainTaskRow } from './rows';

/** Map units from a door within which somebody stands in front of it. */
const DOOR_RANGE = 250;
const PLAYER = '我';
const HOTEL = 'BuildingHotel';
/**
 * Returns the door of the player's present home, which they share with the family or the brother. '' while it is still the home that the steps name.
 */
const newDoor = (): string => (game.mgrBrother.hasNoRoom() ? HOTEL : game.mgrHouseBuy.getOwnDoor());
/** Returns the house or person that tells a step. Steps at home move with the family. */
export const doorOf = ({ bAtHome, executeTaskNpcTag }: PlotMainTaskRow): string | undefined => (bAtHome && newDoor()) || executeTaskNpcTag;
const called = rowsBy('fix_NPC_feedback_db', ({ npcName }) => npcName);

/** Returns who speaks first in a story, apart from the player. */
function firstToAnswer(storyId = 0): string {
  for (let row = cfg.get_story_db(storyId); row; row = cfg.get_story_db(row.continueJumpId ?? 0))
    if (row.talker && row.talker !== PLAYER) return row.talker;
  return '';
}

/**
 * Returns the person on the map who tells a step in place of a house: the step names them, and they stand in front of that house without being its
 * keeper.
 */
export function personOutside(row: PlotMainTaskRow): string | undefined {
  const { bAtHome, executeTaskNpcTag: house = '', executeTaskStoryId, shortDesc, executeTitle } = row;
  // Somebody who passes their own door on the way to work has no time there for a talk that belongs behind it.
  const name = !bAtHome && house.startsWith('Building') ? firstToAnswer(executeTaskStoryId) : '';
  if (!name || !`${shortDesc} ${executeTitle}`.includes(name)) return undefined;
  const door = game.mgrGame.getWayTo(house);
  const isBefore = (tag: string): boolean => {
    const [who] = Object.values(GameController.ins?.allNpcs[tag] ?? {});
    return who?.extraActive === true && who.opacity > 0 && door !== undefined && pDistance(who, door) < DOOR_RANGE;
  };
  return called(name).find(({ npcTag, keeps }) => keeps !== house && isBefore(npcTag))?.npcTag;
}
/**
 * Whether a step is told to the player here. `asked`: the person or house to which they speak. A house offers everything that is said there, even if
 * it is said by a person in front of it.
 */
export function isSaidTo(row: PlotMainTaskRow, npcTag: string, asked: string): boolean {
  const door = doorOf(row);
  const outside = door === asked ? undefined : personOutside(row);
  return outside ? outside === npcTag : door === npcTag;
}
