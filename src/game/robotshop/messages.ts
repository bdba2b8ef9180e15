/*
 * Types the message that VehicleModules sends for each thing it collects.
 */
import type { Point } from '@/engine/geometry';

declare module '@/zvframework/MsgHandler' {
  interface Messages {
    MSG_MODULE_COLLECT: Point & { itemId: number };
  }
}
