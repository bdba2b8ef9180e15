import { cfg } from '@/cfg';
import { type RoleWay, roleWays } from './roleWays';
import { type RidingWork, ridingAt } from './wardrobe';

interface ToolMotions {
  walkAnim: string;
  idleAnim: string;
  /** What is done with it. */
  playAnim: string;
}
/** Rows of `farm_tool_db`: hoes, shovels and picks of all trades are among them. */
export const motionsOf = (toolId: number): Partial<ToolMotions> => (cfg.getDb('farm_tool_db')[toolId] ?? {}) as Partial<ToolMotions>;

/** The way of a role with a tool in its hand. */
export const toolWay = (name: RoleWay['name'], inHand: () => number): RoleWay => ({
  name,
  isOn: () => inHand() !== 0,
  move: () => motionsOf(inHand()).walkAnim,
  idle: () => motionsOf(inHand()).idleAnim,
});
/** The way of a role at work in the streets: some vehicles are ridden otherwise then. */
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
