import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { ComHouseBrowsingDoor } from './doors';
import type { Furniture } from './Furniture';
import type { HouseBrowsingController } from './HouseBrowsingController';
import type { HouseBrowsingRole } from './HouseBrowsingRole';

/** What those who live in a house, and its doors, ask of the scene round them. */
export interface HomeScene {
  readonly bChangeDay: boolean;
  /** Over everything in the scene, in its space. */
  readonly signs: Node;
  /** There is a button over the player's head. */
  readonly bOffersDeed: boolean;
  readonly houseBrowsingController: HouseBrowsingController | null;
  /** The number of the room that holds a point of the scene, or 0. */
  isInRoom(point: Point): number;
  /** Where nothing and nobody stands, and nothing in between for `who` walks there. */
  getRandomRoomPos(roomId: number, who?: HouseBrowsingRole): Point;
  /** From corner to corner, round walls, tables and beds. */
  wayOf(who: HouseBrowsingRole, to: Point): Point[];
  getRoomDoors(roomId: number): ComHouseBrowsingDoor[];
  /** A free seat in that room. */
  getOneSitFurniture(roomId: number): Furniture | undefined;
  /** Who sits there looks to the left. */
  checkFurnitureInRight(seat: Furniture): boolean;
  /** There is something to eat beside that seat: by day, for in the evening all eat together. */
  hasMeal(seat: Furniture): boolean;
  refreshFurnitureBtn(x: number, y: number): void;
  /** A sign that says who somebody is, and one for what he says. */
  getTitleSource(name: string): Node;
  getBubbleSource(text: string): Node;
  tryLeave(): void;
  tryChangeFloor(): void;
}
