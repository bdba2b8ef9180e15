import { DESIGN } from '@/engine/engine';
import { ItemConst } from './ItemConst';

export const E_PLAYER_STATE = { feel: 1, full: 2, healthy: 3 } as const;
export type PlayerState = (typeof E_PLAYER_STATE)[keyof typeof E_PLAYER_STATE];

/** States of a task. Their order counts: a task below `Finished` hasn't been done. */
export const E_TASK_STATE = { locked: 1, Executing: 2, Finished: 3, GetedReward: 4 } as const;
export type TaskState = (typeof E_TASK_STATE)[keyof typeof E_TASK_STATE];
/** Kinds of task series. Lists of tasks mark them differently. */
export const TASK_TYPE = { main: 1, branch: 2, commission: 3, deed: 4 } as const;

export const E_JOB_ID = {
  garbage: 1,
  moveBrick: 2,
  securityStaff: 3,
  bathReception: 4,
  netManager: 5,
  disFlyer: 6,
  disDrink: 7,
  diversion: 9,
  delivery: 10,
  waiter: 11,
} as const;
export type JobId = (typeof E_JOB_ID)[keyof typeof E_JOB_ID];

/** Where the son's parents are: not in town yet, at the station, in their rented house. */
export const parents_phase = { none: 0, train_station: 1, rent_house: 2 } as const;
export const house_role_type = { father: 1, mother: 2, sister: 3 } as const;
/** Stages of the town's growth. */
export const building_change_phase = { first: 1, second: 2, third: 3 } as const;
/** Houses that the player can own: rows of `house_type_db`. */
export const house_type = { small: 1, medium: 2, villa: 3 } as const;
/** Places to sleep: rows of `live_type_db`. At night the player sleeps in the last one that they can use, because later rows are better. */
export const live_type = {
  hotel: 1,
  rent_house_old: 2,
  rent_house_new: 3,
  small_house: 4,
  medium_house: 5,
  villa: 6,
  QiYueHouse: 7,
  manor: 8,
} as const;

/** Kinds of jobs that rebuild the town: ids of `play_method_db`. */
export const play_method = { clean: 1, moveBrick: 2, steel: 3, wood: 4, fishing: 5, farm: 6, ranch: 7 } as const;

/** Skins of the player's figure, each with other clothes. */
export const ROLE_SKIN = {
  DEFAULT: 'normal',
  DEFAULT_LY: 'normal2',
  MOVE_BRICK: 'normal3',
  SECURITY: 'normal4',
  MOVE_HOUSE: 'normal5',
  DELIVERY: 'normal6',
} as const;

export enum FOLLOW_STATE {
  FOLLOWED = 1,
  UNFOLLOW = 2,
}
export enum ResourceType {
  sprite = 1,
  spine = 2,
  animNode = 3,
  particle = 4,
}
export const NodeGroup = { default: 'default', platform: 'platform', actor: 'actor', collider: 'collider' } as const;

/**
 * Fills numbers into a description. In `template`, [1] is the first value as it is, [1_p] the first value as a percentage, and [1_f[2]] the first
 * value with two decimals.
 */
export function convertDesc(template: string, values: readonly (number | string)[]): string {
  const holder = /\[(\d+)([_pf]*)(?:\[(\d)\])?\]?/;
  let text = template;
  for (let found = holder.exec(text); found; found = holder.exec(text)) {
    const [whole, index, suffix = '', decimals = '0'] = found;
    const value = values[Number(index) - 1]!;
    const digits = Number(decimals);
    // Adds a tiny amount, because floating-point numbers can fall just short of a half that should be rounded up.
    const exact = (number: number) => (number + Math.sign(number) * 1e-9).toFixed(digits);
    const shown = suffix.includes('_p') ? `${exact(Number(value) * 100)}%` : suffix.includes('_f') ? exact(Number(value)) : String(value);
    text = text.slice(0, found.index) + shown + text.slice(found.index + whole.length);
  }
  return text;
}

/** Constants that many files use. */
export class Const extends ItemConst {
  static readonly GLOBAL_ORDER_DIALOG = 1000;
  static readonly GLOBAL_ORDER_NATIVE_BANNER = 3000;
  static readonly GLOBAL_ORDER_NATIVE_AD = 3100;
  static readonly GLOBAL_ORDER_TIP = 4000;
  static readonly GLOBAL_ORDER_WARP = 5000;
  static readonly RESOLUTION_RANGE = { minWidth: DESIGN.width, minHeight: DESIGN.height } as const;
  static readonly VIEW_BANNER_STATUS_NOTHING = 0;
  static readonly VIEW_BANNER_STATUS_OPEN = 1;
  static readonly VIEW_BANNER_STATUS_CLOSE = 2;
  static readonly FORCE_PATCH_CHANNEL_NAME_KEY = 'FORCE_PATCH_CHANNEL_NAME';
  /** Id of the buff 打鸡血, which makes the player faster, stronger and wiser for one shift at the brick site. */
  static readonly MOVE_BRICK_V2_DAJIXUE_BUFF_ID = 708000001;
  /** Ids by which the host knows this game and this build. */
  static readonly gameId = 1;
  static readonly copChannelId = 0;
  static readonly isCompressedSpineJson = false;
  /**
   * RSA keys for saves that players export as text. They are settings of the build, made by `tools/makeKeys.ts`; without them no save can be
   * exported.
   */
  static PUBLICK_KEY = import.meta.env?.VITE_PUBLICK_KEY ?? '';
  static PUBLICK_KEY1 = import.meta.env?.VITE_PUBLICK_KEY1 ?? '';
  static PRIVATE_KEY1 = import.meta.env?.VITE_PRIVATE_KEY1 ?? '';
  static GAME_VERSION = '0.1.0';
  static GAME_PID = '';
}

/** Kinds of items on the ground, by the feature that handles them. */
export const GARBAGE_TYPE = { simple: 0, sand: 1, stone: 2, cattleShit: 3, redBagYear2024: 4, pigGrass: 5, pigHeiSongLu: 6 } as const;
