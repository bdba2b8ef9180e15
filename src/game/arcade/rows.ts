import type { SoundId } from '@/zvframework/sounds';

/** Of a talent's levels 1 to 4. */
type ByLevel<T = number> = readonly [T, T, T, T];

/** Flying home, one row. Speeds in units a second, times in seconds. */
export interface FlappybirdConfigRow {
  id: number;
  /** From which score on everything comes how fast. The last pair only closes the list. */
  pipingSpeedX: readonly (readonly [score: number, speed: number])[];
  /** How many of all pairs move up and down, 0–1. */
  moveYRatio: number;
  /** How far from the middle a gap may lie, up or down. */
  pipingOffsetY: readonly number[];
  pipingSpaceHeight: number;
  pipingSpeedY: number;
  /** A moving pair rests at both ends of its way. */
  pipingStayTime: number;
  /** Festival tickets of a run: the highest row that it has reached. */
  rewards: readonly (readonly [score: number, tickets: number])[];
  heartNum: number;
  addScoreNum: number;
  /** Scores of the levels 0 to 4. */
  scorelv: readonly [0, number, number, number, number];
  reviveInvincibleTime: number;

  /** Hits that cost nothing, and what each of them brings. */
  invincibleNum: number;
  invincibleScore: number;
  invincibleActiveTime: number;
  invincibleRoute1Num: ByLevel;
  /** Seconds. */
  invincibleRoute2Num: ByLevel;

  controlStayTime: number;
  controlActiveTime: number;
  controlRoute1Array: ByLevel<readonly [speed: number, stay: number]>;
  controlRoute2Array: ByLevel<readonly [speed: number, stay: number]>;

  addHeartNum: number;
  addHeartRoute1Num: ByLevel;
  /** Seconds until one heart comes back. */
  addHeartRoute2Num: ByLevel;

  /** Between two volleys, between two bursts, and how long one lasts. */
  bulletTime: number;
  bulletActiveTime: number;
  bulletStayTime: number;
  /** Lanes, and how many turn round the player. */
  bulletRoute1Num: ByLevel;
  bulletRoute2Num: ByLevel;

  /** Points for each shadow, and shadows. */
  separationRoute1Num: ByLevel;
  separationRoute2Num: ByLevel;

  transferStayTime: number;
  transferActiveTime: number;
  transferSpeed: number;
  transferRoute1Array: ByLevel<readonly [stay: number, wait: number]>;
  transferRoute2Array: ByLevel<readonly [stay: number, wait: number]>;
}
/** What one may take along. The id is its number in `TALENT`. */
export interface FlappybirdTalentRow {
  id: number;
  icon: string;
  name: string;
  desc: string;
  routeName1: string;
  routeDesc1: string;
  routeName2: string;
  routeDesc2: string;
}
/** Singing after 阿澈, one row. */
export interface ChorusConfigRow {
  id: number;
  /** Points for a right note, in an easy song and in a hard one; points for a festival ticket. */
  type1Score: number;
  type2Score: number;
  scoreCharge: number;
  /** Notes of the first song, and of the longest. */
  firstLength: number;
  mostLength: number;
  /** How many of all notes have to be right, 0–1. */
  winShare: number;
  /** Seconds for a song, and for each of its notes. */
  waitTime: number;
  noteTime: number;
}
/** A bird: as it sits, as it sings, and how it sounds. */
export interface ChorusNoteRow {
  id: number;
  icon1: string;
  icon2: string;
  soundId: SoundId;
}

declare module '@/cfg' {
  interface Tables {
    flappybird_config_db: FlappybirdConfigRow;
    flappybird_talent_db: FlappybirdTalentRow;
    chorus_config_db: ChorusConfigRow;
    chorus_note_db: ChorusNoteRow;
  }
}
