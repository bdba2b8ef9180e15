/** A driver as 小滴 sees him. The id is the level. */
export interface DiDiLevelRow {
  id: number;
  level: number;
  /** Good reviews less bad ones, from which on he has it. */
  praiseNum: number;
  /** Percent, one for each three places: from the nearest to the car for the start, and from the farthest from there for the end. */
  startPlaceRatios: number[];
  endPlaceRatios: number[];
}

export interface RentCarRow {
  id: number;
  name: string;
  desc: string;
  /** 元 for a shift. */
  rentPrice: number;
  /** km/h on the display. */
  maxSpeed: number;
  /** Seconds from 0 to 100 km/h. */
  hundredAccelerate: number;
  /** Metres to a standstill from there. */
  hundredBrake: number;
  /** Units of petrol, and how many a kilometre burns. */
  tankCapacity: number;
  fuelPerKilometer: number;
  icon?: string;
  /** 元 */
  pricePerKilometer: number;
}

export interface DiDiBaseConfigRow {
  id: number;
  /** 元 for a unit. */
  fuelPrice: number;
  /** 0–1 */
  urgentRatio: number;
  /** Seconds for each kilometre that one drives for somebody who hurries, without red lights and stops. */
  urgentTimePerKilometer: number;
  /** Shares of the pay that are added in time, and taken off when it is late. */
  urgentSuccessRatio: number;
  urgentFailRatio: number;
}

/** A customer of 小滴. */
export interface DiDiCustomerRow {
  id: number;
  name: string;
  spineId: string;
  customerHeader?: string;
  /** How he judges a ride. */
  goodWeight: number;
  nothingWeight: number;
  badWeight: number;
  /** What he tells at the end: as a rule, when he came too late, and to a driver whom he knows already. */
  normalStoryIds: number[];
  overtimeStoryIds: number[];
  againStoryIds: number[];
  /** What he says in the car, and to a driver whom he knows. */
  roadTalk: string[];
  againTalk: string[];
  /** What he calls from the kerb. */
  roadWaitingTalk: string[];
}

/** How a shift went, for whoever gets the car back. */
export type ShiftMood = 'fined' | 'idle' | 'late' | 'busy' | 'poor' | 'usual';

/** What is told where one can stop for something else than passengers. */
export interface DiDiPlaceRow {
  id: number;
  nodeName: string;
  storyId: number;
  /** Only after such a shift, in place of the usual. */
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
