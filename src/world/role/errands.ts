import { cfg } from '@/cfg';
import { type RoleWay, roleWays } from './roleWays';
import { type RidingWork, ridingAt } from './wardrobe';

interface ToolMotions {
  walkAnim: string;
  idleAnim: string;
  /** Animation of its use. */
  playAnim: string;
}
/** Animations of a tool: rows of `farm_tool_db`, which has the hoes, shovels and picks of all features. */
export const motionsOf = (toolId: number): Partial<ToolMotions> => (cfg.getDb('farm_tool_db')[toolId] ?? {}) as Partial<ToolMotions>;

/** How the player moves and stands with a tool in hand. */
export const toolWay = (name: RoleWay['name'], inHand: () => number): RoleWay => ({
  name,
  isOn: () => inHand() !== 0,
  move: () => motionsOf(inHand()).walkAnim,
  idle: () => motionsOf(inHand()).idleAnim,
});
/** How the player moves and stands at a job in the streets. Some vehicles have animations of their own for it. */
export const workWay = (name: RoleWay['name'], isOn: () => boolean, work: RidingWork, move: string, idle: string): RoleWay => ({
  name,
  isOn,
  bRides: true,
  move: () => ridingAt(work)?.move || move,
  idle: () => ridingAt(work)?.idle || idle,
});

roleWays.add({
  name: 'performance',
  isOn: ({ acting }) => acting !== null,
  move: ({ acting }) => acting?.moveAnim,
  speed: ({ acting }) => acting?.moveSpeed || 100,
  fixed: true,
});
