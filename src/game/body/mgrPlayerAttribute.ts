/*
 * Keeps the points in power and skill in a saved record and reads their texts and effect from
 * `player_attri_db`. Changes run through `setAttri`, which holds the lower limit and saves at
 * once.
 */
import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { mapOf } from '@/zvframework/tools/shape';
import type { PlayerAttriRow } from './rows';

export const PLAYER_ATTRI = { power: 1, skill: 2 } as const;

/** Points in power and skill that the player has gained by working. Each begins at 1. */
export class mgrPlayerAttribute extends GameManager {
  static override readonly RECORD_KEY = 'mgrPlayerAttribute';
  static readonly PLAYER_ATTRI = PLAYER_ATTRI;
  private static record: { attris: Record<string, number> } = { attris: {} };

  static override onLoad(): void {
    mgrPlayerAttribute.record = mgrPlayerAttribute.read({ attris: mapOf(0) });
  }

  /**
   * An id without an entry counts as 1, the same value as the lower limit.
   */
  static getAttri(id: number): number {
    return mgrPlayerAttribute.record.attris[id] ?? 1;
  }
  static setAttri(id: number, points: number): void {
    mgrPlayerAttribute.record.attris[id] = Math.max(points, 1);
    mgrPlayerAttribute.save(mgrPlayerAttribute.record);
  }
  /**
   * A loss stops at 1: 3 points and a delta of −5 give 1, not −2.
   */
  static addAttri(id: number, delta: number): void {
    mgrPlayerAttribute.setAttri(id, mgrPlayerAttribute.getAttri(id) + delta);
  }

  static getAttriData(id: number): PlayerAttriRow | undefined {
    return cfg.get_player_attri_db(id);
  }
  /**
   * Comes from the table alone and doesn't grow with the points; an unknown id gives 0.
   */
  static getEffect(id: number): number {
    return mgrPlayerAttribute.getAttriData(id)?.effectParam ?? 0;
  }
  /**
   * Fills in the first `%n` only; an unknown id gives an empty text.
   */
  static getEffectDesc(id: number): string {
    return mgrPlayerAttribute.getAttriData(id)?.effectDesc.replace('%n', String(mgrPlayerAttribute.getEffect(id))) ?? '';
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrPlayerAttribute: typeof mgrPlayerAttribute;
  }
}
