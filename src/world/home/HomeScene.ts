import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { ComHouseBrowsingDoor } from './doors';
import type { Furniture } from './Furniture';
import type { HouseBrowsingController } from './HouseBrowsingController';
import type { HouseBrowsingRole } from './HouseBrowsingRole';

/** What the people and doors in a house need from the scene around them. */
export interface HomeScene {
  readonly bChangeDay: boolean;
  /** The layer above everything else, with the coordinates of the scene. */
  readonly signs: Node;
  /** Whether there is a button over the player's head. */
  readonly bOffersDeed: boolean;
  readonly houseBrowsingController: HouseBrowsingController | null;
  /** The number of the room that holds a point of the scene, or 0. */
  isInRoom(point: Point): number;
  /** Returns a free place in a room. With `who`, this person can walk there in a straight line. */
  getRandomRoomPos(roomId: number, who?: HouseBrowsingRole): Point;
  /** Returns the corners of a way round walls, tables and beds. */
  wayOf(who: HouseBrowsingRole, to: Point): Point[];
  getRoomDoors(roomId: number): ComHouseBrowsingDoor[];
  /** Returns a free seat in that room. */
  getOneSitFurniture(roomId: number): Furniture | undefined;
  /** Whether a person on that seat looks to the left. */
  checkFurnitureInRight(seat: Furniture): boolean;
  /** Whether a person on that seat has food before them. Only by day, because in the evening everybody eats together. */
  hasMeal(seat: Furniture): boolean;
  refreshFurnitureBtn(x: number, y: number): void;
  /** Draws the sign with a person's name, and the bubble with their words. */
  getTitleSource(name: string): Node;
  getBubbleSource(text: string): Node;
  tryLeave(): void;
  tryChangeFloor(): void;
}
