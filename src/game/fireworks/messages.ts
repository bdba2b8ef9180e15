/*
 * Adds the fireworks' messages and their payloads to the shared `Messages` interface by
 * declaration merging. It holds types alone, so importing it runs nothing.
 */
import type { Burst, Way } from './world/BuildingFireworksSky';
import type { Launched } from './world/Fireworks2024Year';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_YEAR2024_FIREWORKS_CREATE: Launched;
    MSG_YEAR2024_FIREWORKS_EGG_BOX_CREATE: { itemId: number; x: number; y: number };
    MSG_YEAR2024_FIREWORKS_EGG_EFF: Omit<Way, 'anim'>;
    MSG_YEAR2024_FIREWORKS_PLAY_EFF: Burst & { bFromOtherPlayer: boolean };
    MSG_YEAR2024_FIREWORKS_PLAY_TUOWEI: Way;
    MSG_YEAR2024_FIREWORKS_PLAY_XIANNVBANG: { itemId: number };
  }
}
