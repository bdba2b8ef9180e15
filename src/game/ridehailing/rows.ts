/** A level that drivers reach by good reviews. */
export interface DiDiLevelRow {
  id: number;
  level: number;
  /** Good reviews minus bad ones that the level needs. */
  praiseNum: number;
  /**
   * Upper limits in percent for drawing a band of three places. `startPlaceRatios`: bands from the nearest to the car. `endPlaceRatios`: bands from
   * the farthest from the start.
   */
  startPlaceRatios: number[];
  endPlaceRatios: number[];
}

export interface RentCarRow {
  id: number;
  name: string;
  desc: string;
  /** 元 for a shift. */
  rentPrice: number;
  /** Highest km/h on the display. */
  maxSpeed: number;
  /** Seconds from 0 to 100 km/h. */
  hundredAccelerate: number;
  /** Metres from 100 km/h to a standstill. */
  hundredBrake: number;
  /** `tankCapacity`: units of petrol. `fuelPerKilometer`: units that a kilometre burns. */
  tankCapacity: number;
  fuelPerKilometer: number;
  icon?: string;
  /** 元 */
  pricePerKilometer: number;
}

export interface DiDiBaseConfigRow {
  id: number;
  /** 元 for a unit of petrol. */
  fuelPrice: number;
  /** Share of customers who are in a hurry, 0–1. */
  urgentRatio: number;
  /** Seconds that a hurried customer allows for a kilometre, without red lights and stops. */
  urgentTimePerKilometer: number;
  /** Shares of the fare that a hurried customer adds if in time, and takes off if late. */
  urgentSuccessRatio: number;
  urgentFailRatio: number;
}

/** A customer of 小滴. */
export interface DiDiCustomerRow {
  id: number;
  name: string;
  spineId: string;
  customerHeader?: string;
  /** Weights for drawing the customer's review: a good one, none, a bad one. */
  goodWeight: number;
  nothingWeight: number;
  badWeight: number;
  /** Talks at the end of a ride: usual ones, those after a late ride, and those with a driver whom the customer knows. */
  normalStoryIds: number[];
  overtimeStoryIds: number[];
  againStoryIds: number[];
  /** Lines in the car: usual ones, and those to a driver whom the customer knows. */
  roadTalk: string[];
  againTalk: string[];
  /** Lines that the customer calls from the kerb. */
  roadWaitingTalk: string[];
}

/** How a shift went. It decides what 舒心 says when the car comes back. */
export type ShiftMood = 'fined' | 'idle' | 'late' | 'busy' | 'poor' | 'usual';

/** A talk at a place where the car can stop without passengers, such as the petrol station. */
export interface DiDiPlaceRow {
  id: number;
  nodeName: string;
  storyId: number;
  /** The kind of shift after which this talk replaces the usual one. */
  after?: ShiftMood;
}

declare module '@/cfg' {
  interface Tables {
    didi_level_db: DiDiLevelRow;
    rent_car_db: RentCarRow;
    didi_base_config_db: DiDiBaseConfigRow;
    didi_customer_db: DiDiCustomerRow;
    didi_place_db: DiDiPlaceRow;
  }
}
