import { cfg } from '@/cfg';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { pictureOf } from './Furniture';
import { type FurnitureType, furniture_type } from './rows';

/** A piece of furniture as it is saved. */
export interface PlacedFurniture {
  idx: number;
  furnitureId: number;
  x: number;
  y: number;
  type: FurnitureType;
}
/** Furniture by house and room. */
export type Houses = Record<number, Record<number, PlacedFurniture[]>>;
/** An example of saved houses, for checking a record. */
export const noHouses = (): Houses => mapOf(mapOf(listOf({ idx: 0, furnitureId: 0, x: 0, y: 0, type: furniture_type.front as FurnitureType })));

/** Removes furniture that is no longer in the tables. */
export function clearUnknown(houses: Houses): void {
  for (const rooms of Object.values(houses))
    for (const id in rooms) rooms[id] = rooms[id]!.filter(({ furnitureId }) => cfg.get_furniture_db(furnitureId));
}

/** Reads and changes where furniture stands in a home, for the views. */
export interface HomeStore {
  getHouseData(houseId: number): Readonly<Record<number, readonly PlacedFurniture[]>>;
  /** Returns the id of the new piece; below 1 if it is refused. */
  addHouseData(houseId: number, roomId: number, furnitureId: number, x: number, y: number, type: FurnitureType): number;
  /** Moves or turns a piece. Values that are missing or 0 stay as they are. */
  changeHouseData(idx: number, x?: number, y?: number, type?: FurnitureType): void;
  deleteHouseData(idx: number): void;
}

export const allPieces = (houses: Houses): PlacedFurniture[] => Object.values(houses).flatMap((rooms) => Object.values(rooms).flat());

/** Returns the smallest id that no piece has. */
export function freeIdx(houses: Houses): number {
  const taken = new Set(allPieces(houses).map(({ idx }) => idx));
  let idx = 1;
  while (taken.has(idx)) idx++;
  return idx;
}
/** Returns the id of the new piece. */
export function addPiece(houses: Houses, houseId: number, roomId: number, piece: Omit<PlacedFurniture, 'idx'>): number {
  const idx = freeIdx(houses);
  const rooms = (houses[houseId] ??= {});
  (rooms[roomId] ??= []).push({ idx, ...piece });
  return idx;
}
/** Returns false if there is no such piece. */
export function changePiece(houses: Houses, idx: number, x?: number, y?: number, type?: FurnitureType): boolean {
  const piece = allPieces(houses).find((one) => one.idx === idx);
  if (piece) Object.assign(piece, x && { x }, y && { y }, type && { type });
  return piece !== undefined;
}
/** Returns the furniture id of the removed piece. */
export function removePiece(houses: Houses, idx: number): number | undefined {
  for (const rooms of Object.values(houses))
    for (const pieces of Object.values(rooms)) {
      const at = pieces.findIndex((one) => one.idx === idx);
      if (at >= 0) return pieces.splice(at, 1)[0]!.furnitureId;
    }
  return undefined;
}
/** The pictures that a house needs, each once. */
export function picturesOf(houses: Houses, houseId: number): string[] {
  const pieces = Object.values(houses[houseId] ?? {}).flat();
  return [
    ...new Set(
      pieces.flatMap(({ furnitureId, type }) => {
        const row = cfg.get_furniture_db(furnitureId);
        return row ? pictureOf(row, type) : [];
      }),
    ),
  ];
}
