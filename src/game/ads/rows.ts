/** An amount is drawn from `min` to `max`. If one of them is 0, the other is the amount. */
export type AdReward = [itemId: number, min: number, max: number, bNoTip?: number, notBlue?: number];

/** An occasion for a video, an interstitial or a banner. */
export interface AdEventRow {
  /** Begins with the slot: video_, int_, banner_; then comes the name of the view, if the event belongs to one. */
  id: string;
  name?: string;
  cmd?: string;
  /** The slot of the host: 1 interstitial, 2 banner, 3 embedded, 4 rewarded video, 5 web. */
  advId: '1' | '2' | '3' | '4' | '5';
  adTag?: string;
  /** Scenes and dialogs in which the event is offered. */
  offeredIn?: readonly string[];
  /** Extra data that is sent to the host with every start. */
  param?: { rewards?: AdReward[]; statisAdId?: string };
  /** Condition for the offer. Until it holds, nothing in the game mentions the event. */
  condition?: string;
  /** Offered only if the host really shows videos, because the button beside it costs money or gives less. */
  bOnlyFilm?: boolean;
  /** Whether the video only gives access to something that costs money, so that no text calls it a gift. */
  bHasPrice?: boolean;
  /** Percent of the checks at which the event is offered. */
  ratio: number;
  ratioFromCopKey?: string;
  /** Real seconds until the event is offered again. */
  cd?: number;
  cdFromCopKey?: string;
  cdGroup?: string;
  bRecordCdWhenTrigger?: boolean;
  /** Whether the reward is worth days of work. If so, the event cools down after a ticket too. */
  bRare?: boolean;
  /** Online parameter: how often a day the event pays. */
  remainCountCopKey?: string;
  remainCountItemId?: number;
  /** Not offered to a player who has this item. */
  wipeItemId?: number;
  /** The host's answer for a video that was seen to the end. */
  successCode?: number;
  /** How the game draws the ad: 1 a banner, 2 over the screen, 3 inside a view. */
  nativeType?: 1 | 2 | 3;
  displayTime?: number;
  gravity?: string;
  code?: string;
}

/** The banner and the full-screen ad that belong to a view. */
export interface AdBannerIntUiRow {
  /** Name of a dialog or a scene. */
  id: string;
  bannerEventId?: string;
  intEventId?: string;
  /** Whether the view leaves the current banner as it is. */
  bBannerDoNothing?: boolean;
  sceneFlag?: number;
  /** Online parameter: if it is 1, the banner leaves room for a button of the view. */
  nativeExtraBtnCop?: string;
  nativeExtraBtnOffsetY?: number;
}

/** A vehicle in the street that everybody may try. */
export interface VehicleTrailRow {
  id: number;
  /** Item id of the vehicle. */
  vehicleId: number;
}

declare module '@/cfg' {
  interface Tables {
    ad_banner_int_ui_db: AdBannerIntUiRow;
    ad_event_db: AdEventRow;
    vehicle_trail_db: VehicleTrailRow;
  }
}
