/*
 * Merges message names, each with the type of what it carries, into the `Messages` interface of
 * the message handler. These are types alone and leave nothing at run time; `undefined` marks a
 * message without a payload.
 */
import type { Point } from '@/engine/geometry';
import type { PlayerState } from '@/zvframework/Const';
import type { Deed } from './deeds';
import type { FestiveWork } from './work/tellFestivals';

/** Game hours since midnight. */
type Hours = number;
/** Since 1970. */
type Milliseconds = number;
/**
 * Like the two aliases above, this is a plain number to the compiler, which won't notice hours
 * passed as milliseconds.
 */
type StickIndex = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_BRICK_ROLE_MOVE: Point;
    MSG_BRICK_ROLE_MOVE_END: undefined;
    MSG_CHANGE_WATER_DIR: Point;
    MSG_DEED: Deed;
    MSG_DREAM_ROLE_MOVE: Point;
    MSG_DREAM_ROLE_MOVE_END: undefined;
    MSG_FESTIVE_WORK: FestiveWork;
    MSG_HIT_THE_BRAKES: undefined;
    MSG_HOUSE_MOVING_ROLE_MOVE: Point;
    MSG_HOUSE_MOVING_ROLE_MOVE_END: undefined;
    MSG_MAIN_ROLE_MOVE: Readonly<Point>;
    MSG_MAIN_ROLE_MOVE_END: undefined;
    MSG_MOVE_TO_POS: Readonly<Point>;
    MSG_NPC_PURPPLE: { name: string; tip: string };
    MSG_PLAY_FLY_DRAGON_CLOUD: undefined;
    MSG_SERVER_DATE_MOVED: Milliseconds;
    MSG_SHOW_COLLAPSE_HOLE: undefined;
    MSG_SNAKE_END: undefined;
    MSG_SNAKE_MOVE: Point;
    MSG_STATE_CHANGED: { type: PlayerState; amount: number };
    MSG_STOP_ROCKER: StickIndex;
    MSG_TIME_AT_9_PM: undefined;
    MSG_TIME_HEARTBEAT: Hours;
    ROLE_SHOCKED: undefined;
  }
}
