import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { ComHouseBrowsingDoor } from './doors';
import type { Furniture } from './Furniture';
import type { HouseBrowsingController } from './HouseBrowsingController';
import type { HouseBrowsingRole } from './HouseBrowsingRole';

/** What the people in a house, and its doors, ask of the scene round them. */
export interface HomeScene {
  readonly bChangeDay: boolean;
  /** Over everything in the scene, in its space. */
  readonly signs: Node;
  /** Whether there is a button over the player's head. */
  readonly bOffersDeed: boolean;
  readonly houseBrowsingController: HouseBrowsingController | null;
  /** The number of the room that holds a point of the scene, or 0. */
  isInRoom(point: Point): number;
  /** A free place in a room; with `who`, one to which he can walk in a straight line. */
  getRandomRoomPos(roomId: number, who?: HouseBrowsingRole): Point;
  /** From corner to corner, round walls, tables and beds. */
  wayOf(who: HouseBrowsingRole, to: Point): Point[];
  getRoomDoors(roomId: number): ComHouseBrowsingDoor[];
  /** A free seat in that room. */
  getOneSitFurniture(roomId: number): Furniture | undefined;
  /** Whether somebody on that seat looks to the left. */
  checkFurnitureInRight(seat: Furniture): boolean;
  /** Whether there is something to eat beside that seat: by day, for in the evening all eat together. */
  hasMeal(seat: Furniture): boolean;
  refreshFurnitureBtn(x: number, y: number): void;
  /** Patterns for two signs: a person's name, and his words. */
  getTitleSource(name: string): Node;
  getBubbleSource(text: string): Node;
  tryLeave(): void;
  tryChangeFloor(): void;
}
