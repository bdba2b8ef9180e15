import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { HouseMovingController } from './HouseMovingController';
import type { HouseMovingItem } from './HouseMovingItem';
import type { HouseMovingWorker } from './movers';

/** What those who carry ask of the scene round them. */
export interface MovingPanel {
  readonly houseMovingController: HouseMovingController | null;
  readonly workers: readonly HouseMovingWorker[];
  /** The family's floor, 1–5. */
  readonly floor: number;
  /** What can be tapped lies here, over the stick, and moves with the ground. */
  readonly nodeClickRoot: Node;
  readonly nodeToHouseLight: Node;
  readonly nodePutArea: Node;
  readonly outInitPos: Point;
  /** The player is on the landing, behind the wall of the flat. */
  readonly bInOutRoom: boolean;
  isInOut(): boolean;
  isInCorridor(): boolean;
  /** Where one comes into the flat. */
  getFloorInitPosNode(floor: number): Node;
  addItem(item: HouseMovingItem): void;
  clickItems(at: Point): void;
  /** `done` comes when the bubble is gone. */
  playDialogue(owner: Node, says: string, offsetY?: number, done?: () => void): void;
  /** Another piece is down: it is paid whatever happens. */
  keepLoad(): void;
  settlement(): void;
}
