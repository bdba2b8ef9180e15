/*
 * Adds the arcade's messages to the shared `Messages` interface, each with the type of its
 * payload; `undefined` marks a message that carries none.
 */
import type { Point } from '@/engine/geometry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_END: undefined;
    MSG_FLAPPYBIRD_CHANGE_PIPING_SPEED_START: { speedX: number };
    MSG_FLAPPYBIRD_CONTINUE: undefined;
    MSG_FLAPPYBIRD_PAUSE: undefined;
    MSG_FLAPPYBIRD_REFRESH_BULLETRING: undefined;
    MSG_FLAPPYBIRD_ROLE_END: undefined;
    MSG_FLAPPYBIRD_ROLE_MOVE: Point;
    MSG_SMALLGAME_UNLOCK_PROGRESS_CHANGED: undefined;
  }
}
