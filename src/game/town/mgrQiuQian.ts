/** A seat, which lets the role sit and go again. */
interface Seat {
  readonly uuid: number;
  leave(): void;
}

/** The swings in the park: on which of them the role sits. */
export class mgrQiuQian {
  private static seat: Seat | null = null;

  /** 0: on none. */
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
