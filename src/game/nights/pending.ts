import { Timer } from '@/zvframework/Timer';

/** Until there are beds: a short, dark night. */
export const mgrNight = {
  /** Where the night is spent, and how. `finished` comes once, with the id of the chat that wakes the player, if one does. */
  openNight: (finished: (chatId?: number | string) => void): void => void Timer.callLater(1, () => finished()),
};
/** Until rooms are let: the player has none. */
export const mgrHotel = { getTodaySelectType: (): number => 0 };
export const mgrRentHouse = { getRentHoseId: (): number => 0, getLeftRentDay: (): number => 0 };
declare module '@/zvframework/game' {
  interface Game {
    mgrNight: typeof mgrNight;
    mgrHotel: typeof mgrHotel;
    mgrRentHouse: typeof mgrRentHouse;
  }
}
