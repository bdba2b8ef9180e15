import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { HouseMovingController } from './HouseMovingController';
import type { HouseMovingItem } from './HouseMovingItem';
import type { HouseMovingWorker } from './movers';

/** The parts of the scene that movers and pieces need. */
export interface MovingPanel {
  readonly houseMovingController: HouseMovingController | null;
  readonly workers: readonly HouseMovingWorker[];
  /** The family's floor, 1–5. */
  readonly floor: number;
  /** The layer for buttons, above the joystick. It moves along with the scene. */
  readonly nodeClickRoot: Node;
  readonly nodeToHouseLight: Node;
  readonly nodePutArea: Node;
  readonly outInitPos: Point;
  /** Whether the player is on the landing, behind the wall of the flat. */
  readonly bInOutRoom: boolean;
  isInOut(): boolean;
  isInCorridor(): boolean;
  /** Returns the place at the entrance of the flat. */
  getFloorInitPosNode(floor: number): Node;
  addItem(item: HouseMovingItem): void;
  clickItems(at: Point): void;
  /** `done` is called when the bubble has gone. */
  playDialogue(owner: Node, says: string, offsetY?: number, done?: () => void): void;
  /** Saves the weights carried so far, so that they are paid even if the game is closed. */
  keepLoad(): void;
  settlement(): void;
}
