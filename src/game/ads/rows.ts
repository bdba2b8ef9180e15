/** The amount is drawn from `min` up to `max`, or is the one that is not 0. */
export type AdReward = [itemId: number, min: number, max: number, bNoTip?: number, notBlue?: number];

/** An occasion for a video, an interstitial or a banner. */
export interface AdEventRow {
  /** Begins with the slot: video_, int_, banner_; then the view, when it belongs to one. */
  id: string;
  name?: string;
  cmd?: string;
  /** The slot of the host: 1 interstitial, 2 banner, 3 embedded, 4 rewarded video, 5 web. */
  advId: '1' | '2' | '3' | '4' | '5';
  adTag?: string;
  /** Scenes and dialogs in which it can be had. */
  offeredIn?: readonly string[];
  /** Goes along with every start. */
  param?: { rewards?: AdReward[]; statisAdId?: string };
  /** Until this holds, nobody hears of it. */
  condition?: string;
  /** Offered only where a film really runs: beside it stands another way, which has a price or gives less. */
  bOnlyFilm?: boolean;
  /** It opens a door, and what lies behind it has its price. */
  bHasPrice?: boolean;
  /** Percent of the checks at which it is offered. */
  ratio: number;
  ratioFromCopKey?: string;
  /** Real seconds until it is offered again. */
  cd?: number;
  cdFromCopKey?: string;
  cdGroup?: string;
  bRecordCdWhenTrigger?: boolean;
  /** Worth days of work: it rests also when it was had for a ticket. */
  bRare?: boolean;
  /** Online parameter that says how often a day it pays. */
  remainCountCopKey?: string;
  remainCountItemId?: number;
  /** With this item in his bag the player needs no offer. */
  wipeItemId?: number;
  /** The host's answer that means: seen to the end. */
  successCode?: number;
  /** Drawn by the game: 1 a banner, 2 over the screen, 3 inside a view. */
  nativeType?: 1 | 2 | 3;
  displayTime?: number;
  gravity?: string;
  code?: string;
}

/** Which ads go with a view. */
export interface AdBannerIntUiRow {
  /** Name of a dialog or a scene. */
  id: string;
  bannerEventId?: string;
  intEventId?: string;
  /** The view leaves the banner as it is. */
  bBannerDoNothing?: boolean;
  sceneFlag?: number;
  /** Online parameter by which the banner leaves room for a button of the view. */
  nativeExtraBtnCop?: string;
  nativeExtraBtnOffsetY?: number;
}

/** What stands in the town for everybody to try. */
export interface VehicleTrailRow {
  id: number;
  /** The vehicle as a thing in the bag. */
  vehicleId: number;
}

declare module '@/cfg' {
  interface Tables {
    ad_banner_int_ui_db: AdBannerIntUiRow;
    ad_event_db: AdEventRow;
    vehicle_trail_db: VehicleTrailRow;
  }
}
