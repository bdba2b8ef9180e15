import { cfg, rowsBy } from '@/cfg';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import type { PlotMainTaskRow } from './rows';

/** Map units from a door within which somebody stands before it. */
const BEFORE = 250;
const PLAYER = '我';
const HOTEL = 'BuildingHotel';
/** The door behind which he lives with his family, or she with her brother, once they have left the one at which such steps begin. */
const newDoor = (): string => (game.mgrBrother.hasNoRoom() ? HOTEL : game.mgrHouseBuy.getOwnDoor());
/** Where a step is told: what happens at home moves with them. */
export const doorOf = ({ bAtHome, executeTaskNpcTag }: PlotMainTaskRow): string | undefined => (bAtHome && newDoor()) || executeTaskNpcTag;
const called = rowsBy('fix_NPC_feedback_db', ({ npcName }) => npcName);

/** Who answers first in a story. */
function firstToAnswer(storyId = 0): string {
  for (let row = cfg.get_story_db(storyId); row; row = cfg.get_story_db(row.continueJumpId ?? 0))
    if (row.talker && row.talker !== PLAYER) return row.talker;
  return '';
}

/**
 * A step is told at a house, but sends the player to somebody who only stands before its door, and doesn't keep it: he is asked, by his name on the map.
 */
export function whoIsAsked(row: PlotMainTaskRow): string | undefined {
  const { bAtHome, executeTaskNpcTag: house = '', executeTaskStoryId, shortDesc, executeTitle } = row;
  // Whoever passes his own door on the way to work has no time there for what is told behind it.
  const name = !bAtHome && house.startsWith('Building') ? firstToAnswer(executeTaskStoryId) : '';
  if (!name || !`${shortDesc} ${executeTitle}`.includes(name)) return undefined;
  const door = game.mgrGame.getWayTo(house);
  const isBefore = (tag: string): boolean => {
    const [who] = Object.values(GameController.ins?.allNpcs[tag] ?? {});
    return who?.extraActive === true && who.opacity > 0 && door !== undefined && pDistance(who, door) < BEFORE;
  };
  return called(name).find(({ npcTag, keeps }) => keeps !== house && isBefore(npcTag))?.npcTag;
}
/** Whether it is said to somebody, `asked` on his own behalf or on that of his house. The house itself holds all that is said there. */
export function isSaidTo(row: PlotMainTaskRow, npcTag: string, asked: string): boolean {
  const door = doorOf(row);
  const outside = door === asked ? undefined : whoIsAsked(row);
  return outside ? outside === npcTag : door === npcTag;
}
