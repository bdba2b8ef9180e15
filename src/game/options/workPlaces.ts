import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import type { OptionRow } from './rows';

type Work = OptionRow & { work: NonNullable<OptionRow['work']> };
const isWork = (row: OptionRow | undefined): row is Work => row?.work !== undefined;

/** What somebody, or a house, offers for pay; also what has been done for today. */
export function workOf(npcTag: string): Work[] {
  const npcId = game.mgrGame.getNpcFeedbackConfig(npcTag)?.id;
  const talks = Object.values(cfg.get_fix_NPC_option_condition_db_map()).filter((talk) => talk.npcId === npcId);
  const ids = new Set(talks.flatMap(({ option }) => option));
  return [...ids].map((id) => cfg.get_fix_NPC_option_db(id)).filter(isWork);
}

/** It would be given to the player now. */
export function isOpenNow(row: Work): boolean {
  const hour = game.mgrGameTimer.getHour();
  return game.GameProxy.isOffered(row) && hour >= row.work.from && hour <= row.work.to;
}

/** The door of the nearest work that is open; nothing when all is done for today. */
export function nearestWork(): Point | undefined {
  const role = game.mgrGame.getRolePos();
  const way = ({ x, y }: Point) => Math.hypot(x - role.x, y - role.y);
  return Object.values(cfg.get_fix_NPC_feedback_db_map())
    .filter(({ npcTag }) => workOf(npcTag).some(isOpenNow))
    .flatMap(({ npcTag }) => game.mgrGame.getPathPointData(npcTag) ?? [])
    .sort((a, b) => way(a) - way(b))[0];
}
