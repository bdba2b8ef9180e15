import type { SoundId } from '@/zvframework/sounds';

/** Values for the levels 1 to 4 of a talent. */
type ByLevel<T = number> = readonly [T, T, T, T];

/** The settings of 云中飞, in one row. Speeds in units a second, times in seconds. */
export interface FlappybirdConfigRow {
  id: number;
  /** Speed of the pipes from each score on. The last pair only marks the end of the list and is never used. */
  pipingSpeedX: readonly (readonly [score: number, speed: number])[];
  /** Share of the pairs of pipes that move up and down, 0 to 1. */
  moveYRatio: number;
  /** Units between a gap and the middle, up or down. */
  pipingOffsetY: readonly number[];
  pipingSpaceHeight: number;
  pipingSpeedY: number;
  /** Seconds for which a moving pair rests at the top and at the bottom. */
  pipingStayTime: number;
  /** Festival tickets for a run: those of the last row whose score the player has reached. */
  rewards: readonly (readonly [score: number, tickets: number])[];
  heartNum: number;
  addScoreNum: number;
  /** Scores at which the levels 0 to 4 begin. */
  scorelv: readonly [0, number, number, number, number];
  reviveInvincibleTime: number;

  /** `invincibleNum`: hits that cost no heart. `invincibleScore`: points for each of those hits. */
  invincibleNum: number;
  invincibleScore: number;
  invincibleActiveTime: number;
  invincibleRoute1Num: ByLevel;
  /** Seconds for which hits cost no heart. */
  invincibleRoute2Num: ByLevel;

  controlStayTime: number;
  controlActiveTime: number;
  controlRoute1Array: ByLevel<readonly [speed: number, stay: number]>;
  controlRoute2Array: ByLevel<readonly [speed: number, stay: number]>;

  addHeartNum: number;
  addHeartRoute1Num: ByLevel;
  /** Seconds until one heart comes back. */
  addHeartRoute2Num: ByLevel;

  /** `bulletTime`: seconds between two shots. `bulletActiveTime`: seconds between two bursts. `bulletStayTime`: seconds that a burst lasts. */
  bulletTime: number;
  bulletActiveTime: number;
  bulletStayTime: number;
  /** Route 1: lanes of shots. Route 2: shots that circle round the player. */
  bulletRoute1Num: ByLevel;
  bulletRoute2Num: ByLevel;

  /** Route 1: points for each shadow. Route 2: number of shadows. */
  separationRoute1Num: ByLevel;
  separationRoute2Num: ByLevel;

  transferStayTime: number;
  transferActiveTime: number;
  transferSpeed: number;
  transferRoute1Array: ByLevel<readonly [stay: number, wait: number]>;
  transferRoute2Array: ByLevel<readonly [stay: number, wait: number]>;
}
/** A talent that the player can choose for a run. The id is its number in `TALENT`. */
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
/** The settings of the singing game, in one row. */
export interface ChorusConfigRow {
  id: number;
  /** Points for a right note, in an easy song and in a hard one; points for a festival ticket. */
  type1Score: number;
  type2Score: number;
  scoreCharge: number;
  /** Notes of the first song, and of the longest. */
  firstLength: number;
  mostLength: number;
  /** Share of the notes that have to be right, 0 to 1. */
  winShare: number;
  /** Seconds for a song, and further seconds for each of its notes. */
  waitTime: number;
  noteTime: number;
}
/** A bird: pictures at rest and singing, and its sound. */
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
