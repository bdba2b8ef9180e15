import { GameController } from '@/world/control/GameController';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { hotelLook, rentLook, sceneOf } from './roomLooks';

export interface Sleeper {
  type: number;
  says: string;
  /** `scene/<name>` of the room that waits. */
  scene(): string;
  isOffered(): boolean;
  /** Plays the night and answers once, with the chat that wakes the player if there is one. */
  sleep(done: (chatId?: number | string) => void): void;
}
export type NightEnd = (chatId?: number | string) => void;

const closes = (view: string) => (done: NightEnd) => {
  const prefix = game.mgrGameRole.gameRoleId === 2 ? 'v2' : 'v';
  game.mgrDirector.openDialog(`${prefix}${view}`, { fOnDialogClose: () => done() });
};

const { hotel, rent_house_old, rent_house_new, QiYueHouse, small_house, medium_house, villa } = live_type;
const RANKS: readonly number[] = [hotel, rent_house_old, rent_house_new, QiYueHouse, small_house, medium_house, villa];

/** Where the night is spent. */
export class mgrNight {
  private static readonly places: Sleeper[] = [
    {
      type: hotel,
      says: '宾馆',
      scene: () => sceneOf(hotelLook),
      isOffered: () => game.mgrHotel.getTodaySelectType() > 0,
      sleep: closes('LightEventHotelDialog'),
    },
    {
      type: rent_house_old,
      says: '出租屋',
      scene: () => sceneOf(rentLook),
      isOffered: () => game.mgrRentHouse.getRentHoseId() > 0,
      sleep: closes('LightEventRentDialog'),
    },
  ];
  static readonly sleepInPark = closes('LightEventParkDialog');

  /** Houses bring their own place. */
  static addPlace(place: Sleeper): void {
    if (!mgrNight.places.some(({ type }) => type === place.type)) mgrNight.places.push(place);
  }
  /** From the simplest to the best. */
  static getPlaces(): Sleeper[] {
    return mgrNight.places.filter((place) => place.isOffered()).sort((a, b) => RANKS.indexOf(a.type) - RANKS.indexOf(b.type));
  }

  /** Whatever closes the night, and however often: its end comes once, and the player wakes up where he slept. */
  static openNight(finished: NightEnd): void {
    const end = new Once();
    const view = game.mgrGameRole.gameRoleId === 2 ? 'v2LightEventDialog' : 'vLightEventDialog';
    const over = (chatId?: number | string, wakeAt?: { name: string; offsetY: number }) =>
      end.run(() => {
        finished(chatId);
        if (wakeAt) GameController.ins?.transmitToFunc(wakeAt.name, wakeAt.offsetY);
      });
    game.mgrDirector.openDialog(view, { fOnFinished: over });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNight: typeof mgrNight;
  }
}
