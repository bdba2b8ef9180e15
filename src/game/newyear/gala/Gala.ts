import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { Fireworks } from '../fireworks/Fireworks';

/** A seat that somebody of the street has taken; he is known by his place on the board. */
export interface GalaSeat {
  seatId: number;
  rank: number;
}

/** Until the gala is played: the stage is empty, and nobody sits before it. */
export class Gala extends Fireworks {
  /** The stage. */
  static nodeWuTai: Node | null = null;
  static bPerforming = false;
  /** The player stands before the stage. */
  static bInAreaGala = false;
  static galaSeatsInfos: Record<number, GalaSeat> = {};
  /** Seats that are taken while nothing plays, and seconds that somebody stays then. */
  static readonly normalPlayerSeatNum = 5;
  static readonly normalSeatTime = 60;

  static override onLoad(): void {
    super.onLoad();
    Object.assign(this, { nodeWuTai: null, bPerforming: false, bInAreaGala: false, galaSeatsInfos: {} });
  }
  static isPerforming(): boolean {
    return game.mgrNewYear2024.bPerforming;
  }
  static tryStartGala(): void {}
  static endPerformance(): void {}
  /** Milliseconds until the next show; below 0 when there is none to come. */
  static getWutaiStartRestTime(): number {
    return -1;
  }
  static isInGalaTime(): boolean {
    return false;
  }
  static generateWuTai(_mount: Node): void {}
  static generatePlayerSeat(): void {}
  static getSeatInfo(_rank: number): GalaSeat | undefined {
    return undefined;
  }
  static getSeatInfoBySeatId(_seatId: number): GalaSeat | undefined {
    return undefined;
  }
  static leaveSeat(_seatId: number): void {}
  static setMySeat(_seatId: number): void {}
}
