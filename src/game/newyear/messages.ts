/*
 * Types the festival's messages by merging them into `Messages` of `MsgHandler`, so that senders
 * and listeners agree on what each carries; `undefined` means that it carries nothing.
 */
import type { RedPacket } from './RedPackets';
import type { Greeting } from './world/greeting';

/**
 * Place on the board, which can shift when scores change.
 */
type Rank = number;

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_ALL_SERVER_RANK_INFO_CHANGE: undefined;
    MSG_YEAR2024_FIREWORKS_CLOUD_BEGIN: undefined;
    MSG_YEAR2024_FIREWORKS_EMIT_BY_DIALOG: { itemIds: readonly number[] };
    MSG_YEAR2024_FIREWORKS_EMIT_BY_ROLE: { itemId: number };
    MSG_YEAR2024_PERSONAL_TAKE_REWARD: undefined;
    MSG_YEAR2024_PLAYER_ADD: Rank;
    MSG_YEAR2024_PLAYER_SEND_RED_PACKET: RedPacket;
    MSG_YEAR2024_STREET_OPENS: undefined;
    MSG_YEAR_PLAYER_PLAY_PAO: Greeting;
  }
}
