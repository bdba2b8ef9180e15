/** A swing on which the player can sit. `leave` lets them get up. */
interface Seat {
  readonly uuid: number;
  leave(): void;
}

/** Knows on which swing in the park the player sits. */
export class mgrQiuQian {
  private static seat: Seat | null = null;

  /** Id of that swing; 0 for none. */
  static getInQiuQianUid(): number {
    return mgrQiuQian.seat?.uuid ?? 0;
  }
  static sitDown(seat: Seat): void {
    mgrQiuQian.endQiuqian();
    mgrQiuQian.seat = seat;
  }
  static endQiuqian(): void {
    const { seat } = mgrQiuQian;
    mgrQiuQian.seat = null;
    seat?.leave();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrQiuQian: typeof mgrQiuQian;
  }
}
