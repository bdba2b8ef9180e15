import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { mapOf } from '@/zvframework/tools/shape';
import type { BaseAttriRow } from './rows';

/** The player's experience in each attribute, and the level that it gives according to `base_attri_db`. */
export class mgrBaseAttribute extends GameManager {
  static override readonly RECORD_KEY = 'mgrBaseAttribute';
  private static record: { attriExps: Record<string, number> } = { attriExps: {} };

  static override onLoad(): void {
    mgrBaseAttribute.record = mgrBaseAttribute.read({ attriExps: mapOf(0) });
  }
  static saveRecord(): void {
    mgrBaseAttribute.save(mgrBaseAttribute.record);
  }

  private static levelsOf(id: number): BaseAttriRow[] {
    return Object.values(cfg.get_base_attri_db_map())
      .filter(({ attriId }) => attriId === id)
      .sort((a, b) => a.level - b.level);
  }

  /** Adds experience without saving, so that a caller who adds several times saves only once. */
  static addAttriExp(id: number, exp: number): void {
    if (mgrBaseAttribute.levelsOf(id).length === 0) {
      console.error(`属性添加错误: ${id}`);
      return;
    }
    mgrBaseAttribute.record.attriExps[id] = mgrBaseAttribute.getAttriExp(id) + exp;
    MsgHandler.sendMsg('MSG_BASE_ATTRI_EXP_CHANGED', { attriId: id });
  }
  static getAttriExp(id: number): number {
    return mgrBaseAttribute.record.attriExps[id] ?? 0;
  }
  /** Returns the level and the experience within it. Above the last level experience still grows, without effect. */
  static getAttriLevel(id: number): [level: number, exp: number, needExp: number] {
    const levels = mgrBaseAttribute.levelsOf(id);
    let exp = mgrBaseAttribute.getAttriExp(id);
    for (const [i, { level, needExp }] of levels.entries()) {
      if (exp < needExp) return [level, exp, needExp];
      exp -= needExp;
      if (i === levels.length - 1) return [level, exp, needExp];
    }
    return [1, exp, 0];
  }
  static getAttriData(id: number): BaseAttriRow | undefined {
    const [level] = mgrBaseAttribute.getAttriLevel(id);
    return mgrBaseAttribute.levelsOf(id).find((row) => row.level === level);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBaseAttribute: typeof mgrBaseAttribute;
  }
}
